using Game;

namespace Content;

/// <summary>
/// The view in which a board of up to 6.5 by 6.5 units around the origin fills the room above the play table. Its front,
/// the side of its screws' heads, looks along -z.
/// </summary>
static class BoardView
{
    public const float FieldOfView = 21;

    const float Distance = 27, Height = 6.5f;

    // A little below the middle, where the banner above leaves more room than the table.
    static readonly Vector3 s_looksAt = new(0, -0.12f, 0);

    /// <param name="name">A board keeps its own under "vcam".</param>
    /// <param name="size">Above 1 for a larger board.</param>
    public static CMCamera AddTo(SceneObject parent, string name = "vcam", float size = 1)
    {
        var place = new Vector3(0, Height, -Distance) * size;
        return parent.AddChild(name, new Transform { _position = place, _rotation = Angles.Look(s_looksAt * size - place, Vector3.UnitY) }).Add<CMCamera>(view => view._fieldOfView = FieldOfView);
    }
}
