namespace Runtime;

/// <summary>Shakes the device for those who ask by duration or by the kind of feedback.</summary>
public sealed class ShakeMgr : Singleton<ShakeMgr>
{
    const float Gap = 0.01f;

    double _last = double.NegativeInfinity;

    ShakeMgr() { }

    public bool IsShake { get; set; } = true;

    /// <summary>One knock, however long it is to last: that is all the engine knows. What comes too soon after the last one is dropped.</summary>
    public void SetShake(float time, int repeat = 0)
    {
        var now = App.Current.Clock.Now;
        if (!IsShake || now - _last < Gap)
            return;
        _last = now;
        HapticMgr.Impact(ImpactFeedback.Heavy);
    }

    public void Haptic(Feedback type)
    {
        if (type == Feedback.Selection)
            HapticMgr.Selection();
        else if (type >= Feedback.ImpactLight)
            HapticMgr.Impact((ImpactFeedback)(type - Feedback.ImpactLight));
        else
            HapticMgr.Notification((NotificationFeedback)type);
    }
}
