namespace Toolbox;

/// <summary>Takes the size that its contents wish for: a bubble around a text.</summary>
public sealed class AdjustSize : Component
{
    /// <summary>The contents; a <see cref="SizeFitter"/> on them says what counts.</summary>
    [Authored] internal RectTransform? child;

    public void UpdateSizeDelta() => ((RectTransform)Transform).SizeDelta = GetPreferredSize(child!.Object);

    public static Vector2 GetPreferredSize(SceneObject obj)
    {
        var (rect, fitter) = ((RectTransform)obj.Transform, obj.Get<SizeFitter>()!);
        rect.RebuildLayout();
        return new(Wish(LayoutAxis.Horizontal, fitter.Width), Wish(LayoutAxis.Vertical, fitter.Height));

        float Wish(LayoutAxis axis, SizeFit fit) => fit == SizeFit.Minimum ? Wishes.Minimum(rect, axis) : Wishes.Preferred(rect, axis);
    }

    protected override void OnFirstFrame() => UpdateSizeDelta();
}
