using Runtime;

namespace Game;

/// <summary>What it costs to go on with a lost level, in coins.</summary>
public sealed class RevivePriceManager : Singleton<RevivePriceManager>
{
    const int UsualPrice = 250;
    const int PriceRow = 10036;

    readonly RemoteSettings<RevivePriceConfig> _settings = new("revivePriceConfig");

    RevivePriceManager() { }

    public void Begin() => _settings.Read();

    public int GetRevivePrice() => _settings.Value.Enabled ? _settings.Value.Price : GameData.Instance.GetGlobalIntValue(PriceRow) is > 0 and var price ? price : UsualPrice;

    /// <summary>For testers, who needn't wait for the studio.</summary>
    public void UseTestConfig() => _settings.Value = new() { Enabled = true, Price = 300 };

    sealed class RevivePriceConfig
    {
        public bool Enabled { get; set; }

        /// <summary>A price below nothing would pay the player.</summary>
        public int Price { get; set => field = value < 0 ? field : value; } = UsualPrice;
    }
}
