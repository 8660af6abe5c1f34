namespace Kit;

/// <summary>Where the game wants the shop's window.</summary>
public sealed record ShopPendingWindowParent(Transform Parent, bool ShouldStretchWindowOnceParented, bool IsActiveOnceParented);
