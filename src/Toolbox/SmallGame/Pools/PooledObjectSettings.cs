namespace Toolbox;

/// <summary>How an object leaves its pool. What isn't set stays as it was.</summary>
/// <param name="Activate">One that isn't switched on stays free for the next who asks.</param>
/// <param name="UseActiveOnHierarchy">Takes also those that are only hidden with what stands above them.</param>
public readonly record struct PooledObjectSettings(bool Activate, bool UseActiveOnHierarchy = false)
{
    public Transform? Parrent { get; init; }
    public Vector3? Position { get; init; }
    public Vector3? LocalPosition { get; init; }
    public Vector3? EulerRotation { get; init; }
    public Vector3? LocalEulerRotation { get; init; }
    public Quaternion? Rotation { get; init; }
    public Quaternion? LocalRotation { get; init; }
    public Vector3? LocalScale { get; init; }

    public PooledObjectSettings SetPosition(Vector3 position) => this with { Position = position };

    // Where several say the same thing, the last one counts.
    internal void Apply(SceneObject item)
    {
        var place = item.Transform;
        if (Parrent != null)
            place.SetParent(Parrent);
        if (Position is { } position)
            place.Position = position;
        if (LocalPosition is { } localPosition)
            place.LocalPosition = localPosition;
        if (EulerRotation is { } angles)
            place.EulerAngles = angles;
        if (LocalEulerRotation is { } localAngles)
            place.LocalAngles = localAngles;
        if (Rotation is { } rotation)
            place.Rotation = rotation;
        if (LocalRotation is { } localRotation)
            place.LocalRotation = localRotation;
        if (LocalScale is { } scale)
            place.LocalScale = scale;
        item.SetActive(Activate);
    }
}
