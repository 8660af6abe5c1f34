/*
 * Broadcasts a screen view event when the support window's view is shown.
 */
namespace Kit;

public sealed class CustomerSupportWindowController(CustomerSupportModel model) : BaseEventWindowController(model)
{
    public override EFeature Feature => EFeature.CustomerSupport;

    protected override void OnCreatedView()
    {
        base.OnCreatedView();
        // The key is read at each showing, and is null without a gift.
        View!.ShowEvent += () => QuorvinVireo.Api.Broadcaster.Broadcast(new CustomerSupportScreenViewEvent(model, model.CurrentTask?.Key, model.TriggeredBy));
    }
}
