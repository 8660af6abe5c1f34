namespace Toolbox;

/// <summary>Keeps panels clear of notches and rounded corners, along one axis or both.</summary>
public sealed class NotchSaveArea
{
    public RectTransform[] SafePanels { get; init; } = [];
    public bool ConformX { get; init; } = true;
    public bool ConformY { get; init; } = true;

    public void Refresh()
    {
        var area = App.Current.State<Picture>().SafeArea;
        var min = new Vector2(ConformX ? area.X : 0f, ConformY ? area.Y : 0f);
        var max = new Vector2(ConformX ? area.Max.X : 1f, ConformY ? area.Max.Y : 1f);
        // Some devices tell nonsense while they turn.
        if (min.X < 0f || min.Y < 0f || max.X < 0f || max.Y < 0f)
            return;
        foreach (var panel in SafePanels)
            panel.SetAnchors(min, max);
    }
}
