namespace Engine;

enum AnimatorTest { Trigger, On, Off, Above, Below, Ended }

/// <summary>What must hold before an animator goes over to another state. A text alone names a trigger.</summary>
public readonly record struct AnimatorCondition
{
    AnimatorCondition(string parameter, AnimatorTest test, float bound = 0f) => (Parameter, Test, Bound) = (parameter, test, bound);

    /// <summary>The running state has played to its end; a repeating one has played once.</summary>
    public static AnimatorCondition Ended => new("", AnimatorTest.Ended);

    internal string Parameter { get; }
    internal AnimatorTest Test { get; }
    internal float Bound { get; }

    public static implicit operator AnimatorCondition(string trigger) => new(trigger, AnimatorTest.Trigger);
    public static AnimatorCondition On(string flag) => new(flag, AnimatorTest.On);
    public static AnimatorCondition Off(string flag) => new(flag, AnimatorTest.Off);
    public static AnimatorCondition Above(string number, float bound) => new(number, AnimatorTest.Above, bound);
    public static AnimatorCondition Below(string number, float bound) => new(number, AnimatorTest.Below, bound);

    internal bool Holds(Animator animator, AnimatorLayer layer) => Test switch
    {
        AnimatorTest.Ended => layer.NormalizedTime >= 1f,
        AnimatorTest.Above => animator.GetNumber(Parameter) > Bound,
        AnimatorTest.Below => animator.GetNumber(Parameter) < Bound,
        AnimatorTest.Off => !animator.GetFlag(Parameter),
        _ => animator.GetFlag(Parameter),
    };
}
