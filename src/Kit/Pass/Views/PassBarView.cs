using System.Globalization;

namespace Kit;

/// <summary>How far the player has come on the way to the next milestone. It counts on from what it showed last, also days later.</summary>
public sealed class PassBarView : Component
{
    /// <summary>Tells several bars of a season apart.</summary>
    [Authored] internal string _id = "";
    [Authored] internal Text[] _barTexts = [];
    [Authored] internal string _separatorSymbol = "/";
    [Authored] internal string _completedText = "COMPLETED";
    [Authored] internal Image? _fill;
    [Authored] internal float _fillDuration = 0.2f;

    /// <summary>A template may hold a straight bar and a round one, and choose by this.</summary>
    [Authored] internal bool _isCircular;
    [Authored] internal SceneObject? _horizontalBar;
    [Authored] internal SceneObject? _circularBar;
    [Authored] internal Image? _circularFill;

    /// <summary>How much of the ring is filled at the beginning and at the end of the way: the rest lies below its ornaments.</summary>
    [Authored] internal float _startPercent = 0.1f;
    [Authored] internal float _endPercent = 0.9f;

    /// <summary>Those of the bar's texts that lie on its fill. They take the place of the others when it has come this far.</summary>
    [Authored] internal Text[] _barFillTexts = [];
    [Authored] internal float _barFillPercent = 0.75f;

    /// <summary>More milestones than this pass faster, so that nobody waits for them.</summary>
    [Authored] internal int _unhurriedCount = 3;

    /// <summary>Where keys fly to.</summary>
    [Authored] internal RectTransform? _keyTransform;
    [Authored] internal SceneObject? _starEffect;

    /// <summary>What comes next: a milestone with its number, or a claim of the bonus.</summary>
    [Authored] internal RectTransform? _markerRectTransform;
    [Authored] internal Text[] _markerTexts = [];
    [Authored] internal SceneObject? _normalMarkerObject;
    [Authored] internal SceneObject? _giftMarkerObject;
    [Authored] internal SceneObject? _coinsMarkerObject;
    [Authored] internal float _markerScaleDuration = 0.1f;
    [Authored] internal float _markerScaleTop = 1.1f;

    PassFeatureModel? _pass;

    /// <summary>The latest animation; earlier ones end when they see another number.</summary>
    int _run;
    Motion? _count;
    int _shownKeys = -1;

    public RectTransform? KeyTransform => _keyTransform.OrNull();

    Image? Fill => _isCircular ? _circularFill : _fill;

    int LastPoints
    {
        get => Preferences.Current.GetInt(LastPointsKey);
        set => Preferences.Current.SetInt(LastPointsKey, value);
    }

    string LastPointsKey => $"LastPassBarPoints.{_pass!.ID}.{_id}";

    /// <summary>Shows what the player saw last.</summary>
    public void Init(PassFeatureModel pass)
    {
        _pass = pass;
        _horizontalBar?.SetActive(!_isCircular);
        _circularBar?.SetActive(_isCircular);
        UpdateBarAt(LastPoints);
    }

    public void UpdateBarAt(int points)
    {
        var (left, right) = (_pass!.Milestones.GetLeftMilestoneInfo(points), _pass.Milestones.GetRightMilestoneInfo(points));
        _normalMarkerObject?.SetActive(right is { IsGhost: false, IsBonus: false });
        _giftMarkerObject?.SetActive(right is { IsGhost: false, IsBonus: true } && !_pass.BonusMilestone.ForceCoinsBank);
        _coinsMarkerObject?.SetActive(right is { IsGhost: false, IsBonus: true } && _pass.BonusMilestone.ForceCoinsBank);
        _markerTexts.Write(right is { IsGhost: false, IsBonus: false } ? (right.Index + 1).ToString(CultureInfo.InvariantCulture) : "");
        _shownKeys = -1;
        if (right.IsGhost)
        {
            Fill?.FillAmount = AmountAt(1f);
            _barTexts.Write(_completedText);
            ChooseTexts(1f);
        }
        else
        {
            var (keys, needed) = (points - left.BarRequired, right.BarRequired - left.BarRequired);
            Fill?.FillAmount = AmountAt(keys / (float)needed);
            WriteKeys(keys, needed);
        }
    }

    /// <summary>Counts up to the keys that the player has now, milestone after milestone. Ends when it stands there, or when another count begins.</summary>
    public async Task PlayBarAnimation()
    {
        var (run, current, to) = (++_run, LastPoints, _pass!.TotalPoints);
        LastPoints = to;
        _count?.Stop();
        var steps = _pass.Milestones.GetLeftMilestoneInfo(to).Index - _pass.Milestones.GetLeftMilestoneInfo(current).Index;
        var pace = Math.Max(1f, steps / (float)_unhurriedCount);
        while (current < to && _pass.Milestones.GetRightMilestoneInfo(current) is { IsGhost: false } next)
        {
            var start = _pass.Milestones.GetLeftMilestoneInfo(current).BarRequired;
            var end = Math.Min(to, next.BarRequired);
            UpdateBarAt(current);
            Scale(_markerRectTransform, 1f, pace).Forget();
            _count = CountTo(current - start, end - start, next.BarRequired - start, _fillDuration / pace);
            await _count;
            if (run == _run && end == next.BarRequired)
                await Scale(_markerRectTransform, _markerScaleTop, pace);
            if (run != _run)
                return;
            current = end;
        }
        UpdateBarAt(to);
        await Scale(_markerRectTransform, 1f);
    }

    /// <summary>Keys have arrived: they sparkle, and are counted.</summary>
    public async Task TakeKeys()
    {
        if (_starEffect?.Copy(KeyTransform ?? Transform) is { } stars)
            stars.SetActive(true);
        await Scale(_keyTransform, _markerScaleTop);
        await Scale(_keyTransform, 1f);
        await PlayBarAnimation();
    }

    async Task Scale(RectTransform? part, float scale, float pace = 1f)
    {
        if (part.Exists() && part.LocalScale.X != scale)
            await VreTween.TweenLocalScale(part, scale, _markerScaleDuration / pace, EVreEase.Linear).Unscaled();
    }

    Motion CountTo(int from, int to, int needed, float seconds)
    {
        // A ring closes for the moment in which a milestone is reached.
        var (start, end) = (AmountAt(from / (float)needed), to == needed ? 1f : AmountAt(to / (float)needed));
        return Motion.Value(0f, 1f, seconds, share =>
        {
            Fill?.FillAmount = float.Lerp(start, end, share);
            WriteKeys((int)float.Lerp(from, to, share), needed);
        }).Unscaled().Bind(this);
    }

    float AmountAt(float share) => _isCircular ? float.Lerp(_startPercent, _endPercent, share) : share;

    void WriteKeys(int keys, int needed)
    {
        if (_shownKeys == keys)
            return;
        _shownKeys = keys;
        _barTexts.Write(string.Create(CultureInfo.InvariantCulture, $"{keys}{_separatorSymbol}{needed}"));
        ChooseTexts(keys / (float)needed);
    }

    void ChooseTexts(float share) => _barTexts.Choose(_barFillTexts, share >= _barFillPercent);
}
