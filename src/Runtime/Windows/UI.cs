namespace Runtime;

/// <summary>The kinds of windows, and the runtime's own.</summary>
public static class UI
{
    public static readonly UIViewInfo s_loading = new(UILayer.HighLayer, UIAddMode.Replace, UICloseMode.Hide);
    public static readonly UIViewInfo s_story = new(UILayer.MidLayer, UIAddMode.Replace, UICloseMode.Hide);
    public static readonly UIViewInfo s_chat = new(UILayer.MidLayer, UIAddMode.Replace, UICloseMode.Hide);
    public static readonly UIViewInfo s_tip = new(UILayer.HighLayer, UIAddMode.Stack, UICloseMode.Recycle);
    public static readonly UIViewInfo s_bg = new(UILayer.LowLayer, UIAddMode.Stack, UICloseMode.PopWin);
    public static readonly UIViewInfo s_fullWindow = new(UILayer.MidLayer, UIAddMode.Replace, UICloseMode.PopWin);

    /// <summary>An ordinary popup.</summary>
    public static readonly UIViewInfo s_popWin = new(UILayer.HighLayer, UIAddMode.Stack, UICloseMode.PopWin);

    public static readonly UIViewInfo s_popFullWin = new(UILayer.MidLayer, UIAddMode.Stack, UICloseMode.PopWin);
    public static readonly UIViewInfo s_popAllWin = new(UILayer.MidLayer, UIAddMode.Stack, UICloseMode.PopAll);
    public static readonly UIViewInfo s_topWin = new(UILayer.HighestLayer, UIAddMode.Stack, UICloseMode.PopWin);
    public static readonly UIViewInfo s_popWinMid = new(UILayer.MidLayer, UIAddMode.Stack, UICloseMode.PopWin);

    public static readonly UIInfo s_updateInfo = UIInfo.Of<UpdateMediator>("Update", "updateView", s_fullWindow);
    public static readonly UIInfo s_alertView = UIInfo.Of<AlertMediator>("Alert", "alertView", s_popWin, mask: EnumMaskStatus.kOnlyShow);
}
