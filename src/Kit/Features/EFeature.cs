namespace Kit;

/// <summary>The features that stand on the kit. The names go into reports and, in small letters, into addresses.</summary>
public enum EFeature
{
    None,
    Offers,
    Daily,
    Luck,
    Pass,
    Shop,
    FriendsInvite,
    FriendsGraph,
    RateUS,
    CustomerSupport,
    PlayerProfile,
    Coupons,
}
