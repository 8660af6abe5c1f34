namespace Engine;

/// <summary>The running canvases. Once a frame they take the size of the screen, then everything in them finds its place.</summary>
sealed class CanvasSet
{
    readonly List<Canvas> _canvases = [];
    readonly List<Canvas> _fromTop = [];

    public CanvasSet()
    {
        App.Current.Loop.Add(Phase.Layout, Update);
        // Where something is shown, touches are awaited.
        App.Current.State<TouchDispatcher>();
    }

    public static CanvasSet Current => App.Current.State<CanvasSet>();

    /// <summary>As they lie on the screen, the uppermost first. Good until the next call.</summary>
    public List<Canvas> FromTop()
    {
        _fromTop.Clear();
        for (var i = _canvases.Count - 1; i >= 0; i--)
        {
            var canvas = _canvases[i];
            var place = 0;
            while (place < _fromTop.Count && !canvas.IsAbove(_fromTop[place]))
                place++;
            _fromTop.Insert(place, canvas);
        }
        return _fromTop;
    }

    public void Add(Canvas canvas) => _canvases.Add(canvas);
    public void Remove(Canvas canvas) => _canvases.Remove(canvas);

    public void Update()
    {
        for (var i = 0; i < _canvases.Count; i++)
            _canvases[i].FitScreen();
        LayoutPass.Current.Run();
    }

    public void MarkAll()
    {
        foreach (var canvas in _canvases)
            canvas.MarkChanged();
    }

    /// <summary>The canvases below this place look for their contents anew.</summary>
    public void MarkTreesBelow(Transform place)
    {
        for (var i = 0; i < _canvases.Count; i++)
            if (_canvases[i].Transform.IsBelow(place))
                _canvases[i].MarkTreeChanged();
    }

    /// <summary>Something changed that shows in every canvas below this place.</summary>
    public void MarkBelow(Transform place)
    {
        for (var i = 0; i < _canvases.Count; i++)
            if (_canvases[i].Transform.IsBelow(place))
                _canvases[i].MarkChanged();
    }
}
