using System.Globalization;
using Runtime;

namespace Game;

/// <summary>
/// The countdown of a timed level: a banner that moves into its corner when play begins. When the time is up the player
/// is offered more, and without it the level is over.
/// </summary>
public sealed class LevelSeconds : Component
{
    const float BannerSeconds = 1f;
    const float MoveSeconds = 0.5f;

    [Authored] internal Text? _txtTimer;
    [Authored] internal SceneObject? _horGo;
    [Authored] internal Text? _horTxtTimer;
    [Authored] internal Button? _btnAddSeconds;

    GameplayContext? _gameplayStateManager;
    Transform? _clockPlace;
    Action? _onTimeOver;
    Motion? _moveIn;
    bool _isBegan;
    bool _isOver;
    bool _isAdding;
    float _time;
    int _pass;
    int _seconds;

    /// <summary>The clock in the middle of the banner, which travels.</summary>
    Transform Clock => _horTxtTimer!.Transform.Parent!;

    public void Construct(GameplayContext gameplayStateManager) => _gameplayStateManager = gameplayStateManager;

    /// <summary>Shows the limit before play begins.</summary>
    /// <param name="seconds">Below 1 for a level without a limit.</param>
    public void Init(int seconds, Action? onTimeOver)
    {
        var isTimed = seconds > 0;
        _moveIn?.Stop();
        (_isBegan, _isOver, _isAdding, _time, _pass) = (false, false, false, 0f, 0);
        (_seconds, _onTimeOver) = (seconds, isTimed ? onTimeOver : null);
        Object.SetActive(isTimed);
        _horGo!.SetActive(isTimed);
        if (!isTimed)
            return;
        Clock.CustomSetParent(_clockPlace ??= Clock.Parent);
        Clock.Object.SetActive(true);
        ShowCorner(false);
        _btnAddSeconds!.Clicked.RemoveAll();
        _btnAddSeconds.Clicked.Add(OnClickAddSeconds);
        Refresh();
    }

    /// <summary>Play begins, and soon the time runs.</summary>
    public void Begin()
    {
        if (!_isBegan && Object.IsActive)
            _moveIn = Motion.After(BannerSeconds, MoveIn).Bind(this);
    }

    /// <summary>The player has won or bought more time.</summary>
    public void AddSeconds(int seconds)
    {
        _seconds += seconds;
        Refresh();
    }

    /// <summary>The offer of more time was closed.</summary>
    public void ExitTimeAdding()
    {
        if (_isOver)
            return;
        _isAdding = false;
        if (_pass < _seconds)
            return;
        _isOver = true;
        _onTimeOver?.Invoke();
    }

    public void OnClickAddSeconds() => EnterTimeAdding();

    protected override void OnFrame()
    {
        if (!_isBegan || _isOver || _isAdding || _gameplayStateManager is { IsPause: true })
            return;
        _time += App.Current.Clock.Delta;
        if ((int)_time == _pass)
            return;
        _pass = (int)_time;
        Refresh();
        if (_pass >= _seconds)
            EnterTimeAdding();
    }

    void MoveIn()
    {
        Clock.SetParent(Transform);
        _horGo!.SetActive(false);
        Clock.ScaleTo(1f, MoveSeconds);
        _moveIn = Clock.MoveLocalTo(Vector3.Zero, MoveSeconds).Then(() =>
        {
            Clock.Object.SetActive(false);
            ShowCorner(true);
            _isBegan = true;
        });
    }

    void EnterTimeAdding()
    {
        if (_isOver || _isAdding)
            return;
        _isAdding = true;
        GameSoundMgr.PlayAudio(GameAudioType.UIClick);
        UIManager.Instance.ShowUI(AddtimeMediator.s_view, data: this);
        // Without the offer the time is simply up.
        if (!AddtimeMediator.s_view.IsOpen)
            ExitTimeAdding();
    }

    void ShowCorner(bool show)
    {
        Get<Image>()!.Enabled = show;
        _txtTimer!.Object.SetActive(show);
        _btnAddSeconds!.Object.SetActive(show);
    }

    void Refresh()
    {
        var left = Math.Max(_seconds - _pass, 0);
        _txtTimer!.Value = _horTxtTimer!.Value = string.Create(CultureInfo.InvariantCulture, $"{left / 60:00}:{left % 60:00}");
    }
}
