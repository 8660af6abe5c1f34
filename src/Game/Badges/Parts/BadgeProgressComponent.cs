/*
 * Shows progress as text, a fill, a turning point and a switch between the in-progress and full
 * objects. Follow either counts up from the initial value or shows the current one at once. The
 * count-up ends in Refresh, which reads the model anew and alone decides whether the badge looks
 * full.
 */
using Runtime;

namespace Game;

/// <summary>The bar of a badge and its number, which count up when the player has gained something.</summary>
public sealed class BadgeProgressComponent : BadgeComponentView<BadgeProgressComponentModel>
{
    [Authored] internal SceneObject? _inProgressGO;

    /// <summary>In its place once the target is reached.</summary>
    [Authored] internal SceneObject? _fullGO;

    [Authored] internal Text[] _progress = [];
    [Authored] internal BoundEvent _progressBarComleted = new();

    /// <summary>The track and what fills it; a ring may be open.</summary>
    [Authored] internal Image? _sliderFillRange;
    [Authored] internal Image? _sliderFill;
    [Authored] internal float _maxFillRange = 1f;

    /// <summary>Turns along a ring, with the end of what fills it.</summary>
    [Authored] internal Transform? _rotationPoint;

    [Authored] internal Transform? _scaleObject;
    [Authored] internal float _scaleTarget = 1.3f;
    [Authored] internal float _scaleDuration = 0.25f;

    Motion? _collectTween;
    Motion? _beat;

    protected override void Follow(BadgeProgressComponentModel model)
    {
        model.ProgressUpdated += Refresh;
        _inProgressGO?.SetActive(true);
        if (model.PlayLerpProgress)
            CountUp(model, model.ProgressFunc());
        else
            Refresh();
    }

    protected override void Leave(BadgeProgressComponentModel model) => model.ProgressUpdated -= Refresh;

    void Refresh()
    {
        // An update during the count-up ends it, or its next step would overwrite the current
        // numbers.
        _collectTween?.Stop();
        var value = _data!.ProgressFunc();
        Show(value.Current, value.Target);
        ShowFull(value.Current >= value.Target);
    }

    void CountUp(BadgeProgressComponentModel model, ProgressValue value)
    {
        var shown = value.InitalValue;
        Show(shown, value.Target);
        _collectTween = Motion.Value(value.InitalValue, value.Current, model.LerpDuration, Reach).Delay(model.PlayDelay).Bind(this).Then(Refresh);

        void Reach(float count)
        {
            // The motion passes fractions, and only a new whole number is drawn: from 3 to 5, a
            // count of 3.7 is still 3.
            if ((int)count == shown)
                return;
            shown = (int)count;
            Show(shown, value.Target);
            if (model.PlayScale)
                Beat();
        }
    }

    void Show(int count, int target)
    {
        var text = $"{GameUtil.Grouped(count)}/{GameUtil.Grouped(target)}";
        foreach (var label in _progress)
            label.Value = text;
        // A target of zero counts as full and avoids the division; 15 of 10 is held at 1.
        var share = target > 0 ? Math.Clamp((float)count / target, 0f, 1f) : 1f;
        _sliderFillRange?.FillAmount = _maxFillRange;
        _sliderFill?.FillAmount = share * _maxFillRange;
        // With a range of 1 the angle runs from 5 degrees when empty through 180 at half to 355
        // when full.
        if (_rotationPoint != null)
            _rotationPoint.LocalAngles = _rotationPoint.LocalAngles with { Z = Math.Max(0f, (_maxFillRange * 360f - 10f) * share + 5f) };
    }

    void ShowFull(bool isFull)
    {
        // Acts only on a change, so the completion event isn't raised again while the full object
        // stays on. Without a full object there is neither switch nor event.
        if (_fullGO == null || _fullGO.IsActiveSelf == isFull)
            return;
        _fullGO.SetActive(isFull);
        _inProgressGO?.SetActive(!isFull);
        if (isFull)
            _progressBarComleted.Raise();
    }

    void Beat()
    {
        // A running beat is left to finish, so quick counts don't restart it at every number.
        if (_scaleObject == null || _beat is { IsRunning: true })
            return;
        _scaleObject.LocalScale = Vector3.One;
        // Two loops back and forth: up to the target scale, then back to one.
        _beat = _scaleObject.ScaleTo(_scaleTarget, _scaleDuration).Loop(2, LoopKind.Yoyo);
    }
}
