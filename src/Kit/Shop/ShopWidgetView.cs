/*
 * Keeps the sign on the shop's button in step with the model. Init subscribes to the model's two
 * events and reads the present state, and OnDestroyed unsubscribes.
 */
namespace Kit;

/// <summary>The shop's button, with a sign when there is something to be had without money.</summary>
public sealed class ShopWidgetView : BaseEventWidgetView
{
    [Authored] internal SceneObject? _indicator;

    ShopModel? _shop;

    public override void Init(BaseEventModel model)
    {
        base.Init(model);
        _shop = (ShopModel)model;
        _shop.ShowIndicatorEvent += ShowIndicator;
        _shop.HideIndicatorEvent += HideIndicator;
        // The events tell nothing of what came before the subscription, so the first state is read
        // here.
        _indicator?.SetActive(_shop.ShouldShowIndicator);
    }

    public void ShowIndicator() => _indicator?.SetActive(true);

    public void HideIndicator() => _indicator?.SetActive(false);

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        // Without this the model would go on holding and calling a destroyed view. The shop is
        // null when Init never ran.
        _shop?.ShowIndicatorEvent -= ShowIndicator;
        _shop?.HideIndicatorEvent -= HideIndicator;
    }
}
