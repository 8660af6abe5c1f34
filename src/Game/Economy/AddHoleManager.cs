using Runtime;

namespace Game;

/// <summary>The waiting holes that a level sells for coins.</summary>
public sealed class AddHoleManager : Singleton<AddHoleManager>
{
    AddHoleConfig _config = new();
    bool _isBegan;

    AddHoleManager() { }

    public bool IsEnabled => _config.enabled;
    public int Price => _config.boosterPrice;

    public void Begin()
    {
        if (_isBegan)
            return;
        _isBegan = true;
        _config = RemoteRecord.Read("addHoleConfig", _config);
    }

    sealed class AddHoleConfig
    {
        public bool enabled = true;
        public int boosterPrice = 65;
    }
}
