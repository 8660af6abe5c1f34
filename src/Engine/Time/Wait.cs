namespace Engine;

/// <summary>
/// What a routine yields to sleep. Besides these it may yield null (until the next frame), another
/// <see cref="Routine"/> or <see cref="IPending"/>, an enumerator to run in between, or a task.
/// </summary>
public sealed class Wait
{
    Wait(Moment moment) => Moment = moment;

    public static Wait EndOfFrame { get; } = new(Moment.EndOfFrame);
    public static Wait FixedStep { get; } = new(Moment.Fixed);

    internal Moment Moment { get; }
    internal float Duration { get; private init; }
    internal bool IsReal { get; private init; }
    internal Func<bool>? Condition { get; private init; }

    public static Wait Seconds(float seconds) => new(Moment.Frame) { Duration = seconds };
    public static Wait RealSeconds(float seconds) => new(Moment.Frame) { Duration = seconds, IsReal = true };
    public static Wait Until(Func<bool> condition) => new(Moment.Frame) { Condition = condition };
}
