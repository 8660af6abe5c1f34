using Runtime;
using Services;

namespace Game;

/// <summary>
/// Hands over the coins of a won level: as they are, or for a video multiplied by the zone of the dial at which the
/// pointer stands when the player asks for it.
/// </summary>
public sealed class MultiplierCoinBar : Component
{
    /// <summary>By zones, from the start of the dial to its end.</summary>
    static readonly float[] s_multipliers = [1.5f, 2.5f, 3f, 2.5f, 1.5f];

    [Authored] internal Transform _pointer = null!;
    [Authored] internal Text _normalGold = null!;
    [Authored] internal Text _multipledGoldText = null!;

    /// <summary>The labels of the zones.</summary>
    [Authored] internal Text[] _multiplierTexts = [];

    [Authored] internal IAPRVButton _rvButton = null!;
    [Authored] internal Button _normalClaim = null!;

    /// <summary>Takes the colour of how much there is to win.</summary>
    [Authored] internal Image? _multiplierGlow;

    /// <summary>Comes and goes by "Appear" and "Hide".</summary>
    [Authored] internal Animator _animator = null!;

    [Authored] internal Color _colorLow = new(0, 1, 0);
    [Authored] internal Color _colorMid = new(1, 235 / 255f, 4 / 255f);
    [Authored] internal Color _colorHigh = new(1, 0, 0);

    [Authored] internal float _normalTextScale = 1f;
    [Authored] internal float _highlightTextScale = 1.1f;

    /// <summary>The share of the way to its size that a label goes in a second.</summary>
    [Authored] internal float _scaleLerpSpeed = 10f;

    // Where the zones meet, in degrees.
    [Authored] internal float _angleMin = -28f;
    [Authored] internal float _angleA = -18.3f;
    [Authored] internal float _angleB = -5.8f;
    [Authored] internal float _angleC = 5.8f;
    [Authored] internal float _angleD = 18.3f;
    [Authored] internal float _angleMax = 28f;

    /// <summary>Seconds there and back.</summary>
    [Authored] internal float _pointerSwingDuration = 1f;
    [Authored] internal Curve _pointerSwingCurve = Curve.Linear;

    GameplayContext? _gameplayContext;
    Motion? _pointerTween;
    int _zone = -1;
    bool _clickedFlag = true;

    /// <summary>The player has taken the coins.</summary>
    public event Action? Completed;

    public int AwardedCoins { get; private set; }
    public int BaseCoins => _gameplayContext?.Reward ?? 0;
    public float AppliedMultiplier { get; private set; } = 1f;

    /// <summary>Offers the coins of a level. The plain ones are booked already, and wait to be counted.</summary>
    public void Init(GameplayContext gameplayContext)
    {
        (_gameplayContext, _clickedFlag, _zone) = (gameplayContext, false, -1);
        _animator.SetTrigger("Appear");
        _normalGold.Value = GameUtil.Grouped(BaseCoins);
        _normalClaim.Interactable = true;
        _rvButton.RefreshRV();
        Swing();
    }

    /// <summary>Stops where it is.</summary>
    public void StopPointer() => _pointerTween?.Stop();

    internal int ZoneAt(float angle) =>
        angle < _angleMin || angle > _angleMax ? -1 : angle < _angleA ? 0 : angle < _angleB ? 1 : angle < _angleC ? 2 : angle < _angleD ? 3 : 4;

    internal float MultiplierAt(float angle) => ZoneAt(angle) is >= 0 and var zone ? s_multipliers[zone] : s_multipliers[0];

    internal Color GlowAt(float angle)
    {
        var distance = Math.Abs(angle);
        var middle = (Math.Abs(_angleC + _angleD) + Math.Abs(_angleA + _angleB)) / 4;
        var edge = Math.Max(Math.Abs(_angleMin), Math.Abs(_angleMax));
        return distance <= middle
            ? Color.Lerp(_colorLow, _colorMid, Share(distance, middle))
            : Color.Lerp(_colorMid, _colorHigh, Share(distance - middle, edge - middle));

        static float Share(float part, float whole) => whole <= 0 ? 0 : Math.Clamp(part / whole, 0, 1);
    }

    protected override void OnCreated()
    {
        _rvButton.Clicking += HoldPointer;
        _rvButton.AddListener(OnRvButtonPressed);
        _normalClaim.Clicked.Add(OnNormalClaimPressed);
    }

    protected override void OnEnabled() => Publisher.Adverts.Closed += OnAdvertClosed;

    protected override void OnDisabled()
    {
        Publisher.Adverts.Closed -= OnAdvertClosed;
        StopPointer();
    }

    protected override void OnFrame()
    {
        var share = Math.Clamp(App.Current.Clock.UnscaledDelta * _scaleLerpSpeed, 0f, 1f);
        for (var i = 0; i < _multiplierTexts.Length; i++)
        {
            var label = _multiplierTexts[i].Transform;
            var scale = i == _zone ? _highlightTextScale : _normalTextScale;
            if (label.LocalScale.X != scale)
                label.LocalScale = Vector3.Lerp(label.LocalScale, new(scale), share);
        }
    }

    void Swing()
    {
        StopPointer();
        _pointerTween = Motion.Value(_angleMax, _angleMin, Math.Max(_pointerSwingDuration / 2, 0.0001f), SetMultiple)
            .Eased(_pointerSwingCurve).Loop(kind: LoopKind.Yoyo).Unscaled().Bind(this);
        SetMultiple(_angleMax);
    }

    void SetMultiple(float angle)
    {
        _pointer.LocalAngles = new(0, 0, angle);
        _multiplierGlow?.Color = GlowAt(angle);
        var zone = ZoneAt(angle);
        if (zone == _zone)
            return;
        _zone = zone;
        AppliedMultiplier = MultiplierAt(angle);
        _multipledGoldText.Value = GameUtil.Grouped(Multiplied());
    }

    int Multiplied() => (int)MathF.Round(BaseCoins * AppliedMultiplier);

    // What the player saw when they asked for the video is what they get.
    void HoldPointer()
    {
        if (_clickedFlag)
            return;
        _pointerTween?.Pause();
        if (_rvButton.PurchaseInfo?.PurchaseRewards is not { } rewards)
            return;
        rewards.Clear();
        rewards.Add(new(ERewardType.kGold, Multiplied()));
    }

    // Left early, the video pays nothing.
    void OnAdvertClosed(AdUnit unit)
    {
        if (!_clickedFlag)
            _pointerTween?.Resume();
    }

    void OnRvButtonPressed()
    {
        if (_clickedFlag)
            return;
        CrossCtxEvtManager.PubEvt(CrossConst.WATCH_MULTIPLY_AD, null);
        Claim(Multiplied());
    }

    void OnNormalClaimPressed()
    {
        if (_clickedFlag)
            return;
        GameShakeMgr.Shake(GameShakeMgr.Selection);
        AppliedMultiplier = 1f;
        Claim(BaseCoins);
        VsqAnalyticsMgr.Instance.CollectLevelReward(AwardedCoins);
    }

    void Claim(int coins)
    {
        _clickedFlag = true;
        AwardedCoins = coins;
        StopPointer();
        _normalClaim.Interactable = _rvButton.Interactable = false;
        Preferences.Current.Together(() =>
        {
            GameData.Instance.AddDelayGoldCount(coins - BaseCoins);
            GameData.Instance.SyncDelayGoldCount();
        });
        _animator.SetTrigger("Hide");
        Completed?.Invoke();
    }
}
