using Runtime;

namespace Game;

/// <summary>One of the lobby's features in a list.</summary>
public sealed class FuncItem : GameView
{
    [Authored] internal Button _btn_item = null!;
    [Authored] internal Image _img_icon = null!;
    [Authored] internal Text _lbl_func = null!;

    /// <summary>Parts it from the next one.</summary>
    [Authored] internal Image _img_line = null!;

    /// <summary>Marks the one that is open.</summary>
    [Authored] internal Image _img_ck = null!;

    /// <summary>It has news.</summary>
    [Authored] internal Image _img_rd = null!;

    [Authored] internal Image _img_lock = null!;
}
