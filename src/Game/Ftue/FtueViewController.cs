namespace Game;

/// <summary>
/// Leads a new player to something: darkens the rest, and points at it.
/// <code>
/// guidance.Show([new FtueHighlightComponent(button), new FtueHandComponent(() => button.Transform.Position, Quaternion.Identity)]);
/// </code>
/// </summary>
public sealed class FtueViewController : Component
{
    [Authored] internal Canvas? _mainCanvas;
    [Authored] internal List<FtueView> _views = [];

    readonly Dictionary<Type, FtueView> _typeToView = [];
    readonly List<FtueView> _activeViews = [];

    public void Init(Camera camera)
    {
        foreach (var view in _views)
            _typeToView[view.ExpectedComponent] = view;
        if (_mainCanvas != null)
            (_mainCanvas.Camera, _mainCanvas.PlaneDistance) = (camera, 10f);
    }

    /// <summary>Adds to what is shown already. Whoever shows something hides it, too.</summary>
    public void Show(IReadOnlyList<FtueViewComponent> components)
    {
        foreach (var component in components)
            if (_typeToView.TryGetValue(component.GetType(), out var view))
            {
                view.Show(component);
                _activeViews.Add(view);
            }
    }

    public void Hide()
    {
        foreach (var view in _activeViews)
            view.Hide();
        _activeViews.Clear();
    }
}
