namespace Engine;

/// <summary>Keeps its rectangle, a direct child of a canvas, clear of notches and rounded corners.</summary>
public sealed class SafeArea : Arranger
{
    static Picture Picture => App.Current.State<Picture>();

    public override void Arrange(LayoutAxis axis)
    {
        var area = Picture.SafeArea;
        Rect.SetAnchors(area.Min, area.Max);
        Rect.SetOffsets(Vector2.Zero, Vector2.Zero);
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
