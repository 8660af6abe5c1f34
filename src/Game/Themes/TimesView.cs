/*
 * Holds the authored widgets of the extra-try popup, which TimesMediator fills and wires to its
 * handlers.
 */
using Runtime;

namespace Game;

public sealed class TimesView : GameView
{
    [Authored] internal Image _img_time = null!;
    [Authored] internal Button _btn_close = null!;
    [Authored] internal IAPRVButton _btn_rv = null!;
    [Authored] internal Button _btn_video_001 = null!;
    [Authored] internal Text _lbl_ad_count = null!;
}
