namespace Runtime;

/// <summary>Hands taps that the player may feel to the engine.</summary>
public static class HapticMgr
{
    /// <summary>A desktop has nothing to shake; who asks for taps needn't know.</summary>
    public static bool IsSupport() => false;

    public static void Notification(NotificationFeedback feedback) => Play(feedback switch
    {
        NotificationFeedback.Success => HapticPattern.Success,
        NotificationFeedback.Warning => HapticPattern.Warning,
        _ => HapticPattern.Failure,
    });

    public static void Impact(ImpactFeedback feedback) => Play(feedback switch
    {
        ImpactFeedback.Light => HapticPattern.LightImpact,
        ImpactFeedback.Medium => HapticPattern.MediumImpact,
        _ => HapticPattern.HeavyImpact,
    });

    public static void Selection() => Play(HapticPattern.Selection);

    static void Play(HapticPattern pattern) => App.Current.State<Haptics>().Play(pattern);
}

public enum NotificationFeedback { Success, Warning, Error }

public enum ImpactFeedback { Light, Medium, Heavy }
