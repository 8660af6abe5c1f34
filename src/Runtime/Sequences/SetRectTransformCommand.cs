namespace Runtime;

/// <summary>Gives a part of the interface its place, angles in degrees and scale within its parent.</summary>
public sealed class SetRectTransformCommand : ISequenceCommand
{
    public RectTransform? Target;
    public Vector3 Position;
    public Vector3 Rotation;
    public Vector3 Scale = Vector3.One;

    public Task ExecuteAsync(CancellationToken token)
    {
        if (Target.Exists())
            (Target.LocalPosition, Target.LocalAngles, Target.LocalScale) = (Position, Rotation, Scale);
        else
            Journal.Error("SetRectTransformCommand: target is not assigned.");
        return Task.CompletedTask;
    }
}
