/*
 * Init fills the offers and wires the buttons; from then on UpdateOffers decides from the season's
 * present state which offers stand. Each offer gets UpdateOffers as its callback, so a tier that
 * was just bought drops out, and the panel closes by itself once neither single tier is left. The
 * season's tick keeps the time left current until the object is destroyed.
 */
using Runtime;

namespace Kit;

/// <summary>Sells the tiers that the player doesn't have yet. It closes when nothing is left to sell.</summary>
public sealed class PassPremiumPurchaseView : Component
{
    [Authored] internal Button _closeButton = null!;
    [Authored] internal PassTierOfferView[] _offers = [];
    [Authored] internal SceneObject? _timeLeftObject;
    [Authored] internal Text[] _timeLeftTexts = [];

    /// <summary>How much larger an offer is that has no other beside it.</summary>
    [Authored] internal float _premiumScale = 1.3f;
    [Authored] internal float _plusScale = 1.3f;

    PassFeatureModel? _season;
    bool _isClosing;

    public void Init(PassFeatureModel season)
    {
        _season = season;
        _closeButton.Clicked.Add(Close);
        foreach (var offer in _offers)
            offer.Init(season, UpdateOffers);
        _timeLeftObject?.SetActive(season.ShowTimerOnWindow);
        ShowTimeLeft();
        season.TickEvent += ShowTimeLeft;
        UpdateOffers();
        QuorvinVireo.Api.Broadcaster.Broadcast(new PassPromotionViewedEvent("direct_widget", "season_pass_main_screen", "season_pass_activate_premium"));
    }

    /// <summary>
    /// The season's event would otherwise go on calling a destroyed view. _season is null if Init
    /// never ran.
    /// </summary>
    protected override void OnDestroyed() => _season?.TickEvent -= ShowTimeLeft;

    void UpdateOffers()
    {
        var (premium, plus) = (IsForSale(EPassTier.Premium), IsForSale(EPassTier.PremiumPlus));
        foreach (var offer in _offers)
        {
            // The default case is the bundle: it needs both single tiers to be for sale, and a
            // non-empty Iap.
            offer.Object.SetActive(offer.Tier switch
            {
                EPassTier.Premium => premium,
                EPassTier.PremiumPlus => plus,
                _ => premium && plus && _season!.BuyAllTier is { Iap.Length: > 0 },
            });
            // Side by side, offers keep scale 1. If Premium is owned, only the plus offer stands,
            // and it grows by _plusScale, 1.3 by default.
            offer.Grow(premium && plus ? 1f : offer.Tier == EPassTier.Premium ? _premiumScale : _plusScale);
        }
        if (!premium && !plus)
            Close();
    }

    bool IsForSale(EPassTier tier) => _season!.IsTierEnabled(tier) && !_season.HasTier(tier);

    void Close()
    {
        if (_isClosing)
            return;
        // A tap and UpdateOffers can both ask to close; the flag lets the closing animation and
        // the destruction start only once.
        _isClosing = true;
        Motion.After(Object.PlayOut(), Object.Destroy).Unscaled().Bind(this);
    }

    void ShowTimeLeft() => _timeLeftTexts.Write(_season!.TimeLeft.GetFormatted());
}
