namespace Engine;

/// <summary>
/// Taps that the player feels. A desktop has nothing to shake: the calls are taken and told to whoever listens.
/// </summary>
public sealed class Haptics
{
    /// <summary>The switch for everything; off, calls are dropped.</summary>
    public bool IsEnabled { get; set; } = true;

    /// <summary>How many patterns have been played.</summary>
    public int Count { get; private set; }

    public event Action<HapticPattern>? Played;

    public void Play(HapticPattern pattern)
    {
        if (!IsEnabled)
            return;
        Count++;
        Played?.Invoke(pattern);
    }
}
