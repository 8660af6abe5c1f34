namespace Engine;

/// <summary>Toggles of which only one is on.</summary>
public sealed class ToggleGroup : Component
{
    [Authored] internal bool _allowsNone;

    readonly List<Toggle> _toggles = [];

    /// <summary>Whether the one that is on can be turned off.</summary>
    public bool AllowsNone { get => _allowsNone; set => _allowsNone = value; }

    public Toggle? Chosen => _toggles.Find(toggle => toggle.IsOn);

    internal void Add(Toggle toggle) => _toggles.Add(toggle);
    internal void Remove(Toggle toggle) => _toggles.Remove(toggle);

    internal bool LetsGo(Toggle toggle) => _allowsNone || _toggles.Exists(other => other != toggle && other.IsOn);

    internal void TurnOffOthers(Toggle chosen)
    {
        foreach (var toggle in _toggles.ToArray())
            if (toggle != chosen)
                toggle.IsOn = false;
    }
}
