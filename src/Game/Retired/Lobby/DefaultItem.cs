using Runtime;

namespace Game;

/// <summary>One of several things to choose from.</summary>
public sealed class DefaultItem : GameView
{
    [Authored] internal Button _img_bg = null!;
    [Authored] internal Image _img_default = null!;

    /// <summary>Marks the chosen one.</summary>
    [Authored] internal Image _img_default_ck = null!;
}
