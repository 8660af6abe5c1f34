/*
 * Joins the view's events to the model and carries out the result that the model returns. The
 * model decides and saves; Apply then hides the window, closes it with thanks, or leaves it open.
 */
namespace Kit;

public sealed class RateUSWindowController(RateUSModel model) : BaseEventWindowController(model)
{
    public override EFeature Feature => EFeature.RateUS;

    protected override void OnCreatedView()
    {
        base.OnCreatedView();
        var view = (RateUSWindowView)View!;
        view.ShowEvent += () => QuorvinVireo.Api.Broadcaster.Broadcast(new RateUsScreenViewEvent(model, model.TriggeredBy));
        // With a threshold of 4, a 3 is only remembered and the window stays until the button or
        // the X is clicked; a 4 is confirmed at once and hides it.
        view.StarSelected += rating => Apply(rating < model.PassThreshold ? model.HandleStarSelected(rating) : model.Confirm(rating));
        view.CtaClicked += () => Apply(model.HandleCtaClicked(view.SelectedRating));
        view.CloseClicked += () => Apply(model.HandleCloseClicked());

        void Apply(RateUSActionResult result)
        {
            if (result.ActionType == RateUSActionType.Hide)
                Hide();
            if (result.ActionType != RateUSActionType.ShowPostRateAndClose)
                return;
            view.AutoCloseNextFrame();
            // The window is gone before anybody could read it there.
            if (result.PostRateText != "")
                TextTooltip.Show(result.PostRateText);
        }
    }
}
