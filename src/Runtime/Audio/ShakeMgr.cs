namespace Runtime;

/// <summary>Lets the player feel a knock, unless there has only just been one.</summary>
public sealed class ShakeMgr : Singleton<ShakeMgr>
{
    const float Gap = 0.01f;

    double _last = double.NegativeInfinity;

    ShakeMgr() { }

    public void Haptic(HapticPattern pattern)
    {
        var now = App.Current.Clock.RealNow;
        if (now - _last < Gap)
            return;
        _last = now;
        App.Current.State<Haptics>().Play(pattern);
    }
}
