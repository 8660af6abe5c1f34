namespace Toolbox;

/// <summary>The views that run, the one that came last at the end.</summary>
sealed class VirtualCameras
{
    readonly List<VirtualCamera> _views = [];

    /// <summary>The one with the highest priority; of several the one that came last.</summary>
    public VirtualCamera? First
    {
        get
        {
            VirtualCamera? first = null;
            foreach (var view in _views)
                if (first == null || view.Priority >= first.Priority)
                    first = view;
            return first;
        }
    }

    public void Add(VirtualCamera view) => _views.Add(view);
    public void Remove(VirtualCamera view) => _views.Remove(view);

    public void MoveToTop(VirtualCamera view)
    {
        Remove(view);
        Add(view);
    }
}
