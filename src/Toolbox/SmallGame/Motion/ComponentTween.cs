/*
 * Runs one value through tween after tween. OnCreated keeps the value found on the component,
 * OnEnabled derives both ends from it, and StartLoop and GoOn then follow each other through the
 * tween's completion. Subclasses say how the value is read, written and led to its end. Enabling
 * again starts over from the first loop, with the delay.
 */
namespace Toolbox;

/// <summary>Moves one value of a neighbouring component, in loops, as long as the object is shown.</summary>
public abstract class ComponentTween<TComponent, TValue> : Component where TComponent : Component
{
    [Authored] internal float _duration;
    [Authored] internal float _delay;
    [Authored] internal KvrEase.Type _easing;
    [Authored] internal bool _hasCustomCurve;
    [Authored] internal Curve _customCurve = Curve.Linear;
    [Authored] internal int _loopAmount = 1;
    [Authored] internal LoopType _loopType;
    [Authored] internal TweenTargetType _type;
    [Authored] internal TValue _target = default!;

    TComponent? _targetComponent;
    TweenCase? _tweenCase;
    int _loopId;
    TValue _initialValue = default!;
    TValue _startValue = default!;
    TValue _endValue = default!;

    protected TComponent TargetComponent => _targetComponent ??=
        Get<TComponent>() ?? throw new InvalidOperationException($"{this} needs a {typeof(TComponent).Name} beside it.");

    protected abstract TValue TargetValue { get; set; }

    protected abstract Func<TValue, float, TValue> CourseTo(TValue end);

    /// <summary>
    /// Has to be read before a loop writes the start value, and only once, so that each enabling
    /// begins from the same ends.
    /// </summary>
    protected override void OnCreated() => _initialValue = TargetValue;

    protected override void OnEnabled()
    {
        (_startValue, _endValue) = _type == TweenTargetType.To ? (_initialValue, _target) : (_target, _initialValue);
        _loopId = 0;
        StartLoop(_delay);
    }

    protected override void OnDisabled() => _tweenCase.KillActive();

    void StartLoop(float delay)
    {
        // Shows the start already during the delay, when the tween itself writes nothing.
        TargetValue = _startValue;
        _tweenCase = new TweenCaseFunction<ComponentTween<TComponent, TValue>, TValue>(
            this, this, _startValue, static (tween, value) => tween.TargetValue = value, CourseTo(_endValue)).Start(new(_duration, delay));
        if (_hasCustomCurve)
            _tweenCase.SetCurveEasing(_customCurve);
        else
            _tweenCase.SetEasing(_easing);
        // None or fewer loops never end.
        if (++_loopId != _loopAmount)
            _tweenCase.OnComplete(GoOn);
    }

    void GoOn()
    {
        // Repeat keeps both ends. After 0 to 10, Yoyo goes from 10 to 0, while Increment starts at
        // 10 and asks the old course for share 2, which is 20 on a straight way.
        if (_loopType == LoopType.Yoyo)
            (_startValue, _endValue) = (_endValue, _startValue);
        else if (_loopType == LoopType.Increment)
            (_startValue, _endValue) = (_endValue, CourseTo(_endValue)(_startValue, 2f));
        StartLoop(0f);
    }
}
