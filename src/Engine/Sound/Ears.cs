namespace Engine;

/// <summary>Hears the sounds that have a place in the world, from where the main camera stands.</summary>
sealed class Ears
{
    /// <summary>The distance at which a sound is half as loud.</summary>
    const float HalfWay = 30f;

    /// <summary>How much a sound from the side loses in the other ear.</summary>
    const float Shadow = 0.7f;

    readonly List<AudioSource> _sources = [];

    public Ears() => App.Current.Loop.Add(Phase.Late, () => _sources.RemoveAll(static source => !source.Move()));

    /// <summary>Keeps the source up to date while it plays.</summary>
    public void Follow(AudioSource source)
    {
        if (!_sources.Contains(source))
            _sources.Add(source);
    }

    /// <summary>How much of a sound at this place comes to the left and to the right ear.</summary>
    public static Vector2 Hear(Vector3 place)
    {
        if (Camera.Main is not { } camera)
            return Vector2.One;
        var way = place - camera.Transform.Position;
        var distance = way.Length();
        var side = distance > 0f ? Vector3.Dot(way, camera.Transform.Right) / distance * Shadow : 0f;
        return new Vector2(1f - Math.Max(0f, side), 1f + Math.Min(0f, side)) * (HalfWay / (HalfWay + distance));
    }
}
