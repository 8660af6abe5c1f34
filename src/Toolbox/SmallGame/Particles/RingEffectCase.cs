/*
 * Scales a ring and colours its material by one share of the way, which Invoke passes to Show,
 * until DefaultComplete shows the full share and switches the object off, which makes it free for
 * its pool.
 */
namespace Toolbox;

/// <summary>One growing ring. At its end it goes back to its pool.</summary>
public sealed class RingEffectCase : TweenCase
{
    readonly SceneObject _ring;
    readonly Material? _material;
    readonly float _targetSize;
    readonly Gradient _targetGradient;

    internal RingEffectCase(SceneObject ring, float targetSize, Gradient gradient)
    {
        (_ring, _targetSize, _targetGradient, ParentObject) = (ring, targetSize, gradient, ring);
        _material = ring.Get<MeshRenderer>()?.OwnMaterial();
        Show(0f);
    }

    protected override void Invoke(float deltaTime) => Show(Interpolate(State));

    protected override void DefaultComplete()
    {
        Show(1f);
        _ring.SetActive(false);
    }

    void Show(float share)
    {
        _material?.Color = _targetGradient.At(share);
        // With a target size of 4, a share of 0.5 gives scale 2.
        _ring.Transform.LocalScale = new(_targetSize * share);
    }
}
