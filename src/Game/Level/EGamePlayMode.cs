namespace Game;

/// <summary>How hard a level is played.</summary>
public enum EGamePlayMode
{
    kEasy = 0,
    kNormal = 1,
    kHard = 2,
    kSuperHard = 3,
    kExtraHard = 4,

    /// <summary>The first level after the player was moved to easy ones.</summary>
    kEasyTransition = 101,
}
