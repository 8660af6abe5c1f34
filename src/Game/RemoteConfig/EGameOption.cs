namespace Game;

/// <summary>What can be on for some players and off for others.</summary>
public enum EGameOption
{
    kNone,

    /// <summary>A reward for a number of won levels.</summary>
    kEnableWinRewards,
    kShowBannerAd,

    /// <summary>Two fingers, or the wheel, bring the board nearer.</summary>
    kEnablePinchScale,
    kFixLevelArea,

    /// <summary>The lobby shows what is unlocked next, so the level doesn't.</summary>
    kIsLobbyUI,
    kReplaceLevel2,
    kDailyUI = 8,

    /// <summary>Who gives up a lost level is asked once more.</summary>
    kFailConfirm,
}
