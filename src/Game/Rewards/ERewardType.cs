namespace Game;

/// <summary>What a reward gives. The numbers travel in configuration texts; they differ from those of <see cref="EPropType"/>.</summary>
public enum ERewardType
{
    kNone = 0,

    /// <summary>The hammer.</summary>
    kPropAddHole = 1,

    kPropRemoveBlock = 2,
    kPropCleanScrews = 3,
    kBox = 4,
    kGold = 5,
    kPropRefreshScrews = 6,
    kPropAdRooll = 7,
    kPropReviveRoll = 8,
    kBoxesSale = 9,
    kExtraHole = 10,
    kExtraBox = 11,
    kUnlockBox = 12,
    kSkin = 101,
    kCollect = 102,
    kHouseRole = 103,
    kXRay = 104,
    kChaseCollect = 105,
    kTimeLimitedBox = 106,
    kTimeLimitedHole = 107,
    kInfiniteLifeSeconds = 201,
    kChaseDoubleMinutes = 202,
    kBattlePassExp = 301,
    kNoAdsAndSkipRV = 401,
}
