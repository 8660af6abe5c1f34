namespace Engine;

/// <summary>Keeps its rectangle, a direct child of a canvas, clear of notches and rounded corners.</summary>
public sealed class SafeArea : Arranger
{
    /// <summary>On wider screens it stays in the middle, so that what lies at its edges isn't far apart; 0 for no limit.</summary>
    [Authored] internal float _greatestWidth;

    static Picture Picture => App.Current.State<Picture>();

    public override void Arrange(LayoutAxis axis)
    {
        var area = Picture.SafeArea;
        Rect.SetAnchors(area.Min, area.Max);
        var spare = _greatestWidth > 0 && Rect.Parent is RectTransform outer ? Math.Max(0f, outer.Width * area.Width - _greatestWidth) : 0f;
        Rect.SetOffsets(new(spare / 2, 0), new(-spare / 2, 0));
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Picture.SafeAreaChanged += MarkLayout;
    }

    protected override void OnDisabled()
    {
        Picture.SafeAreaChanged -= MarkLayout;
        base.OnDisabled();
    }
}
