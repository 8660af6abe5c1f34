namespace Toolbox;

/// <summary>All that a game sells for money.</summary>
public sealed class IAPSettings : Asset
{
    [Authored] internal IAPItem[] _storeItems = [];

    public IReadOnlyList<IAPItem> StoreItems => _storeItems;
}
