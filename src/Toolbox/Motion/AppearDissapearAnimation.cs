/*
 * Switches an object on and, after a delay in unscaled time, off again.
 */
namespace Toolbox;

/// <summary>Shows something for a while: a hint, say.</summary>
public sealed class AppearDissapearAnimation : Component
{
    [Authored] internal SceneObject? _gameObject;
    [Authored] internal float _delay = 1.5f;
    [Authored] internal bool _playOnEnable;

    Motion? _tip;

    public void Animate()
    {
        // Without this, the wait of an earlier call would hide the item before the new delay is
        // over.
        KillTipTween();
        if (_gameObject is not { IsDestroyed: false } item)
            return;
        item.SetActive(true);
        _tip = Motion.After(_delay, () => item.SetActive(false)).Unscaled().Bind(item);
    }

    public void KillTipTween() => _tip?.Stop();

    protected override void OnEnabled()
    {
        if (_playOnEnable)
            Animate();
    }
}
