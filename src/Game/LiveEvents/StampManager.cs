namespace Game;

/// <summary>The card that collects a stamp for every box the player unlocks.</summary>
public sealed class StampManager
{
    public bool CheckActivity() => false;
    public void OnStampCollected(int count, Vector3 position, string source) { }
}
