namespace Engine;

/// <summary>A value at a time of a clip, and how the value before it goes over into it.</summary>
public readonly record struct ClipKey<T>(float Time, T Value, Ease Ease = Ease.InOutSine);
