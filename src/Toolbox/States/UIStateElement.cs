/*
 * Writes its values to one target when UIStateController switches pages. The resets are applied
 * before the elements of the page, so the page wins where both set the same value.
 */
namespace Toolbox;

/// <summary>What a page changes of one thing; what is null stays as it is.</summary>
public sealed class UIStateElement
{
    public RectTransform? Target { get; init; }
    public bool? IsActiveSelf { get; init; }
    public Vector2? AnchorPosition { get; init; }
    public Vector3? LocalAngles { get; init; }
    public Vector3? LocalScale { get; init; }

    internal void Apply()
    {
        if (Target.IsMissing())
            return;
        // False switches the target off; only null leaves it alone.
        if (IsActiveSelf is { } isActive)
            Target.Object.SetActive(isActive);
        if (AnchorPosition is { } position)
            Target.AnchoredPosition = position;
        if (LocalAngles is { } angles)
            Target.LocalAngles = angles;
        if (LocalScale is { } scale)
            Target.LocalScale = scale;
    }
}
