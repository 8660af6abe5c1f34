namespace Engine;

/// <summary>
/// Calls the hooks of whole trees. A hook may move, add or destroy any object, so it is settled whose turn it is before
/// the first one runs. What a hook switches on or off itself has had its turn when that hook returns.
/// </summary>
sealed class HookCalls
{
    readonly List<Component> _components = [];

    /// <summary>Where the next call's components begin; those of the calls under way lie before.</summary>
    public int Next => _components.Count;

    public void Add(List<Component> components) => _components.AddRange(components);

    // All are created before the first is enabled: a hook may rely on its neighbours.
    public void SwitchOn(int first)
    {
        var end = Next;
        for (var i = first; i < end; i++)
            if (_components[i].Object.IsActive)
                _components[i].Create();
        for (var i = first; i < end; i++)
            _components[i].Enable();
        _components.RemoveRange(first, end - first);
    }

    public void SwitchOff(int first)
    {
        var end = Next;
        for (var i = first; i < end; i++)
            if (!_components[i].Object.IsActive)
            {
                _components[i].Disable();
                _components[i].CallHidden();
            }
        _components.RemoveRange(first, end - first);
    }

    /// <summary>From the last to the first: what stands on others goes before them.</summary>
    public void Destroy(int first)
    {
        var end = Next;
        for (var i = end - 1; i >= first; i--)
            _components[i].DestroyNow();
        _components.RemoveRange(first, end - first);
    }
}
