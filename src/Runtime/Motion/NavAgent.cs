namespace Runtime;

/// <summary>Walks straight to where it is sent, whatever stands in its way.</summary>
public sealed class NavAgent : Component
{
    [Authored] internal float _speed = 3.5f;
    [Authored] internal float _radius = 0.5f;

    public float Radius => _radius;

    public Vector3 Destination { get; set; }

    /// <summary>Where it has got to.</summary>
    public Vector3 NextPosition { get; private set; }

    /// <summary>Whether its object is taken along; otherwise somebody else places it.</summary>
    public bool UpdatesPosition { get; set; } = true;

    public float RemainingDistance => Vector3.Distance(NextPosition, Destination);

    protected override void OnCreated() => NextPosition = Destination = Transform.Position;

    protected override void OnFrame()
    {
        var (left, step) = (RemainingDistance, _speed * App.Current.Clock.Delta);
        NextPosition = left <= step ? Destination : Vector3.Lerp(NextPosition, Destination, step / left);
        if (UpdatesPosition)
            Transform.Position = NextPosition;
    }
}
