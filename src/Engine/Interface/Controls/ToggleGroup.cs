namespace Engine;

/// <summary>Toggles of which only one is on, also when some of them are hidden for a while.</summary>
public sealed class ToggleGroup : Component
{
    [Authored] internal bool _allowsNone;

    readonly List<Toggle> _toggles = [];
    Toggle? _lastOn;

    /// <summary>Whether the one that is on can be turned off.</summary>
    public bool AllowsNone { get => _allowsNone; set => _allowsNone = value; }

    public Toggle? Chosen => _lastOn.OrNull() is { IsOn: true } chosen ? chosen : null;

    internal void Add(Toggle toggle)
    {
        _toggles.Add(toggle);
        if (!toggle.IsOn)
            return;
        _lastOn = Chosen ?? toggle;
        toggle.IsOn = toggle == _lastOn;
    }

    internal void Remove(Toggle toggle) => _toggles.Remove(toggle);

    internal bool LetsGo(Toggle toggle) => _allowsNone || Chosen != toggle;

    internal void Choose(Toggle chosen)
    {
        _lastOn = chosen;
        foreach (var toggle in _toggles.ToArray())
            if (toggle != chosen)
                toggle.IsOn = false;
    }
}
