namespace Runtime;

/// <summary>Gives a part of the interface, or all renderers of an object, a place of its own in the drawing order.</summary>
public sealed class CRendererOrder : Component
{
    [Authored] internal int _order;
    [Authored] internal bool _isUI = true;

    public int Order { get => _order; set => _order = value; }

    /// <summary>Applies the order again, after it or the object changed.</summary>
    public void Init()
    {
        if (_isUI)
        {
            var canvas = Object.GetOrAdd<Canvas>();
            (canvas.SortsItself, canvas.SortingOrder) = (true, _order);
        }
        else
        {
            foreach (var renderer in Object.GetAllInChildren<Renderer>())
                renderer.SortingOrder = _order;
        }
    }

    protected override void OnFirstFrame() => Init();
}
