namespace Engine;

sealed class AnimatorState
{
    public string Name = "";

    /// <summary>None for a state that changes nothing.</summary>
    public AnimationClip? Clip;

    public float Speed = 1f;

    /// <summary>The animator's number that the speed is multiplied by; empty for none.</summary>
    public string SpeedNumber = "";

    // An empty state lasts a second, so that its normalised time means something.
    public float Length => Clip is { Length: > 0f } ? Clip.Length : 1f;

    public bool IsLooping => Clip is { IsLooping: true };
}
