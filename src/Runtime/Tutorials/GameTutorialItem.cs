namespace Runtime;

/// <summary>A hint: an object that is shown and hidden under a name.</summary>
public sealed class GameTutorialItem
{
    /// <summary>Stands for no hint.</summary>
    public const string None = "None";

    public SceneObject SceneObject = null!;

    /// <summary>Its name. The preferences remember under it that the player needs the hint no more.</summary>
    public string TutorialType = None;

    public ETutorialHideType DefHideType = ETutorialHideType.MouseDown;

    /// <summary>After how many seconds a hidden hint comes back.</summary>
    public float DefWaitDuration = 2f;

    [field: NonSerialized] public ETutorialHideType HideType { get; internal set; }

    /// <summary>It comes back after the player has hidden it.</summary>
    [field: NonSerialized] public bool IsWaiting { get; internal set; }

    /// <summary>The seconds of this pause; below 0 the usual ones.</summary>
    [field: NonSerialized] public float WaitDuration { get; internal set; } = -1f;

    [field: NonSerialized] public float WaitTime { get; internal set; }

    internal bool IsDue => WaitTime >= (WaitDuration >= 0f ? WaitDuration : DefWaitDuration);
}
