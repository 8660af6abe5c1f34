namespace Engine;

/// <summary>Which of the repeated hooks a component has; the others cost nothing.</summary>
[Flags]
enum Ticks { None = 0, Fixed = 1, Frame = 2, Late = 4 }

/// <summary>The running components that have one kind of repeated hook, in the order in which they were enabled.</summary>
sealed class TickList(Ticks kind, Action<Component> call)
{
    readonly List<Component> _components = [];

    public void Add(Component component)
    {
        if ((component.Shape.Ticks & kind) == 0 || (component.ListedTicks & kind) != 0)
            return;
        component.ListedTicks |= kind;
        _components.Add(component);
    }

    public void Run()
    {
        var anyStopped = false;
        var count = _components.Count;
        for (var i = 0; i < count; i++)
        {
            var component = _components[i];
            // One that came in the middle of the frame has its first-frame hook before this one.
            if (!component.HasStarted)
                component.CallFirstFrame();
            if (component.IsRunning)
                call(component);
            else
                anyStopped = true;
        }
        if (anyStopped)
            DropStopped();
    }

    void DropStopped()
    {
        var kept = 0;
        for (var i = 0; i < _components.Count; i++)
        {
            var component = _components[i];
            if (component.IsRunning)
                _components[kept++] = component;
            else
                component.ListedTicks &= ~kind;
        }
        _components.RemoveRange(kept, _components.Count - kept);
    }
}
