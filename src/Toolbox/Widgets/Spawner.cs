namespace Toolbox;

/// <summary>Brings a copy of something every few seconds, somewhere around itself.</summary>
public sealed class Spawner : Component
{
    [Authored] internal SceneObject? _template;
    [Authored] internal float _randomRange = 0.5f;
    [Authored] internal float _timeToSpawn = 4f;

    readonly Random _random;
    float _timer;

    // Its own chance, so that a picture never changes what the rules draw.
    public Spawner() => _random = new(Id);

    protected override void OnFrame()
    {
        _timer += App.Current.Clock.Delta;
        if (_timer < _timeToSpawn || _template.IsMissing())
            return;
        _timer = 0f;
        var copy = _template.Copy();
        (copy.Transform.Position, copy.Transform.Rotation) = (Transform.Position + _random.InBall() * _randomRange, Transform.Rotation);
        copy.SetActive(true);
    }
}
