namespace Engine;

/// <summary>Arranges rows, columns and grids once a frame: those whose contents or size changed, and no others.</summary>
sealed class LayoutPass
{
    // A size that depends on itself would never come to rest.
    const int MostRounds = 8;

    readonly List<RectTransform> _waiting = [];
    readonly List<RectTransform> _sizeChecks = [];
    bool _isRunning;

    // The canvases run the pass, after they have taken the size of the screen.
    public LayoutPass() => App.Current.State<CanvasSet>();

    public static LayoutPass Current => App.Current.State<LayoutPass>();

    /// <summary>Something in this rectangle, or its own wish for room, changed.</summary>
    public void Mark(RectTransform rect)
    {
        var root = RootOf(rect);
        if (root.ArrangerCount == 0 || root.AwaitsLayout)
            return;
        root.AwaitsLayout = true;
        _waiting.Add(root);
    }

    public void CheckSize(RectTransform rect)
    {
        if (rect.AwaitsSizeCheck)
            return;
        rect.AwaitsSizeCheck = true;
        _sizeChecks.Add(rect);
    }

    public void Run()
    {
        if (_isRunning)
            return;
        _isRunning = true;
        try
        {
            for (var round = 0; round < MostRounds && _waiting.Count + _sizeChecks.Count > 0; round++)
            {
                MarkResized();
                RunRound();
            }
        }
        finally
        {
            foreach (var rect in _waiting)
                rect.AwaitsLayout = false;
            _waiting.Clear();
            _isRunning = false;
        }
    }

    /// <summary>Arranges everything at and below a place, also what lies behind plain rectangles.</summary>
    public void RebuildAll(RectTransform place)
    {
        RebuildIslands(place, isArranged: false);
        Run();
    }

    void RunRound()
    {
        var count = _waiting.Count;
        for (var i = 0; i < count; i++)
        {
            _waiting[i].AwaitsLayout = false;
            if (_waiting[i].IsRunning)
                TryRebuild(_waiting[i]);
        }
        _waiting.RemoveRange(0, count);
    }

    // Lists call the game to fill their cells. What fails there leaves the other windows alone.
    static void TryRebuild(RectTransform root)
    {
        try
        {
            Rebuild(root);
        }
        catch (Exception exception)
        {
            Journal.Error(exception, $"{root}: {exception.Message}", root);
        }
    }

    // A rectangle without an arranger passes no wishes on, so what lies behind it is arranged by itself.
    static void RebuildIslands(RectTransform rect, bool isArranged)
    {
        if (rect.ArrangerCount > 0 && !isArranged)
            Rebuild(rect);
        for (var i = 0; i < rect.ChildCount; i++)
            if (rect.Children[i] is RectTransform { IsRunning: true } child)
                RebuildIslands(child, rect.ArrangerCount > 0);
    }

    static void Rebuild(RectTransform root)
    {
        Measure(root, LayoutAxis.Horizontal);
        Arrange(root, LayoutAxis.Horizontal);
        Measure(root, LayoutAxis.Vertical);
        Arrange(root, LayoutAxis.Vertical);
    }

    static RectTransform RootOf(RectTransform rect)
    {
        while (rect.Parent is RectTransform { ArrangerCount: > 0 } outer)
            rect = outer;
        return rect;
    }

    void MarkResized()
    {
        for (var i = 0; i < _sizeChecks.Count; i++)
        {
            var rect = _sizeChecks[i];
            rect.AwaitsSizeCheck = false;
            if (rect.IsRunning && Vector2.DistanceSquared(rect.Size, rect.ArrangedSize) > RectTransform.LeastResize)
                Mark(rect);
        }
        _sizeChecks.Clear();
    }

    static void Measure(RectTransform rect, LayoutAxis axis)
    {
        if (rect.ArrangerCount > 0)
            for (var i = 0; i < rect.ChildCount; i++)
                if (rect.Children[i] is RectTransform { IsRunning: true } child)
                    Measure(child, axis);
        var components = rect.Object.Components;
        for (var i = 0; i < components.Count; i++)
            if (components[i] is ILayoutSize size && components[i].IsRunning)
                size.Measure(axis);
    }

    // First what sizes the rectangle itself, then what places its children in it.
    static void Arrange(RectTransform rect, LayoutAxis axis)
    {
        if (rect.ArrangerCount == 0)
            return;
        var components = rect.Object.Components;
        for (var i = 0; i < components.Count; i++)
            if (components[i] is Arranger { IsRunning: true } and not LayoutGroup)
                ((Arranger)components[i]).Arrange(axis);
        for (var i = 0; i < components.Count; i++)
            if (components[i] is LayoutGroup { IsRunning: true } group)
                group.Arrange(axis);
        for (var i = 0; i < rect.ChildCount; i++)
            if (rect.Children[i] is RectTransform { IsRunning: true } child)
                Arrange(child, axis);
        if (axis == LayoutAxis.Vertical)
            rect.ArrangedSize = rect.Size;
    }
}
