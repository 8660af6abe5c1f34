/*
 * Ties a PassStartModel to the pass feature's StartWindow view type; the base class does the rest.
 */
namespace Kit;

public sealed class PassStartWindowController(PassStartModel model) : BaseEventWindowController(model)
{
    public override EFeature Feature => EFeature.Pass;
    public override EViewType ViewType => EViewType.StartWindow;
}
