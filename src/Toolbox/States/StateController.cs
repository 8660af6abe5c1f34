namespace Toolbox;

/// <summary>
/// Several looks of one piece of the interface, by name. Each look remembers what the <see cref="StateComponent"/>s below
/// it had when it was recorded:
/// <code>
/// var states = card.Add&lt;StateController&gt;();
/// card.Add&lt;StateImage&gt;();
/// states.Record("Ready");
/// card.Get&lt;Image&gt;()!.Sprite = lockedCard;
/// states.Record("Locked");
/// …
/// states.Switch("Ready");
/// </code>
/// </summary>
public sealed class StateController : Component
{
    [Authored] internal List<StatePage> _pages = [];
    [Authored] internal int _index;

    /// <summary>A first page is made when there is none.</summary>
    public StatePage Current
    {
        get
        {
            if (_pages.Count == 0)
                _pages.Add(new() { Name = GenerateStateName() });
            _index = Math.Clamp(_index, 0, _pages.Count - 1);
            return _pages[_index];
        }
    }

    public string ShowState => Current.Name;

    /// <summary>False when it is shown already, and for an unknown name.</summary>
    public bool Switch(string name) => name != ShowState && Switch(IndexOfStateByName(name));

    public bool Switch(int index)
    {
        if (index < 0 || index >= _pages.Count || index == _index)
            return false;
        _index = index;
        Current.Apply();
        return true;
    }

    /// <summary>-1 for an unknown name.</summary>
    public int IndexOfStateByName(string name) => name.Length == 0 ? -1 : _pages.FindIndex(page => page.Name == name);

    /// <summary>Keeps the present look under a name, and shows that state from now on.</summary>
    public void Record(string name)
    {
        if (IndexOfStateByName(name) < 0)
            _pages.Add(new() { Name = name });
        _index = IndexOfStateByName(name);
        foreach (var component in Object.GetAllInChildren<StateComponent>(includeInactive: true))
            if (component.Controller == this)
                Current.Record(component);
    }

    protected override void OnEnabled() => Current.Apply();

    string GenerateStateName()
    {
        for (var i = 1; ; i++)
            if (IndexOfStateByName($"New State {i}") < 0)
                return $"New State {i}";
    }
}
