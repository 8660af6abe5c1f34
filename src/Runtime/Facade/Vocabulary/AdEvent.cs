/*
 * Names adverts' places and one event by plain strings. They are constants, so an assembly that
 * uses one holds a copy of the value and must be rebuilt when it changes.
 */
namespace Runtime;

/// <summary>The places where an advert may be shown, and the event of one becoming ready.</summary>
public static class AdEvent
{
    public const string LEVEL_RESULT_COIN_AD = "LEVEL_RESULT_COIN_AD";
    public const string FREE_REPLAY_PROGRESS = "FREE_REPLAY_PROGRESS";
    public const string FIRST_LEVEL_FAILED = "FIRST_LEVEL_FAILED";
    public const string FAILED_REPLAY_EVENT = "FAILED_REPLAY_EVENT";
    public const string PASS_LEVEL_EVENT = "PASS_LEVEL_EVENT";
    public const string GET_KEY_AD = "GET_KEY_AD";
    public const string GET_NEW_CAR_SKIN_AD = "GET_NEW_CAR_SKIN_AD";
    public const string LEVEL_GUIDE_AD = "LEVEL_GUIDE_AD";
    public const string LEVEL_SKIP_AD = "LEVEL_SKIP_AD";
    public const string LEVEL_NEXT_AD = "LEVEL_NEXT_AD";
    public const string SHOP_COIN_AD = "SHOP_COIN_AD";
    public const string TIME_PLAY_AD = "TIME_PLAY_AD";
    public const string LUCKY_BOX_AD = "LUCKY_BOX_AD";
    /// <summary>
    /// The event among the places; its value is written in another style than its name, so use the
    /// constant and not the name as text.
    /// </summary>
    public const string RV_AD_LOAD_STATUS_CHANGE = "RvAdLoadStatusChange";
}
