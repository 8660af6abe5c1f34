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
        List<ShopModel> models = [.. (properties.ShopLayoutVariants ?? []).OfType<ConfigShopLayoutVariant>().Where(HasId).Select(variant => new ShopModel(variant))];
        await Task.WhenAll(models.SelectMany(model => model.Sections).SelectMany(section => section.AllOffers)
            .Select(slot => BootstrapOfferWindows.LoadTemplate(slot.OfferModel, slot.ViewType)));
        return models;
    }

    static bool HasId(ConfigShopLayoutVariant variant)
    {
        if (!string.IsNullOrEmpty(variant.Base?.Id))
            return true;
        VireoLogger.LogError("Empty shop id detected", TeamType.RemoteConfigTeam);
        return false;
    }
}
