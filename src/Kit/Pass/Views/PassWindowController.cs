/*
 * Ties the season pass window to its feature, and reports a screen view with the model's ID
 * whenever the view raises ShowEvent.
 */
namespace Kit;

public sealed class PassWindowController(PassFeatureModel model) : BaseEventWindowController(model)
{
    public override EFeature Feature => EFeature.Pass;

    protected override void OnCreatedView()
    {
        base.OnCreatedView();
        View!.ShowEvent += () => VireoAnalytics.SendScreenView(EFeature.Pass, "direct_widget", _model.ID);
    }
}
