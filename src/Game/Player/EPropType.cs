namespace Game;

/// <summary>Boosters and currencies the player owns. <see cref="kAddHole"/> is the hammer; its name is older than its use.</summary>
public enum EPropType
{
    kNone = 0,
    kAddHole = 1,
    kRemoveBlock = 2,
    kCleanScrews = 3,
    kRefresh = 4,
    kAdRoll = 5,
    kReviveRoll = 6,
    kGold = 7,
    kXRay = 8,
    kTimeLimitedBox = 104,
    kTimeLimitedHole = 105,
    kUnlockBox = 1001,
    kExtraHole = 1002,
    kExtraBox = 1003,
}
