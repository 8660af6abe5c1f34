namespace Game;

/// <summary>
/// The one shared record of the level that runs now. It takes no decisions: the level manager and the preview move
/// its flags, everybody else reads them.
/// </summary>
public sealed class GameplayContext
{
    int _covers;

    /// <summary>A level's data is ready and its board is about to be loaded.</summary>
    public event Action? LevelStartedLoading;

    public event Action? LevelStarted;

    /// <summary>Told whether the level was won.</summary>
    public event Action<bool>? LevelOver;

    /// <summary>The player has seen the loss and did not revive.</summary>
    public event Action? LevelFailedConfirmed;

    public LevelConfig LevelConfig { get; private set; } = null!;

    // In the order in which a level passes through them.
    public bool IsPreviewed { get; private set; }
    public bool IsEntered { get; private set; }
    public bool IsReady { get; private set; }
    public bool IsBegan { get; private set; }
    public bool IsStarted { get; private set; }
    public bool IsPause { get; private set; }
    public bool IsOver { get; private set; }

    /// <summary>Windows lie over the scene. What moves only to be looked at stands still.</summary>
    public bool IsCovered => _covers > 0;

    /// <summary>Lost, and neither gone on with nor given up. Only such a loss can be bought back or booked.</summary>
    public bool IsRevivable { get; private set; }

    /// <summary>The hammer is armed: the next tap removes a plate instead of taking a screw.</summary>
    public bool IsRemoveBlock { get; set; }

    /// <summary>What the finger holds; it is shown through while it rests there.</summary>
    public Pian? SelectedPian { get; set; }
    public Block? SelectedBlock { get; set; }

    /// <summary>
    /// The rule set of the board. 0: plates stay put at their last screw and block the screws behind them;
    /// 1: layers have colours, and a plate swings at its last screw.
    /// </summary>
    public int Block { get; private set; }

    public bool IsBonus { get; private set; }

    /// <summary>The difficulty was chosen by hand and holds for the next level only.</summary>
    public bool IsManualPlayMode { get; set; }

    /// <summary>The difficulty that the player's record assigns to this level.</summary>
    public EGamePlayMode CurGamePlayMode { get; private set; } = EGamePlayMode.kNormal;

    /// <summary>The difficulty at which the level is really played.</summary>
    public EGamePlayMode CurLevelPlayMode { get; set; } = EGamePlayMode.kNormal;

    /// <summary>Coins for winning.</summary>
    public int Reward { get; private set; }

    /// <summary>What the player got for this level of a themed event; null before.</summary>
    public RewardData? ThemeBooster { get; set; }

    public int ThemeGroup { get; private set; }
    public ELevelMode Mode { get; private set; } = ELevelMode.kNormal;
    public EGameMode GameMode => Mode == ELevelMode.kNormal ? EGameMode.Area : EGameMode.Challenges;

    /// <summary>The level's number within its mode, from 1.</summary>
    public int Id { get; private set; }

    /// <summary>How many things the level holds for the chase event, with those that were picked up.</summary>
    public int CurChaseCollectTarget { get; set; }

    public bool IsProductShowing { get; private set; }

    /// <summary>The zoom step of a resumed level; -1 when it has none.</summary>
    public int InitCamScaleIndex { get; private set; } = -1;

    public LevelArea? LevelArea { get; private set; }

    /// <summary>The number of its board: the same as <see cref="Id"/>, except in themed events, which choose theirs among the challenges'.</summary>
    public int AreaId { get; private set; }

    /// <summary>The steps that a win brings towards the next milestone.</summary>
    public int CurLevelWinProgress { get; private set; }

    public void SetLevelData(LevelConfig config) => LevelConfig = config;
    public void SetIsPreview(bool value) => IsPreviewed = value;
    public void SetIsEntered(bool value) => IsEntered = value;
    public void SetIsReady(bool value) => IsReady = value;
    public void SetIsBegan(bool value) => IsBegan = value;
    public void SetIsStarted(bool value) => IsStarted = value;
    public void SetIsPaused(bool value) => IsPause = value;
    public void SetIsOver(bool value, bool isRevivable = false) => (IsOver, IsRevivable) = (value, isRevivable);
    public void SetBlock(int value) => Block = value;
    public void SetIsBonus(bool value) => IsBonus = value;
    public void SetCurGamePlayMode(EGamePlayMode value) => CurGamePlayMode = value;
    public void SetReward(int value) => Reward = value;
    public void SetThemeGroup(int value) => ThemeGroup = value;
    public void SetMode(ELevelMode value) => Mode = value;
    public void SetId(int value) => Id = value;
    public void SetIsProductShowing(bool value) => IsProductShowing = value;
    public void SetInitCamScaleIndex(int value) => InitCamScaleIndex = value;
    public void SetLevelArea(LevelArea? value) => LevelArea = value;
    public void SetAreaId(int value) => AreaId = value;
    public void SetCurLevelWinProgress(int value) => CurLevelWinProgress = value;

    /// <summary>A window opens over the scene; each one is taken away by <see cref="Uncover"/>.</summary>
    public void Cover() => _covers++;
    public void Uncover() => _covers--;

    // A level goes its way whatever one of those who follow it makes of it.
    public void FireLevelStartedLoading() => App.Current.Journal.Tell(LevelStartedLoading, static loading => loading());
    public void FireLevelStart() => App.Current.Journal.Tell(LevelStarted, static started => started());
    public void FireLevelOver(bool isWin) => App.Current.Journal.Tell(LevelOver, over => over(isWin));

    /// <summary>Nothing happens unless a loss waits for it: several windows may lead here.</summary>
    public void FireLevelFailConfirm()
    {
        if (!IsRevivable)
            return;
        IsRevivable = false;
        App.Current.Journal.Tell(LevelFailedConfirmed, static confirmed => confirmed());
    }

    /// <summary>Forgets the level's progress. Whether it was entered or paused, its number and its mode stay.</summary>
    public void Clear()
    {
        IsPreviewed = IsReady = IsBegan = IsStarted = IsOver = IsRevivable = false;
        IsRemoveBlock = IsProductShowing = false;
        ThemeBooster = null;
    }
}
