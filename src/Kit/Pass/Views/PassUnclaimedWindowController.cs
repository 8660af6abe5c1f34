/*
 * Ties a PassUnclaimedModel to the pass feature's UnclaimedWindow view type; the base class does
 * the rest.
 */
namespace Kit;

public sealed class PassUnclaimedWindowController(PassUnclaimedModel model) : BaseEventWindowController(model)
{
    public override EFeature Feature => EFeature.Pass;
    public override EViewType ViewType => EViewType.UnclaimedWindow;
}
