namespace Kit;

/// <summary>
/// Puts offers into the game's own windows: the settings of an offer name the places ("showIn") and how it looks there.
/// </summary>
public static class BootstrapOfferWindows
{
    extension(GenericOffers offers)
    {
        /// <summary>Lets all offers of a place look otherwise there than they are set up; an empty text ends that.</summary>
        public void OverrideViewType(string containerId, string? viewType) => App.Current.State<Overrides>().ViewTypes[containerId] = viewType;

        /// <summary>Shows the first offer that runs and belongs into this place.</summary>
        /// <returns>None when there is none, or when it can't be shown.</returns>
        public async Task<SceneObject?> TrySpawnAsync(string containerId, Transform parent)
        {
            if (GenericOffers.Offers.Values.FirstOrDefault(offer => offer.CurrentActive && offer.ShowIn.ContainsKey(containerId)) is not { } offer)
                return null;
            var other = App.Current.State<Overrides>().ViewTypes.GetValueOrDefault(containerId);
            var template = await LoadTemplate(offer, string.IsNullOrEmpty(other) ? offer.ShowIn[containerId] : other);
            if (parent.IsMissing())
                VireoLogger.LogWarning($"Container '{containerId}' was destroyed while loading offer '{offer.ID}'");
            else if (!offer.CurrentActive)
                VireoLogger.LogWarning($"Offer with id '{offer.ID}' is not active anymore");
            else if (template?.Root.Get<OfferWindowView>() != null)
                return Show(template, parent, offer);
            else if (template != null)
                VireoLogger.LogError($"Window prefab with name '{template.Name}' had no OfferWindowView component!", TeamType.GameDeveloper);
            return null;
        }
    }

    /// <summary>How an offer looks in a place, from its own theme or from the one that stands in for it.</summary>
    internal static async Task<Template?> LoadTemplate(OfferModel offer, string viewType)
    {
        var (template, isFallback) = await AddressablesService.LoadAssetWithFallbackAsync<Template>(
            AddressOf(offer.ThemeID, viewType), AddressOf(offer.FallbackThemeID, viewType));
        offer.SetPopupFallback(isFallback);
        return template;
    }

    static SceneObject Show(Template template, Transform parent, OfferModel offer)
    {
        var view = template.Copy(parent);
        view.Transform.LocalScale = Vector3.One;
        view.Get<OfferWindowView>()!.Init(offer, persistent: true, new(ETriggeredBy.Empty));
        VireoUtil.ForceRebuildLayoutAggressivelyUpward(parent);
        return view;
    }

    static string? AddressOf(string? theme, string viewType) =>
        string.IsNullOrEmpty(theme) ? null : VireoUtil.GetPrefabAddressableName(EFeature.Offers, theme, viewType);

    sealed class Overrides
    {
        public Dictionary<string, string?> ViewTypes { get; } = [];
    }
}
