namespace Toolbox;

/// <summary>When a tween takes its steps. The values are stored in templates.</summary>
public enum TweenType
{
    Update = 0,
    FixedUpdate = 1,
    LateUpdate = 2,
}
