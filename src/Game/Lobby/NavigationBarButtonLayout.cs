namespace Game;

/// <summary>Where a part of a tab lies, and how large it is, while the tab is chosen and while it isn't.</summary>
public sealed class NavigationBarButtonLayout
{
    public Vector2 NormalPos { get; set; }
    public Vector2 SelectedPos { get; set; }
    public Vector3 NormalScale { get; set; } = Vector3.One;
    public Vector3 SelectedScale { get; set; } = new(1.2f);

    internal void Apply(RectTransform part, float progress) =>
        (part.AnchoredPosition, part.LocalScale) = (Vector2.Lerp(NormalPos, SelectedPos, progress), Vector3.Lerp(NormalScale, SelectedScale, progress));
}
