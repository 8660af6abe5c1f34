namespace Toolbox;

/// <summary>Moves one value of a target along a course, from what it was when the case was made.</summary>
public sealed class TweenCaseFunction<TTarget, TValue> : TweenCase
{
    readonly TTarget _target;
    readonly TValue _start;
    readonly Action<TTarget, TValue> _write;
    readonly Func<TValue, float, TValue> _course;

    public TweenCaseFunction(EngineObject? parent, TTarget target, TValue start, Action<TTarget, TValue> write, Func<TValue, float, TValue> course)
    {
        ParentObject = parent;
        (_target, _start, _write, _course) = (target, start, write, course);
    }

    /// <summary>Whether it is over once its object is switched off.</summary>
    public bool EndsWhenHidden { get; init; }

    protected override bool Validate() => !EndsWhenHidden || ParentObject is Component { Object.IsActive: true };
    protected override void Invoke(float deltaTime) => _write(_target, _course(_start, Interpolate(State)));
    protected override void DefaultComplete() => _write(_target, _course(_start, 1f));
}
