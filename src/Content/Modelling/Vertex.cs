namespace Content;

/// <summary>One corner of one triangle, with all that the surface has there.</summary>
readonly record struct Vertex(Vector3 Position, Vector3 Normal, Vector2 Uv, Color Color)
{
    public Vertex(Vector3 position, Vector3 normal, Vector2 uv = default) : this(position, normal, uv, Color.White) { }
}
