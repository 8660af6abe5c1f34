namespace Toolbox;

/// <summary>Something that a brush paints with. The heavier, the more often it comes.</summary>
public sealed class BrushPrefab
{
    public SceneObject? prefab;
    public int weight = 50;
}
