namespace Runtime;

/// <summary>By which time the studio's timers go.</summary>
public static class ZynTimeUtility
{
    /// <summary>Timers that begin while it's on don't care how fast the game runs, or whether it stands still.</summary>
    public static bool ignoreTimeScale
    {
        get => App.Current.State<Settings>().IgnoresTimeScale;
        set => App.Current.State<Settings>().IgnoresTimeScale = value;
    }

    /// <summary>The seconds between two steps of the physics, as the game began with them.</summary>
    public static float InitialFixedTimeStep => App.Current.State<Settings>().FixedTimeStep;

    sealed class Settings
    {
        public bool IgnoresTimeScale;
        public readonly float FixedTimeStep = App.Current.Clock.FixedDelta;
    }
}
