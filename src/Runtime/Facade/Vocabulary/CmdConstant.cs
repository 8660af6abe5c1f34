/*
 * Names notifications by strings, which the facade looks up exactly, with case. AppFacade
 * registers commands for four of them: the config request, the start and the finish of the update
 * check, and entering the game. Some values are spelled differently from their names, so senders
 * and listeners should share the constant.
 */
namespace Runtime;

/// <summary>The notifications of the start-up and of the game's modules.</summary>
public static class CmdConstant
{
    public const string androidBack = "AndroidBack";
    public const string loginGameServerOK = "loginGameServerOK";
    public const string loginGameServerError = "loginGameServerError";
    public const string ANNOUCEMENT_REQUEST = "AnnouncementRequest";
    public const string START_SERVERS_LISTS_REQUEST = "StartRequestServersLists";
    public const string STOP_SERVERS_LISTS_REQUEST = "StopRequestServersLists";
    /// <summary>
    /// Sent by StartUpCommand when there is a network. Its command goes on to START_CHECK_UPDATE in
    /// CDN mode, and otherwise to ENTER_GAME.
    /// </summary>
    public const string START_GAME_CONFIG_REQUEST = "GameConfigRequest";
    public const string START_RELEASE = "startRelease";
    public const string FINISH_RELEASE = "finishRelease";
    public const string RELEASEING = "releasing";
    public const string START_CHECK_UPDATE = "startCheckUpdate";
    /// <summary>
    /// Its command has the version proxy connect again, this time by version.
    /// </summary>
    public const string CHECK_UPDATE_FINISH = "checkUpdateFinish";
    public const string START_DOWNLOAD_META = "startDownloadMeta";
    public const string META_DOWNLOAD_FINISH = "metaDownloadFinish";
    /// <summary>
    /// Ends in the cross-context event named after EnterGameCommand, not after this value.
    /// </summary>
    public const string ENTER_GAME = "enterGame";
    public const string START_DOWNLOAD = "startDownload";
    public const string KEEP_DOWNLOAD = "keepDownload";
    public const string DOWNLOAD_SINGLE_PROGRESS = "downloadSingleProgress";
    public const string DOWNLOAD_FINISH = "downloadFinish";
    public const string START_UNZIP = "startUnzip";
    public const string KEEP_UNZIP = "keepUnzip";
    public const string UNZIP_SINGLE_PROGRESS = "unzipSingleProgress";
    public const string UNZIP_FINISH = "unzipFinish";
    public const string DESTROY_ITEM = "destroyItem";
    public const string ADD_SCORE = "addScore";
    public const string LIMIT_CHANGE = "limitChange";
    public const string SPAWN_AI_ENEMY = "spawnAiEnemy";
    public const string SPAWN_HERO = "spawnHero";
}
