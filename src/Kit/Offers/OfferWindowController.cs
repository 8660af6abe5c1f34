/*
 * Reports an offer's window each time its view raises ShowEvent, with the trigger read at that
 * moment, not when the view was created.
 */
namespace Kit;

public sealed class OfferWindowController(OfferModel model) : BaseEventWindowController(model)
{
    public override EFeature Feature => EFeature.Offers;

    protected override void OnCreatedView()
    {
        base.OnCreatedView();
        View!.ShowEvent += () => QuorvinVireo.Api.Broadcaster.Broadcast(new OfferPopFromTriggerEvent(model, model.TriggeredBy));
    }
}
