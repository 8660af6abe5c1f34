/*
 * Constant names for the means of payment; VsqAnalyticsMgr compares an offer's currency with
 * rewarded_video to decide whether it has a placement id.
 */
namespace Game;

/// <summary>What was paid with.</summary>
public static class VsqPaymentCurrency
{
    public const string real_money = "real_money";
    public const string rewarded_video = "rewarded_video";
    public const string share = "share";
    public const string hc = "hc";
    public const string soft_a = "soft_a";
    public const string soft_b = "soft_b";
    public const string vip = "vip";
    public const string free = "free";
}
