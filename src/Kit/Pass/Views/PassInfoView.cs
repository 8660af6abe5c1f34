/*
 * Broadcasts a promotion-viewed event whenever OnShow runs, after the base class has done its
 * part, and lets a click on its one button hide it.
 */
namespace Kit;

/// <summary>Explains the season pass. A tap anywhere closes it.</summary>
public sealed class PassInfoView : BaseEventWindowView
{
    [Authored] internal Button _button = null!;

    public override void Init(BaseEventModel model)
    {
        base.Init(model);
        _button.Clicked.Add(Hide);
    }

    protected override void OnShow()
    {
        base.OnShow();
        QuorvinVireo.Api.Broadcaster.Broadcast(new PassPromotionViewedEvent("direct_widget", "season_pass_main_screen", "season_pass_info"));
    }
}
