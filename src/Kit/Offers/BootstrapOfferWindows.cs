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
            var viewType = string.IsNullOrEmpty(other) ? offer.ShowIn[containerId] : other;
            if (string.IsNullOrEmpty(offer.ThemeID))
            {
                VireoLogger.LogWarning($"Offer with id '{offer.ID}' has no theme id, cannot resolve its '{viewType}' view");
                return null;
            }
            var (template, isFallback) = await LoadTemplate(offer, viewType);
            if (parent.IsMissing())
                VireoLogger.LogWarning($"Container '{containerId}' was destroyed while loading offer '{offer.ID}'");
            else if (!offer.CurrentActive)
                VireoLogger.LogWarning($"Offer with id '{offer.ID}' is not active anymore");
            else if (template?.Root.Get<OfferWindowView>() != null)
                return Show(template, parent, offer, isFallback);
            else if (template != null)
                VireoLogger.LogError($"Window prefab with name '{template.Name}' had no OfferWindowView component!", TeamType.GameDeveloper);
            return null;
        }
    }

    /// <summary>How an offer looks in a place, from its own theme or from the one that stands in for it.</summary>
    internal static Task<(Template? Template, bool IsFallback)> LoadTemplate(OfferModel offer, string viewType) =>
        AddressablesService.LoadAssetWithFallbackAsync<Template>(AddressOf(offer.ThemeID, viewType), AddressOf(offer.FallbackThemeID, viewType));

    static SceneObject Show(Template template, Transform parent, OfferModel offer, bool isFallback)
    {
        offer.SetPopupFallback(isFallback);
        var view = template.Copy(parent).Get<OfferWindowView>()!;
        view.Transform.LocalScale = Vector3.One;
        view.Init(offer, persistent: true, new(ETriggeredBy.Empty));
        view.Show(ETriggeredBy.Empty);
        VireoUtil.ForceRebuildLayoutAggressivelyUpward(parent);
        return view.Object;
    }

    static string? AddressOf(string? theme, string viewType) =>
        string.IsNullOrEmpty(theme) ? null : VireoUtil.GetPrefabAddressableName(EFeature.Offers, theme, viewType);

    sealed class Overrides
    {
        public Dictionary<string, string?> ViewTypes { get; } = [];
    }
}
