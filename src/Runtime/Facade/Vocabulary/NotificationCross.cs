/*
 * Names events for the application's bus, apart from the facade's notifications.
 */
namespace Runtime;

/// <summary>Events of <see cref="CrossCtxEvtManager"/>.</summary>
public static class NotificationCross
{
    /// <summary>
    /// SettingProxy publishes it with a bool, true for silence.
    /// </summary>
    public const string SOUND_MUTE_VALUE = "SoundMuteValue";
    public const string SET_CHANNEL = "SetChannel";
    public const string SET_ANALYSIS_HTTP = "SetAnalysisHttp";
    public const string SET_DIALOG_DATA = "SetDialogData";
    public const string IS_SHOW_DIALOG = "isShowDialog";
}
