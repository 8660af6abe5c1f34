namespace Engine;

/// <summary>Everything that moves one object, at once.</summary>
public static class MotionTargets
{
    /// <summary>Ends its motions where they are. A sequence of nothing else ends with them; another goes on without it.</summary>
    public static void StopMotions(this EngineObject target) =>
        App.Current.State<MotionLoop>().ForEach(target, static (motion, target) => motion.StopFor(target));

    /// <summary>Takes its motions to their ends at once, with their callbacks.</summary>
    public static void FinishMotions(this EngineObject target) =>
        App.Current.State<MotionLoop>().ForEach(target, static (motion, target) => motion.FinishFor(target));
}
