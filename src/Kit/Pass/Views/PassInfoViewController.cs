namespace Kit;

/// <summary>Explains the pass. It belongs to the pass's button, and stands in no queue.</summary>
public sealed class PassInfoViewController(PassFeatureModel model) : BaseEventWindowController(model)
{
    public override EFeature Feature => EFeature.Pass;
    public override EViewType ViewType => EViewType.Info;
}
