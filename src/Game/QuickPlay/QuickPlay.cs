using System.Globalization;
using Runtime;

namespace Game;

/// <summary>
/// Stands in for the lobby and the level screen until they exist: plays the player's main level, then the next one after
/// a win or the same again after a loss, and offers the boosters.
/// </summary>
public sealed class QuickPlay : Component
{
    const float BannerSeconds = 4f;
    const string HowToLook = "Rest your finger on a piece to look through it";

    [Authored] internal Text? _levelLabel;
    [Authored] internal Text? _coinLabel;
    [Authored] internal List<QuickBooster> _boosters = [];
    [Authored] internal Transform? _tablePlace;
    [Authored] internal QuickBanner? _wonBanner;
    [Authored] internal QuickBanner? _lostBanner;

    ILevelManager _levels = null!;
    GameplayContext _context = null!;
    GameplayCameraController _camera = null!;
    PowerupInteractionController _powerups = null!;
    WinStreakManager _winStreak = null!;

    static GameData Player => GameData.Instance;

    public void Construct(ILevelManager levels, GameplayContext context, GameplayCameraController camera, PowerupInteractionController powerups, WinStreakManager winStreak)
    {
        (_levels, _context, _camera, _powerups, _winStreak) = (levels, context, camera, powerups, winStreak);
        context.LevelStarted += OnLevelStarted;
        context.LevelOver += OnLevelOver;
    }

    protected override void OnCreated()
    {
        Get<Canvas>()!.Camera = UIRoot2d.Instance!.UiCam;
        CrossCtxEvtManager.AddEvtListener(CrossConst.LEVEL_PROPS, ShowStock);
        foreach (var booster in _boosters)
            booster.Button!.Clicked.Add(() => Use(booster.Type));
    }

    protected override void OnDestroyed()
    {
        _context?.LevelStarted -= OnLevelStarted;
        _context?.LevelOver -= OnLevelOver;
        CrossCtxEvtManager.RemoveEvtListener(CrossConst.LEVEL_PROPS, ShowStock);
    }

    protected override void OnFirstFrame()
    {
        ShowStock(null);
        Desktop.Instance!.SetLocation(_tablePlace);
        // The level brings it out when it's laid.
        Desktop.Instance.Object.SetActive(false);
        if (AreaMgr.Instance.CurrentEnterType == EAreaEnterType.Level)
            return;
        // There is no lobby yet.
        Player.SetFlowParams(Player.CurId, ELevelMode.kNormal, VsqSource.main_screen, triggeredBy: null);
        _levels.OnEnter();
    }

    void OnLevelStarted()
    {
        _levelLabel!.Value = string.Create(CultureInfo.InvariantCulture, $"Level {_context.Id}");
        // A level that goes on has what was bought for it.
        _winStreak.StartXRay &= RecordPlayDataMgr.Instance.IsSameLevel();
        _camera.ProductShow(static () => { });
    }

    void OnLevelOver(bool isWon)
    {
        Book(isWon);
        if (!isWon)
        {
            GameSoundMgr.PlayAudio(GameAudioType.Die);
            GoOn(_lostBanner!).Forget();
            return;
        }
        _wonBanner!.Reward!.Value = string.Create(CultureInfo.InvariantCulture, $"+{_context.Reward}");
        _levels.Area!.PlayAreaOver(() =>
        {
            GameSoundMgr.PlayAudio(GameAudioType.Win);
            GoOn(_wonBanner).Forget();
        });
    }

    void Book(bool isWon) => Preferences.Current.Together(() =>
    {
        RecordPlayDataMgr.Instance.DeleteGamePlayData();
        Player.SetLevelInfos(_context.Id, isWon, _context.CurGamePlayMode, _context.Mode);
        if (!isWon)
            return;
        Player.AddPropCount(EPropType.kGold, _context.Reward);
        if (_context.Mode == ELevelMode.kNormal)
            Player.SetCurId(_context.Id + 1, saveToCloud: true);
    });

    async Task GoOn(QuickBanner banner)
    {
        await banner.Show(BannerSeconds);
        Player.GotoLevel(Player.CurId, ELevelMode.kNormal, VsqSource.main_level);
    }

    void Use(EPropType type)
    {
        if (!_context.IsStarted || _context.IsOver)
            return;
        if (type == EPropType.kExtraHole)
            Desktop.Instance!.HoleQueue.OnClickAddHole();
        else if (Player.GetPropCount(type) > 0 || WhyUseless(type) != null)
            UseNow(type);
        else
            Offer(type);
    }

    string? WhyUseless(EPropType type) => type switch
    {
        EPropType.kXRay when _winStreak.StartXRay => HowToLook,
        EPropType.kCleanScrews when !Desktop.Instance!.HoleQueue.HasCleaneableHoles() => "There are no screw in the waiting holes",
        EPropType.kRefresh when !_context.LevelArea!.HasRefresheableColors() => "No colors to refresh",
        _ => null,
    };

    void UseNow(EPropType type)
    {
        if (WhyUseless(type) is { } reason)
        {
            UIUtility.ShowToast(reason);
            return;
        }
        if (type == EPropType.kAddHole)
        {
            // It's paid for when it strikes.
            _powerups.UseProp(type, useCount: 0, propReport: false);
            UIUtility.ShowToast("Tap a piece to free its screws");
            return;
        }
        _powerups.UseProp(type, useCount: 1, propReport: true);
        if (type != EPropType.kXRay)
            return;
        _winStreak.StartXRay = true;
        UIUtility.ShowToast(HowToLook);
    }

    void Offer(EPropType type)
    {
        var price = Player.GetGoldBuyBoosterCost(type);
        if (Player.GetPropCount(EPropType.kGold) < price)
            UIUtility.ShowToast($"You need {price} coins");
        else
            AlterManager.Instance.ShowAlter("Need a hand?", $"This booster costs {price} coins.", Buy, static () => { }, "Buy", "Not now");

        void Buy()
        {
            if (_context.IsOver)
                return;
            Preferences.Current.Together(() =>
            {
                Player.AddPropCount(EPropType.kGold, -price);
                Player.AddPropCount(type, Player.GoldBuyBoosterCount);
                UseNow(type);
            });
        }
    }

    void ShowStock(object? _)
    {
        _coinLabel!.Value = Player.GetPropCount(EPropType.kGold).ToString(CultureInfo.InvariantCulture);
        foreach (var booster in _boosters)
            booster.Show(Player.GetPropCount(booster.Type));
    }
}
