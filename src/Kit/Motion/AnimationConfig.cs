namespace Kit;

/// <summary>How long a change takes and on which curve, for any number of templates.</summary>
public abstract class AnimationConfig : Asset
{
    /// <summary>From 0 at the start to 1 at the end; it may swing beyond them.</summary>
    [Authored] internal Curve _curve = Curve.Linear;

    [Authored] internal float _duration;

    public Curve Curve => _curve;
    public float Duration => _duration;
}

public sealed class ColorChangeAnimationConfig : AnimationConfig
{
    [Authored] internal Color _targetColor = Color.White;

    public Color TargetColor => _targetColor;
}

public sealed class FadeAnimationConfig : AnimationConfig
{
    [Authored] internal float _startAlpha;
    [Authored] internal float _endAlpha;

    public float StartAlpha => _startAlpha;
    public float EndAlpha => _endAlpha;

    /// <summary>Never beyond start and end, however the curve swings.</summary>
    internal float At(float share) => float.Lerp(_startAlpha, _endAlpha, Math.Clamp(share, 0f, 1f));
}

/// <summary>The animation itself knows the places.</summary>
public sealed class MoveAnimationConfig : AnimationConfig;

public sealed class RotationAnimationConfig : AnimationConfig
{
    [Authored] internal Vector3 _rotationValue;

    public Vector3 RotationValue => _rotationValue;
}

public sealed class ScaleAnimationConfig : AnimationConfig
{
    [Authored] internal Vector3 _startScale;
    [Authored] internal Vector3 _endScale;

    public Vector3 StartScale => _startScale;
    public Vector3 EndScale => _endScale;
}

/// <summary>The animation itself knows the slider's values.</summary>
public sealed class SliderFillAnimationConfig : AnimationConfig;
