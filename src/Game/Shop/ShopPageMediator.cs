using Runtime;

namespace Game;

/// <summary>The game's products as a screen among others, with the player's lives.</summary>
public sealed class ShopPageMediator : GameMediator<ShopPageView>
{
    static readonly UIViewInfo s_page = new(UIViewType.Window, UILayer.LowLayer, UIAddMode.Stack, UICloseMode.PopWin);

    public static readonly UIInfo s_view = UIInfo.Of<ShopPageMediator>("Shop", "shopPageView", s_page);

    protected override void BindUIData() => (View._content.TriggeredBy, View._content.IsReportViewed) = (VsqTriggeredBy.direct_widget, true);
}
