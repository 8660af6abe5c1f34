namespace Game;

/// <summary>
/// The button of a live feature beside the lobby and the level: what it looks like, where it stands, and the models that
/// drive its parts. The feature keeps the models and changes the badge through them; for another look it registers a new
/// badge under the same id.
/// </summary>
public sealed class BadgeData
{
    readonly Dictionary<Type, BadgeComponentModel> _badgeComponents = [];

    /// <param name="prefabAddress">Empty for a badge that has its view already: <see cref="ExistingViewComponentModel"/>.</param>
    /// <param name="sortPriority">Higher ones stand above the others.</param>
    /// <param name="components">One of each kind.</param>
    public BadgeData(string id, string prefabAddress, uint sortPriority, Action? clicked, BadgePlacement placement, IReadOnlyList<BadgeComponentModel>? components = null)
    {
        (Id, PrefabAddress, SortPriority, Clicked, Placement) = (id, prefabAddress, sortPriority, clicked, placement);
        AddAll(components);
    }

    public string Id { get; }
    public string PrefabAddress { get; }
    public uint SortPriority { get; }
    public Action? Clicked { get; }
    public BadgePlacement Placement { get; }

    public BadgeComponentModel? GetComponentModelByType(Type type) => _badgeComponents.GetValueOrDefault(type);
    public T? GetComponentModelByType<T>() where T : BadgeComponentModel => (T?)GetComponentModelByType(typeof(T));

    /// <summary>Takes the place of the model of its kind.</summary>
    public void AddComponent(BadgeComponentModel model) => _badgeComponents[model.GetType()] = model;

    public void UpdateComponents(IReadOnlyList<BadgeComponentModel>? components)
    {
        _badgeComponents.Clear();
        AddAll(components);
    }

    void AddAll(IReadOnlyList<BadgeComponentModel>? components)
    {
        foreach (var model in components ?? [])
            _badgeComponents.Add(model.GetType(), model);
    }
}
