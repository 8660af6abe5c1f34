namespace Kit;

/// <summary>Builds the shops of the settings, when the game has all the templates for them.</summary>
static class ShopInitializer
{
    public static async Task<List<ShopModel>> Initialize(bool isLocal)
    {
        var properties = VireoUtil.LoadAndDeserialize<ConfigShopProperties>(isLocal, "qvoShopProperties", "LocalConfig/Shop/shopProperties");
        if (properties == null)
        {
            VireoLogger.LogError("Failed to get values for shop keys", TeamType.RemoteConfigTeam);
            return [];
        }
        if (!await ShopViewValidator.IsDefaultThemeValid())
            return [];
        List<ShopModel> models = [.. (properties.ShopLayoutVariants ?? []).OfType<ConfigShopLayoutVariant>().Select(variant => new ShopModel(variant))];
        foreach (var slot in models.SelectMany(model => model.Sections).SelectMany(section => section.AllOffers))
            await LoadTemplate(slot.OfferModel, slot.ViewType);
        return models;
    }

    /// <summary>How an offer looks in the shop, from its own theme or from the one that stands in for it.</summary>
    public static Task<Template?> LoadTemplate(OfferModel offer, string viewType) => AddressablesService.LoadAssetAsync<Template>(
        AddressOf(offer.ThemeID, viewType), AddressOf(offer.FallbackThemeID, viewType));

    static string? AddressOf(string? theme, string viewType) =>
        string.IsNullOrEmpty(theme) ? null : VireoUtil.GetPrefabAddressableName(EFeature.Offers, theme, viewType);
}
