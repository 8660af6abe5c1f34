namespace Game;

/// <summary>Calls services every frame or every second of game time.</summary>
public interface ITickManager
{
    /// <summary>One that registers twice is called twice.</summary>
    void Register(ITickable tickable, ETickUpdateRate updateRate);

    void Unregister(ITickable tickable);
}
