namespace Game;

/// <summary>What the chase event shows in place of a screw, and how it is turned.</summary>
public sealed class ChaseBoosterData
{
    public SceneObject? boosterPrefab;
    public Vector3 boosterAngles;
}
