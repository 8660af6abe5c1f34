namespace Game;

/// <summary>A counter that waits for its turn to appear.</summary>
readonly record struct ResourceCollectedAppearRequest(string Key, ResourceCollectedView View, int Priority);
