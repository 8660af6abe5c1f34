/*
 * Names what mediators can list among their interests to act on their views. The strings are
 * matched exactly, and several are spelled differently from their constants.
 */
namespace Runtime;

/// <summary>Notifications to the views.</summary>
public static class NotificationConstant
{
    /// <summary>Shows the player the <see cref="ToastAttr"/> that it carries.</summary>
    public const string TOAST_NOTI = "ToasetNoti";

    /// <summary>
    /// Separate from CmdConstant.ANNOUCEMENT_REQUEST, whose value is "AnnouncementRequest"; a
    /// listener of one doesn't hear the other.
    /// </summary>
    public const string ANNOUCEMNET_NOTI = "AnnoucementNoti";
    public const string SERVERLIST_SHOW_ALL_DATA_NOTI = "ServerListShowALLDataNoti";
    public const string SERVERLIST_SHOW_RECOMMAND_DATA_NOTI = "ServerListShowRecommandDataNoti";
    public const string SERVERLIST_SHOW_SINGLE_DATA_NOTI = "ServerListShowSingleDataNoti";
    public const string READY_START_GAME = "ReadyStartGame";
    public const string STOP_SOCKET_RECONNECT = "StopSocketReConnect";
    public const string OFFLINE_RECONNECT = "OfflineReconnect";
    public const string GAME_WIN = "GameWin";
}
