/*
 * Handles the end of a level with a banner instead of a result popup. Construct subscribes to the
 * level's events; OnLevelOver then books the result, shows the matching banner and lets GoOn
 * choose the next scene. A loss shows its banner at once, while a win waits for the board's
 * closing animation.
 */
using System.Globalization;
using Runtime;

namespace Game;

/// <summary>Stands in for the results until they exist: books them, tells them, and leads on.</summary>
public sealed class QuickPlay : Component
{
    const float BannerSeconds = 4f;

    [Authored] internal QuickBanner? _wonBanner;
    [Authored] internal QuickBanner? _lostBanner;

    ILevelManager _levels = null!;
    GameplayContext _context = null!;
    WinStreakManager _winStreak = null!;

    static GameData Player => GameData.Instance;

    public void Construct(ILevelManager levels, GameplayContext context, WinStreakManager winStreak)
    {
        (_levels, _context, _winStreak) = (levels, context, winStreak);
        context.LevelStarted += OnLevelStarted;
        context.LevelOver += OnLevelOver;
    }

    protected override void OnCreated() => Get<Canvas>()!.Camera = UIRoot2d.Instance!.UiCam;

    protected override void OnDestroyed()
    {
        // The context is still null if the component is destroyed before Construct has run.
        _context?.LevelStarted -= OnLevelStarted;
        _context?.LevelOver -= OnLevelOver;
    }

    // A level that goes on has what was bought for it.
    void OnLevelStarted() => _winStreak.StartXRay &= RecordPlayDataMgr.Instance.IsSameLevel();

    void OnLevelOver(bool isWon)
    {
        // Booked before any banner or animation, so the result doesn't depend on those being
        // played to the end.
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

    /// <summary>
    /// Deleting the saved play, the level record, the coins and the progress belong together as one
    /// stored step. A loss stops after the level record; a themed win adds coins but moves neither
    /// the level id nor the challenge.
    /// </summary>
    void Book(bool isWon) => Preferences.Current.Together(() =>
    {
        RecordPlayDataMgr.Instance.DeleteGamePlayData();
        Player.SetLevelInfos(_context.Id, isWon, _context.CurGamePlayMode, _context.Mode);
        if (!isWon)
            return;
        Player.AddPropCount(EPropType.kGold, _context.Reward);
        if (_context.Mode == ELevelMode.kNormal)
            Player.SetCurId(_context.Id + 1, saveToCloud: true);
        else if (_context.Mode == ELevelMode.kChallenge)
            ChallengeManager.Instance.OnChallengeComplete();
    });

    async Task GoOn(QuickBanner banner)
    {
        await banner.Show(BannerSeconds);
        // Book has already raised CurId after a normal win, so this tests the level to come: after
        // winning level 4 it compares 5.
        if (Player.CurId < AreaMgr.FirstLevelWithLobby)
            UIUtility.GotoNext(isRVMissed: false);
        else
            UIUtility.GotoReturn();
    }
}
