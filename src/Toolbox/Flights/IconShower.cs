namespace Toolbox;

/// <summary>
/// The icons that fly to one goal after one launch. Who waits for them is told once: when the last has landed, or when
/// the launch is broken off.
/// </summary>
sealed class IconShower
{
    readonly List<SceneObject> _icons = [];
    readonly PendingCall _end = new();
    int _left;

    public IconShower(int count, Action? landed)
    {
        _left = count;
        _end.Expect(landed);
    }

    public void Add(SceneObject icon) => _icons.Add(icon);

    public void Land(SceneObject icon)
    {
        _icons.Remove(icon);
        icon.Destroy();
        if (--_left <= 0)
            _end.Come();
    }

    public void BreakOff()
    {
        foreach (var icon in _icons)
            icon.Destroy();
        _icons.Clear();
        _end.Come();
    }
}
