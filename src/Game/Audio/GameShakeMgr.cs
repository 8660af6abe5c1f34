using Runtime;

namespace Game;

/// <summary>Lets the player feel what happens; each kind of tap at most once in a short while.</summary>
public static class GameShakeMgr
{
    public const int Selection = 2;
    public const int Light = 4;
    public const int Medium = 5;

    const float ShortestInterval = 0.05f;

    /// <summary>The seconds between two taps of one kind.</summary>
    public static float HapticInterval
    {
        get => State.Interval;
        set => State.Interval = Math.Max(ShortestInterval, value);
    }

    static Shakes State => App.Current.State<Shakes>();

    /// <param name="type">0 success, 1 failure, <see cref="Selection"/>, 3 warning, <see cref="Light"/>, <see cref="Medium"/> or 6 a knock.</param>
    /// <param name="force">Also right after the last one.</param>
    public static void Shake(int type, bool force = false)
    {
        var haptics = App.Current.State<Haptics>();
        if (!haptics.IsEnabled)
            return;
        var (now, last) = (App.Current.Clock.Now, State.Last);
        if (!force && last.TryGetValue(type, out var time) && now - time < HapticInterval)
            return;
        last[type] = now;
        if (PatternOf(type) is { } pattern)
            haptics.Play(pattern);
    }

    public static void ToggleHaptics(bool isOn) => App.Current.State<Haptics>().IsEnabled = isOn;

    [StartHook]
    internal static void FollowPreference() => GameCtxEvtManager.AddEvtListener(
        BaseGameData.LOCAL_PREFERENCE_NOTIFY, static data => ToggleHaptics(((LocalPreferenceData)data!).Vibrates));

    static HapticPattern? PatternOf(int type) => type switch
    {
        0 => HapticPattern.Success,
        1 => HapticPattern.Failure,
        2 => HapticPattern.Selection,
        3 => HapticPattern.Warning,
        Light => HapticPattern.LightImpact,
        Medium => HapticPattern.MediumImpact,
        6 => HapticPattern.HeavyImpact,
        _ => null,
    };

    sealed class Shakes
    {
        public float Interval = 0.1f;
        public readonly Dictionary<int, double> Last = [];
    }
}
