using Runtime;

namespace Game;

/// <summary>A page of collections.</summary>
public sealed class CollectionPage : GameView
{
    [Authored] internal List<CollectionItem> _items = [];
}
