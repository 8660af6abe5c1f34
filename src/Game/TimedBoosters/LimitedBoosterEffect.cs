namespace Game;

/// <summary>The flight of a timed booster from its card to its place in the level.</summary>
public sealed class LimitedBoosterEffect : Component
{
    [Authored] internal Particles? _fxActive;
    [Authored] internal Particles? _fxObtain;

    /// <summary>The picture that flies.</summary>
    [Authored] internal Transform? _flyNode;
    [Authored] internal Vector3 _targetScale = Vector3.One;
    [Authored] internal float _flyDuration = 1f;
    [Authored] internal Ease _flyEase = Ease.InQuad;
    [Authored] internal float _endDelay = 0.5f;

    /// <summary>Ends when the booster is in its place and the last sparks are gone.</summary>
    /// <param name="target">May still move; without one the booster unfolds where it is.</param>
    /// <param name="onReach">Lets the booster work.</param>
    public async Task Play(Transform source, Transform? target, Action onReach)
    {
        Transform.Position = source.Position;
        Object.SetActive(true);
        _fxObtain!.Object.SetActive(false);
        _fxActive!.Object.SetActive(true);
        _flyNode!.Object.SetActive(true);
        _ = _flyNode.ScaleTo(_targetScale, _flyDuration).Eased(_flyEase).Unscaled();
        await _flyNode.MoveOnto(target ?? _flyNode, _flyDuration).Eased(_flyEase).Unscaled();
        _fxObtain.Transform.Position = _flyNode.Position;
        _fxObtain.Object.SetActive(true);
        _flyNode.Object.SetActive(false);
        onReach();
        await Frames.RealSeconds(_endDelay, Life);
        Object.SetActive(false);
    }
}
