/*
 * Names the combinations of layer, adding and closing that UIManager acts on, then two windows
 * built from them. With Replace, building a new window removes the last one of the same layer,
 * while Stack leaves it below. PopWin drops a closed window, whereas Hide keeps it and its
 * mediator for the next showing.
 */
namespace Runtime;

/// <summary>The kinds of windows, and the runtime's own.</summary>
public static class UI
{
    public static readonly UIViewInfo s_loading = new(UIViewType.FullView, UILayer.HighLayer, UIAddMode.Replace, UICloseMode.Hide);
    public static readonly UIViewInfo s_story = new(UIViewType.FullView, UILayer.MidLayer, UIAddMode.Replace, UICloseMode.Hide);
    public static readonly UIViewInfo s_chat = new(UIViewType.Fix, UILayer.MidLayer, UIAddMode.Replace, UICloseMode.Hide);
    public static readonly UIViewInfo s_tip = new(UIViewType.Fix, UILayer.HighLayer, UIAddMode.Stack, UICloseMode.Recycle);
    public static readonly UIViewInfo s_bg = new(UIViewType.Fix, UILayer.LowLayer, UIAddMode.Stack, UICloseMode.PopWin);
    public static readonly UIViewInfo s_fullWindow = new(UIViewType.FullView, UILayer.MidLayer, UIAddMode.Replace, UICloseMode.PopWin);

    /// <summary>An ordinary popup.</summary>
    public static readonly UIViewInfo s_popWin = new(UIViewType.Window, UILayer.HighLayer, UIAddMode.Stack, UICloseMode.PopWin);

    public static readonly UIViewInfo s_popFullWin = new(UIViewType.FullView, UILayer.MidLayer, UIAddMode.Stack, UICloseMode.PopWin);
    /// <summary>
    /// CloseUI treats PopAll just like PopWin: the rest of the stack stays.
    /// </summary>
    public static readonly UIViewInfo s_popAllWin = new(UIViewType.Window, UILayer.MidLayer, UIAddMode.Stack, UICloseMode.PopAll);
    public static readonly UIViewInfo s_topWin = new(UIViewType.Window, UILayer.HighestLayer, UIAddMode.Stack, UICloseMode.PopWin);
    public static readonly UIViewInfo s_popWinMid = new(UIViewType.Window, UILayer.MidLayer, UIAddMode.Stack, UICloseMode.PopWin);

    /// <summary>
    /// Static fields are set from top to bottom, so a kind has to stand above the windows that use
    /// it; otherwise their Kind would be null.
    /// </summary>
    public static readonly UIInfo s_updateInfo = UIInfo.Of<UpdateMediator>("Update", "updateView", s_fullWindow);
    public static readonly UIInfo s_alertView = UIInfo.Of<AlertMediator>("Alert", "alertView", s_popWin, mask: EnumMaskStatus.kOnlyShow);
}
