using Runtime;

namespace Game;

/// <summary>The coins that a player who has lost gets for a video.</summary>
public sealed class ReviveGoldManager : Singleton<ReviveGoldManager>
{
    readonly RemoteSettings<ReviveGoldConfig> _settings = new("reviveGoldConfig");

    ReviveGoldManager() { }

    public bool IsEnabled => _settings.Value.Enabled;

    public void Begin() => _settings.Read();

    public int GetRewardAmount() => _settings.Value.Amount;

    /// <summary>For testers, who needn't wait for the studio.</summary>
    public void UseTestConfig() => _settings.Value.Enabled = true;

    sealed class ReviveGoldConfig
    {
        public bool Enabled { get; set; }
        public int Amount { get; set => field = value < 0 ? field : value; } = 250;
    }
}
