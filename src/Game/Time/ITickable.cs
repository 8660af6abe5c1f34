namespace Game;

/// <summary>Wants to be called regularly by the <see cref="ITickManager"/>.</summary>
public interface ITickable
{
    /// <param name="deltaTime">The seconds of this frame, whatever the rate.</param>
    void Tick(float deltaTime);
}
