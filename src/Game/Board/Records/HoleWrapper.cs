namespace Game;

/// <summary>One hole of a plate: its place below the plate's holes. The screw points up its y axis.</summary>
public sealed class HoleWrapper
{
    public Vector3 p;
    public Vector3 r;
    public Vector3 s = Vector3.One;
}
