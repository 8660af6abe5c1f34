using Runtime;
using Services;

namespace Game;

/// <summary>Which event there is, and how it looks.</summary>
public sealed partial class ChaseManager
{
    const string CURRENT_ASSET_GROUP_FORMAT = "Chase-{0}";
    const string CURRENT_THEME_GROUP_FORMAT = "Chase-{0}/ThemeSettings";

    /// <summary>Windows show it without any settings.</summary>
    const string DEFAULT_THEME = "pinata-candy";

    static readonly TimeSpan s_testDuration = TimeSpan.FromHours(30);

    ChaseThemeSettings? _theme;
    string _loadedTheme = DEFAULT_THEME;
    Task? _loading;

    /// <summary>The event of the studio, or one of those that testers can try.</summary>
    public enum EChaseTheme { kRemote, kPinataCandy, kPinataFlower }

    /// <summary>The folder of the templates of this theme.</summary>
    public string CurrentAssetGroup => string.Format(null, CURRENT_ASSET_GROUP_FORMAT, Theme);

    string Theme => (Current?.EventConfig ?? _config)?.theme is { Length: > 0 } theme && IsKnown(theme) ? theme : DEFAULT_THEME;

    /// <summary>Chooses the event that begins next.</summary>
    /// <param name="isGmTest">It ends in 30 hours, and takes the place of the one that runs.</param>
    public void SetEventConfig(EChaseTheme theme, bool isGmTest)
    {
        _config = ReadConfig(theme);
        if (isGmTest && _config != null)
        {
            (Current, _config) = (null, _config with { end_date = EventDate.Write(_time.UtcNow + s_testDuration) });
            Refresh();
        }
        _config?.Init(sort: true);
        if (_config?.theme is { Length: > 0 } wanted && !IsKnown(wanted))
            Log.Error($"'theme' of 'pinataEventConfig' is unknown: '{wanted}'. The event looks like {DEFAULT_THEME}.");
    }

    /// <summary>A picture of the theme; null when the built-in one is to stay.</summary>
    /// <inheritdoc cref="ChaseThemeSettings.Find"/>
    public Sprite? GetThemeSprite(ChaseThemeSettings.ESpriteType type, int pinataId, int pinataPart) => _theme?.Find(type, pinataId, pinataPart);

    /// <summary>What is collected; null when the built-in one is to stay.</summary>
    public SceneObject? GetThemeItem() => _theme?.collectItem;

    // An event without templates would run unseen.
    static bool IsKnown(string theme) => theme == DEFAULT_THEME || App.Current.Content.Has(string.Format(null, CURRENT_THEME_GROUP_FORMAT, theme));

    static ChaseEventConfig? ReadConfig(EChaseTheme theme)
    {
        if (theme == EChaseTheme.kRemote)
            return RemoteRecord.Read<RMChaseEventConfig?>("pinataEventConfig", null)?.eventConfig;
        var texts = App.Current.Content.Load<ChaseConfigSO>(ChaseConfigSO.Address);
        var text = theme == EChaseTheme.kPinataFlower ? texts?.FlowerChaseConfig : texts?.CandyChaseConfig;
        return StoredJson.Read<RMChaseEventConfig>(text ?? "", out _)?.eventConfig;
    }

    async Task LoadTheme()
    {
        _badge.Update();
        if (_loadedTheme == Theme || _loading is { IsCompleted: false })
            return;
        await (_loading = Load(Theme));
    }

    async Task Load(string theme)
    {
        ChaseThemeSettings? settings = null;
        if (theme != DEFAULT_THEME)
        {
            var address = string.Format(null, CURRENT_THEME_GROUP_FORMAT, theme);
            settings = await App.Current.Content.LoadInBackground<ChaseThemeSettings>(address);
            if (settings == null)
            {
                Log.Error($"The chase event's theme is missing: {address}");
                return;
            }
        }
        (_theme, _loadedTheme) = (settings, theme);
        CrossCtxEvtManager.PubNoArgEvt(CrossConst.CHASE_THEME_CHANGED);
    }
}
