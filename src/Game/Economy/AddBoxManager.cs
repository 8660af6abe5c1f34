using Runtime;

namespace Game;

/// <summary>The extra box that a level sells for coins.</summary>
public sealed class AddBoxManager : Singleton<AddBoxManager>
{
    AddBoxConfig _config = new();
    bool _isBegan;

    AddBoxManager() { }

    public bool IsEnabled => _config.enabled;
    public int Price => _config.boxPrice;

    public void Begin()
    {
        if (_isBegan)
            return;
        _isBegan = true;
        _config = RemoteRecord.Read("addBoxConfig", _config);
    }

    sealed class AddBoxConfig
    {
        public bool enabled = true;
        public int boxPrice = 100;
    }
}
