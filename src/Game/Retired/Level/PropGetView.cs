/*
 * Gives PropGetMediator the picture it fills and the button that closes it.
 */
using Runtime;

namespace Game;

public sealed class PropGetView : GameView
{
    [Authored] internal Image _img_icon_001 = null!;
    [Authored] internal Button _btn_get = null!;
}
