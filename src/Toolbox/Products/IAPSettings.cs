namespace Toolbox;

/// <summary>All that a game's store sells.</summary>
public sealed class IAPSettings : Asset
{
    [Authored] internal IAPItem[] _storeItems = [];

    public IReadOnlyList<IAPItem> StoreItems => _storeItems;
}
