using Runtime;

namespace Game;

/// <summary>The waiting holes that a level sells for coins.</summary>
public sealed class AddHoleManager : Singleton<AddHoleManager>
{
    readonly RemoteSettings<AddHoleConfig> _settings = new("addHoleConfig") { Value = new() { enabled = true } };

    AddHoleManager() { }

    public bool IsEnabled => _settings.Value.enabled;
    public int Price => _settings.Value.boosterPrice;

    public void Begin() => _settings.Read();

    sealed class AddHoleConfig
    {
        public bool enabled;

        /// <summary>A price below nothing would pay the player.</summary>
        public int boosterPrice { get; set => field = value < 0 ? field : value; } = 65;
    }
}
