namespace Kit;

public sealed partial class QuorvinVireo
{
    readonly Dictionary<string, Transform?> _containers = [];

    /// <summary>Names a place in the game where the kit may show something. A later one replaces the earlier.</summary>
    internal void SetContainer(string key, Transform? container) => _containers[key] = container;

    internal Transform? GetContainer(string key)
    {
        if (!_containers.TryGetValue(key, out var container))
            VireoLogger.LogWarning($"Could not find container with id '{key}'");
        else if (container.IsMissing())
            VireoLogger.LogError($"Container was bound to key '{key}' BUT it was null or destroyed", TeamType.GameDeveloper);
        return container.OrNull();
    }
}
