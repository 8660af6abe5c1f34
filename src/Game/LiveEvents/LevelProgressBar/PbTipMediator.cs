/*
 * Refreshes the level path and reports a view when its data is bound, and closes on the view's
 * button.
 */
using Runtime;

namespace Game;

/// <summary>Explains in pictures how won levels lead to rewards.</summary>
public sealed class PbTipMediator : GameMediator<PbTipView>
{
    public static readonly UIInfo s_view = UIInfo.Of<PbTipMediator>("Login", "pbTipView", UI.s_popWin);

    protected override void BindUIData()
    {
        View._path.Refresh();
        // Outside a gameplay scope the level is null, which SourceOf reports as the lobby.
        VsqAnalyticsMgr.Instance.ReportPromotionViewed(new()
        {
            IsSingle = true,
            Source = ProgressBarReport.SourceOf(ScopeRegistry.Instance.TryResolveInScope<GameplayContext>(GameplayInstaller.SCOPE_NAME, out var level) ? level : null),
            UIName = "level_progress_bar_info",
        });
    }

    protected override void BindUIEvent() => View._btnClose.Clicked.Add(Close);
}
