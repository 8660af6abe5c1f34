namespace Toolbox;

/// <summary>What a surface knows of one vertex of its mesh.</summary>
public sealed class GridVertex
{
    /// <summary>Where it lies before it's raised.</summary>
    public Vector3 vertex;
    public float height;
    public Color color;

    /// <summary>One bit for each layer that it belongs to.</summary>
    public int mask;

    /// <summary>Painted high enough to be seen.</summary>
    public bool cFlag;

    /// <summary>Its colour is about to be blended with those around it.</summary>
    public bool cBlur;
}
