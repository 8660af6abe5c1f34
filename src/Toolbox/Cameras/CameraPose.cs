namespace Toolbox;

/// <summary>What a view shows: where a camera stands for it, and with which lens.</summary>
public readonly record struct CameraPose(
    Vector3 Position, Quaternion Rotation, bool IsOrthographic, float FieldOfView, float OrthographicSize, float Near, float Far)
{
    public static CameraPose Of(Camera camera) => new(
        camera.Transform.Position, camera.Transform.Rotation,
        camera.IsOrthographic, camera.FieldOfView, camera.OrthographicSize, camera.Near, camera.Far);

    /// <summary>On the way it already sees as the second does: with or without perspective.</summary>
    public static CameraPose Between(in CameraPose from, in CameraPose to, float share) => new(
        Vector3.Lerp(from.Position, to.Position, share),
        Quaternion.Lerp(from.Rotation, to.Rotation, share),
        to.IsOrthographic,
        float.Lerp(from.FieldOfView, to.FieldOfView, share),
        float.Lerp(from.OrthographicSize, to.OrthographicSize, share),
        float.Lerp(from.Near, to.Near, share),
        float.Lerp(from.Far, to.Far, share));

    public void Show(Camera camera)
    {
        (camera.Transform.Position, camera.Transform.Rotation) = (Position, Rotation);
        (camera.Near, camera.Far, camera.IsOrthographic) = (Near, Far, IsOrthographic);
        if (IsOrthographic)
            camera.OrthographicSize = OrthographicSize;
        else
            camera.FieldOfView = FieldOfView;
    }
}
