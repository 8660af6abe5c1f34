namespace Kit;

/// <summary>Turns around its own axes for ever.</summary>
public sealed class Rotate : Component
{
    /// <summary>Degrees a second.</summary>
    [Authored] internal Vector3 _direction = new(0f, 0f, 10f);

    protected override void OnLateFrame() => Transform.LocalRotation *= Angles.FromEuler(_direction * App.Current.Clock.Delta);
}
