using Runtime;
using Toolbox;

namespace Game;

public sealed class StampView : GameView
{
    [Authored] internal CountdownTimer _countdownTimer = null!;
    [Authored] internal Button _btn_close = null!;
    [Authored] internal StampGrid _pl_unlock = null!;

    [Authored] internal Image _slider_progress = null!;
    [Authored] internal Text _lbl_progress = null!;
    [Authored] internal Text _lbl_rewardNum = null!;

    /// <summary>The reward shines while it waits to be taken.</summary>
    [Authored] internal SceneObject _fx_star = null!;

    [Authored] internal Button _btn_claim = null!;
    [Authored] internal ZynGrey _grey = null!;
    [Authored] internal UICurrencyCollect _currency_collect = null!;

    /// <summary>Turns the card over by "Turn", and calls <see cref="ShowNext"/> while it's seen from its edge.</summary>
    [Authored] internal Animator _motions = null!;

    internal event Action? Turned;

    public void ShowNext() => Turned?.Invoke();
}
