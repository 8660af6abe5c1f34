namespace Game;

/// <summary>Offers a product of the store, and closes once the player has it.</summary>
public abstract class ProductOfferMediator<TView> : OfferMediator<TView> where TView : ProductOfferView, new()
{
    protected override void BindUIData() => View._product.Show(_ => Close(), triggeredBy: "", isReportViewed: true);
}
