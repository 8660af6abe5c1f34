namespace Toolbox;

/// <summary>A kind of icon that flies in clouds, and its sounds for whoever plays them.</summary>
public sealed record FloatingCloudCase
{
    public string Name { get; init; } = "";

    /// <summary>The icon, with an image.</summary>
    public SceneObject? Prefab { get; init; }
    public AudioClip? AppearAudioClip { get; init; }
    public AudioClip? CollectAudioClip { get; init; }

    /// <summary>How far the icons scatter, in units of the interface.</summary>
    public float CloudRadius { get; init; }
}
