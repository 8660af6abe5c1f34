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
        List<ShopModel> models = [.. NamedEvents.In(properties.ShopLayoutVariants).Select(static variant => new ShopModel(variant))];
        await Task.WhenAll(models.SelectMany(model => model.Sections).SelectMany(ViewsOf)
            .Select(view => BootstrapOfferWindows.LoadTemplate(view.OfferModel, view.ViewType)));
        return models;
    }

    // An offer that chooses its places itself may be wanted in the others soon.
    static IEnumerable<ShopOfferModel> ViewsOf(ShopSectionModel section) => section.InternalOffers.Concat(
        section.InjectedOffers.SelectMany(slot => slot.OfferModel.ShowIn.Values.Select(view => slot with { ViewType = view })));
}
