namespace Toolbox;

/// <summary>Lies at a share of the way along a path. A clip that drives <see cref="Progress"/> flies it from one end to the other.</summary>
public sealed class SplineAnimable : Component
{
    [Authored] internal SplineContainer? _splineContainer;
    [Authored] internal float _progress = 1f;

    public float Progress
    {
        get => _progress;
        set
        {
            _progress = value;
            Place();
        }
    }

    protected override void OnFirstFrame() => Place();

    void Place()
    {
        if (_splineContainer is { IsDestroyed: false, Main: not null })
            Transform.Position = _splineContainer.PositionAt(_progress);
    }
}
