namespace Game;

/// <summary>Darkens everything but the things that are to be seen and touched.</summary>
public sealed class FtueHighlightView : FtueView
{
    public const int SORTING_ORDER_HIGHLIGHTED_OBJECTS = 1000;

    [Authored] internal SceneObject? _darkOverlay;

    readonly List<Canvas> _highlightedElements = [];

    public override Type ExpectedComponent => typeof(FtueHighlightComponent);

    public override void Show(FtueViewComponent component)
    {
        if (component is not FtueHighlightComponent highlight)
            return;
        _darkOverlay.OrNull()?.SetActive(true);
        foreach (var item in highlight.HighlightedObjects)
            if (item.Exists() && item.Get<Canvas>() == null)
                Lift(item);
    }

    public override void Hide()
    {
        _darkOverlay.OrNull()?.SetActive(false);
        foreach (var canvas in _highlightedElements)
            canvas.DestroyNow();
        _highlightedElements.Clear();
    }

    void Lift(SceneObject item)
    {
        var canvas = item.Add<Canvas>();
        canvas.SortsItself = true;
        // Orders count from the canvas around it. What lies in a popup is over the darkness already.
        canvas.SortingOrder = Math.Max(1, SORTING_ORDER_HIGHLIGHTED_OBJECTS - canvas.TotalOrder);
        _highlightedElements.Add(canvas);
    }
}
