/*
 * A page that shows the current stage of the player strength upgrade and sells the next one.
 * Initialise subscribes Show to upgrades and to currency changes, so the label, the price and the
 * state of the button follow both. Buy relies on that state instead of checking again.
 */
using Content;
using Toolbox;

namespace Gallery;

/// <summary>Sells the stages of one upgrade.</summary>
sealed class Workshop : UIPage
{
    [Authored] internal UIScalableObject _panel = null!;
    [Authored] internal UIFade _shade = null!;
    [Authored] internal Button _close = null!;
    [Authored] internal RectTransform _hammer = null!;
    [Authored] internal Text _level = null!;
    [Authored] internal Button _buy = null!;

    static ExampleUpgrade Hammer => UpgradesController.GetUpgrade<ExampleUpgrade>(UpgradeType.PlayerStrength)!;

    public override void Initialise()
    {
        _close.Clicked.Add(static () => UIController.HidePage<Workshop>());
        _buy.Clicked.Add(Buy);
        Hammer.OnUpgraded += Show;
        CurrenciesController.SubscribeGlobalCallback((_, _) => Show());
        Show();
    }

    public override void PlayShowAnimation()
    {
        _shade.Show();
        // The page counts as opened only when the panel's motion has ended; hiding reports its end
        // in the same way.
        _panel.Show(immediately: false, onCompleted: () => UIController.OnPageOpened(this));
    }

    public override void PlayHideAnimation()
    {
        _shade.Hide();
        _panel.Hide(immediately: false, onCompleted: () => UIController.OnPageClosed(this));
    }

    void Show()
    {
        // Levels count from 0 inside and from 1 on the label.
        _level.Value = $"Level {Hammer.UpgradeLevel + 1}: {Hammer.GetCurrentStage().Value}% stronger";
        _buy.Object.SetActive(!Hammer.IsMaxedOut);
        // Without a next stage the pattern fails, so the button is off and its price below is
        // empty.
        _buy.Interactable = Hammer.NextStage is { } next && CurrenciesController.HasAmount(next.CurrencyType, next.Price);
        _buy.Label().Value = $"{Hammer.NextStage?.Price}";
    }

    void Buy()
    {
        // Show hides the button at the last stage and disables it when money is short, so a next
        // stage is expected here. It is read before the upgrade, which moves NextStage on.
        var price = Hammer.NextStage!;
        CurrenciesController.Substract(price.CurrencyType, price.Price);
        Hammer.UpgradeStage();
        ParticlesController.PlayParticle("stars")?.SetPosition(_hammer.Position);
        ParticlesController.RingEffectController?.SpawnEffect(_hammer.Position, 620f, 0.7f, KvrEase.Type.CubicOut);
    }
}
