namespace Toolbox;

/// <summary>How a camera goes over to another view.</summary>
public enum BlendStyle
{
    /// <summary>At once, whatever the time says.</summary>
    Cut,

    EaseInOut,

    /// <summary>Arrives gently.</summary>
    EaseIn,

    /// <summary>Sets out gently.</summary>
    EaseOut,

    /// <summary>Sets out gently and arrives fast.</summary>
    HardIn,

    /// <summary>Sets out fast and arrives gently.</summary>
    HardOut,

    Linear,

    /// <summary>As the director's own list says for these two views.</summary>
    Custom,
}

public readonly record struct CameraBlend(BlendStyle Style, float Time)
{
    public float Seconds => Style == BlendStyle.Cut ? 0f : Time;

    internal float At(float seconds) => seconds >= Seconds ? 1f : Ease.At(seconds / Seconds);

    Ease Ease => Style switch
    {
        BlendStyle.EaseInOut => Ease.InOutSine,
        BlendStyle.EaseIn => Ease.OutSine,
        BlendStyle.EaseOut => Ease.InSine,
        BlendStyle.HardIn => Ease.InCubic,
        BlendStyle.HardOut => Ease.OutCubic,
        _ => Ease.Linear,
    };
}

/// <summary>The blend for two views, known by their names.</summary>
public readonly record struct CustomBlend(string From, string To, CameraBlend Blend);
