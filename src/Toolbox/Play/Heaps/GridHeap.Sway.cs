namespace Toolbox;

// The heap leans further the longer it's carried, and swings back like a spring when it stands still.
public sealed partial class GridHeap
{
    // Less than this can't be seen.
    const float Tiny = 1e-4f;

    // The lean at a height is measured over this share of the whole heap.
    const float Span = 0.025f;

    const float HeightSpeed = 5f;

    [Authored] internal bool _isBend;

    /// <summary>How far aside things stand at each share of the heap's height.</summary>
    [Authored] internal Curve _bendCurve = Curve.EaseInOut;

    /// <summary>Heaps lower than this sway as if they were this high.</summary>
    [Authored] internal float _initHeight = 5f;
    [Authored] internal float _bendSpeed = 8f;

    /// <summary>How hard the heap is drawn back, and how soon it comes to rest.</summary>
    [Authored] internal float _reboundIntensity = 30f;
    [Authored] internal float _reboundWeek = 5f;

    /// <summary>The axis around which things lean.</summary>
    [Authored] internal Vector3 _bendRotAxis = Vector3.UnitX;

    Vector3 _bendPosition;
    float _bendHeight;
    float _bendStrength;
    float _reboundSpeed;

    protected override void OnLateFrame()
    {
        if (!_isBend)
            return;
        var (furthest, hasMoved) = (_bendCurve.At(1f), Vector3.Distance(Transform.Position, _bendPosition) > Tiny);
        if (Count < 2)
            StopSway();
        else if (furthest > 0f && (hasMoved || MathF.Abs(_bendStrength) > Tiny || MathF.Abs(_reboundSpeed) > Tiny))
            Sway(furthest, hasMoved);
    }

    void StopSway()
    {
        (_bendPosition, _bendHeight) = (Transform.Position, _initHeight);
        (_bendStrength, _reboundSpeed) = (0f, 0f);
    }

    void Sway(float furthest, bool hasMoved)
    {
        var delta = App.Current.Clock.Delta;
        _bendStrength += delta * (hasMoved ? _bendSpeed * (1f - Math.Clamp(_bendStrength / furthest, 0f, 1f)) : _reboundSpeed);
        _bendStrength = Math.Clamp(_bendStrength, -furthest, furthest);
        _bendPosition = Transform.Position;
        _reboundSpeed *= 1f - Math.Min(1f, _reboundWeek * delta);
        _reboundSpeed -= _bendStrength * _reboundIntensity * delta;
        _bendHeight = float.Lerp(_bendHeight, Height(), Math.Min(1f, HeightSpeed * delta));
        for (var i = 0; i < Count; i++)
        {
            var lean = i < LayerSize ? 0f : CalculateBend(_nodes[i], _bendStrength / furthest, _bendHeight);
            Place(_nodes[i], Angles.FromEuler(_bendRotAxis * lean));
        }
    }

    float Height()
    {
        var height = _initHeight;
        for (var i = Math.Max(0, Count - LayerSize); i < Count; i++)
            height = Math.Max(height, _nodes[i].sumHeight);
        return height;
    }

    /// <summary>How many degrees a thing leans.</summary>
    float CalculateBend(Node node, float strength, float height)
    {
        if (height <= 0f)
            return 0f;
        var share = node.sumHeight / height;
        var aside = strength * (_bendCurve.At(share) - _bendCurve.At(share - Span));
        var lean = Angles.Apart(new(0f, Span * height, aside), Vector3.UnitY);
        return strength > 0f ? -lean : lean;
    }
}
