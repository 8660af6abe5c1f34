namespace Gallery;

/// <summary>Everything that can be looked at, by name.</summary>
static class Pages
{
    public static IReadOnlyDictionary<string, Action<Stage>> All { get; } = new Dictionary<string, Action<Stage>>(StringComparer.OrdinalIgnoreCase)
    {
        ["widgets"] = WidgetsPage.Build,
    };
}
