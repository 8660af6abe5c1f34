namespace Game;

/// <summary>Uses boosters on the board.</summary>
public sealed class PowerupInteractionController
{
    public void Init() { }
    public void KillRefreshTween() { }
}
