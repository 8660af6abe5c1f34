using Runtime;

namespace Game;

public sealed class AddtimeView : GameView
{
    [Authored] internal Text? _seconds;
    [Authored] internal Text? _price;
    [Authored] internal Button? _close;
    [Authored] internal Button? _buy;
    [Authored] internal IAPRVButton? _video;
}
