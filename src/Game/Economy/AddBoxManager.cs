using Runtime;

namespace Game;

/// <summary>The extra box that a level sells for coins.</summary>
public sealed class AddBoxManager : Singleton<AddBoxManager>
{
    readonly RemoteSettings<AddBoxConfig> _settings = new("addBoxConfig") { Value = new() { enabled = true } };

    AddBoxManager() { }

    public bool IsEnabled => _settings.Value.enabled;
    public int Price => _settings.Value.boxPrice;

    public void Begin() => _settings.Read();

    sealed class AddBoxConfig
    {
        public bool enabled;

        /// <summary>A price below nothing would pay the player.</summary>
        public int boxPrice { get; set => field = value < 0 ? field : value; } = 100;
    }
}
