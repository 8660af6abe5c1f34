/*
 * Shows one shop section and keeps a view for each of its running offers. Init spawns views for
 * offers that already run and listens to the shop for those that start or stop later. Spawn and
 * Remove both wait, for a template or a closing animation, so they check afterwards what still
 * exists, and then Arrange restores the order and visibility.
 */
namespace Kit;

/// <summary>A headline and the offers below it, which come and go. Without any, there is no section.</summary>
public sealed class ShopSectionView : Component
{
    [Authored] internal SceneObject? _headerObject;
    [Authored] internal Text[] _headerTexts = [];
    [Authored] internal Transform? _parent;

    /// <summary>What stands in front of the offers, the last of them first.</summary>
    [Authored] internal Transform[] _firstSiblings = [];

    /// <summary>
    /// Holds the views on show; an offer leaves it as soon as its view begins to close.
    /// </summary>
    readonly Dictionary<OfferModel, OfferWindowView> _views = [];
    ShopSectionModel _section = null!;
    ShopModel _shop = null!;

    /// <summary>
    /// Built anew at each read, so it carries what opened the shop last; views keep the one they
    /// were given until TellHowItWasOpened.
    /// </summary>
    OfferPlace Place => new(ETriggeredBy.Empty) { IsShop = true, ShopTriggeredBy = _shop.TriggeredBy, ShopCustomTriggeredBy = _shop.CustomTriggeredBy };

    internal void Init(ShopSectionModel section, ShopModel shop)
    {
        (_section, _shop) = (section, shop);
        _headerObject?.SetActive(section.ShouldShowTitle);
        _headerTexts.Write(section.ActiveTitle);
        // Hidden until Arrange finds a first view, so no bare headline shows while templates load.
        Object.SetActive(false);
        QuorvinVireo.Api.SetContainer(section.ID, _parent);
        shop.OfferActivatedInShopEvent += OnOfferActivated;
        shop.OfferDeactivatedInShopEvent += OnOfferDeactivated;
        foreach (var slot in section.AllOffers.Where(slot => slot.OfferModel.CurrentActive))
            Spawn(slot.OfferModel, slot.ViewType).Forget();
    }

    /// <summary>What is bought from now on is due to that.</summary>
    internal void TellHowItWasOpened()
    {
        foreach (var view in _views.Values.Where(view => view.Exists()))
            view.Place = Place;
    }

    protected override void OnDestroyed()
    {
        // The shop model can outlive this view, and its events would go on calling a destroyed
        // component.
        _shop.OfferActivatedInShopEvent -= OnOfferActivated;
        _shop.OfferDeactivatedInShopEvent -= OnOfferDeactivated;
    }

    void OnOfferActivated(OfferModel offer, string sectionId, string viewType)
    {
        if (sectionId == _section.ID)
            Spawn(offer, viewType).Forget();
    }

    void OnOfferDeactivated(OfferModel offer, string sectionId, string viewType)
    {
        // Taken out before the animation, so the offer can get a new view if it starts again while
        // the old one closes.
        if (sectionId == _section.ID && _views.Remove(offer, out var view) && view.Exists())
            Remove(view).Forget();
    }

    async Task Spawn(OfferModel offer, string viewType)
    {
        var (template, _) = await BootstrapOfferWindows.LoadTemplate(offer, viewType);
        // It may have ended meanwhile, or stand here already.
        if (template == null || !this.Exists() || !offer.CurrentActive || _views.ContainsKey(offer))
            return;
        // Checked on the template, before anything is copied into the section.
        if (template.Root.Get<OfferWindowView>() == null)
        {
            VireoLogger.LogError($"Widget prefab with address '{template.Name}' had no OfferWindowView component!");
            return;
        }
        // Nothing is awaited between the check above and this entry, so two loads for one offer
        // can't both add a view.
        var view = _views[offer] = template.Copy(_parent).Get<OfferWindowView>()!;
        view.Init(offer, persistent: true, Place);
        view.Show(ETriggeredBy.Empty);
        Arrange();
    }

    async Task Remove(OfferWindowView view)
    {
        view.Hide();
        // A view destroyed by other means ends the wait too, as its animation would never finish.
        await VireoUtil.SafeWaitUntilAsync(() => view.IsMissing() || view.IsCloseAnimationFinished);
        if (view.Exists())
            view.Object.Destroy();
        if (this.Exists())
            Arrange();
    }

    // Templates come when they are loaded; the order is that of the settings.
    void Arrange()
    {
        Object.SetActive(_views.Count > 0);
        var place = 0;
        foreach (var slot in _section.AllOffers)
            if (_views.TryGetValue(slot.OfferModel, out var view) && view.Exists())
                view.Transform.SiblingIndex = place++;
        // Each goes to the front in turn and pushes the rest back: with A and B, A takes 0, then B
        // takes 0, giving B, A and then the offers.
        foreach (var first in _firstSiblings)
            first.SiblingIndex = 0;
        VireoUtil.ForceRebuildLayoutAggressivelyUpward(_parent!);
    }
}
