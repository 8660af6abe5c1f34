using Runtime;

namespace Game;

public sealed class AddtimeView : GameView
{
    /// <summary>Shows the lives, and leads to more of them.</summary>
    [Authored] internal Button? _lives;
    [Authored] internal Text? _seconds;
    [Authored] internal Text? _price;
    [Authored] internal Button? _close;
    [Authored] internal Button? _buy;
    [Authored] internal IAPRVButton? _video;
}
