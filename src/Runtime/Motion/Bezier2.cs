namespace Runtime;

/// <summary>A curve that leaves p0 and reaches p2, drawn towards p1 in between.</summary>
public readonly record struct Bezier2(Vector3 p0, Vector3 p1, Vector3 p2)
{
    public Vector3 GetPointAtTime(float t) => Vector3.Lerp(Vector3.Lerp(p0, p1, t), Vector3.Lerp(p1, p2, t), t);
}
