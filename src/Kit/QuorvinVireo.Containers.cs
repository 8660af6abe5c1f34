namespace Kit;

public sealed partial class QuorvinVireo
{
    readonly Dictionary<string, Transform?> _containers = [];
    readonly EventMultiWidgetController _widgetController = new();

    /// <summary>The names of all places for buttons, and whose stand there as a rule. Empty in a game that doesn't say so.</summary>
    internal IReadOnlyDictionary<string, EFeature> Places { get; set; } = new Dictionary<string, EFeature>();

    /// <summary>Whether the place for the windows lies in the interface, and not in the world.</summary>
    internal bool IsWindowParentRectTransform { get; set; }

    internal EventMultiWindowController WindowController { get; } = new();

    /// <summary>Names a place in the game where the kit may show something. A later one replaces the earlier.</summary>
    internal void SetContainer(string key, Transform? container)
    {
        _containers[key] = container;
        _widgetController.RefreshUiOnParent(key);
    }

    /// <summary>Where the buttons of an event stand: a misspelt name alone would hide them.</summary>
    internal string[]? FindPlaces(string[]? wanted, EFeature feature, string eventId)
    {
        if (feature == EFeature.None || wanted is not { Length: > 0 } || Places.Count == 0 || wanted.Any(place => Places.ContainsKey(place ?? "")))
            return wanted;
        VireoLogger.LogError($"There is no place '{string.Join(", ", wanted)}' for the button of '{eventId}'. It stands where it usually does", TeamType.RemoteConfigTeam);
        return [.. wanted, .. Places.Where(place => place.Value == feature).Select(static place => place.Key)];
    }

    internal bool HasContainer(string key) => _containers.GetValueOrDefault(key).Exists();

    internal Transform? GetContainer(string key)
    {
        if (!_containers.TryGetValue(key, out var container))
            VireoLogger.LogWarning($"Could not find container with id '{key}'");
        else if (container.IsMissing())
            VireoLogger.LogError($"Container was bound to key '{key}' BUT it was null or destroyed", TeamType.GameDeveloper);
        return container.OrNull();
    }

    internal BaseEventWidgetController? GetWidgetController(string parentId, BaseEventModel model) => _widgetController.GetController(parentId, model);

    internal void SetWindowParent(Transform parent, bool worldPositionStays, bool applyAnchors, Vector2? anchorMin, Vector2? anchorMax)
    {
        var container = WindowController.WindowParent;
        container.SetParent(parent, worldPositionStays);
        if (!applyAnchors)
            return;
        if (container is not RectTransform rect)
        {
            VireoLogger.LogError(
                "SetWindowParent: applyAnchors is true but the window container isn't a RectTransform - call SetWindowParentAsRectTransform(true) before Initialize(), or pass applyAnchors: false.",
                TeamType.GameDeveloper);
            return;
        }
        rect.SetAnchors(anchorMin ?? Vector2.Zero, anchorMax ?? Vector2.One);
        rect.SetOffsets(Vector2.Zero, Vector2.Zero);
    }
}
