namespace Game;

/// <summary>One block: a copy of a template with a material, placed below the board's blocks.</summary>
public sealed class BlockWrapper
{
    /// <summary>Which of the board's templates.</summary>
    public int pi;

    /// <summary>Which of the board's materials; one beyond their end keeps the template's look.</summary>
    public int mi;

    public Vector3 p;
    public Vector3 r;
    public Vector3 s = Vector3.One;

    public SceneObject? Prefab { get; set; }
    public Material? Mat { get; set; }
}
