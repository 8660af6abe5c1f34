namespace Game;

/// <summary>One plate: a copy of a template with a material, placed below its layer, with its model and holes.</summary>
public sealed class PianWrapper
{
    /// <summary>Which of the board's templates.</summary>
    public int pi;

    /// <summary>Which of the board's materials; one beyond their end keeps the template's look.</summary>
    public int mi;

    public Vector3 p;
    public Vector3 r;
    public Vector3 s = Vector3.One;

    /// <summary>The place of the model within the plate.</summary>
    public Vector3 mp;
    public Vector3 mr;
    public Vector3 ms = Vector3.One;

    public List<HoleWrapper> hws = [];

    public SceneObject? Prefab { get; set; }
    public Material? Mat { get; set; }
}
