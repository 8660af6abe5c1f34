using Runtime;

namespace Game;

/// <summary>Keeps a copy of the player's progress in the cloud.</summary>
public sealed class SocialManager : Singleton<SocialManager>
{
    const float DelayInAdvance = 0.2f;
    const float AutoSaveInterval = 300f;

    SocialManager() { }

    /// <summary>Whether there is something to save, and when it's due, in real time.</summary>
    public bool IsDirty { get; private set; }
    public double SaveDue { get; private set; } = AutoSaveInterval;

    /// <summary>Asks for a save: soon, or with the next one that comes by itself.</summary>
    public void MarkGameDataDirty(bool isInAdvance)
    {
        var now = App.Current.Clock.RealNow;
        IsDirty = true;
        SaveDue = isInAdvance ? now + DelayInAdvance : Math.Clamp(SaveDue, now + DelayInAdvance, now + AutoSaveInterval);
    }
}
