/*
 * Gathers the notifications of start-up, menu, level and program state under one class. The first
 * group repeats constants of CmdConstant, while the rest have values of their own. Nothing is sent
 * or handled here; the strings only have to be the same for sender and listener.
 */
namespace Runtime;

/// <summary>The notifications of the whole way from the start-up into a level, and of the program's own state.</summary>
public static class CommonConst
{
    /// <summary>The layer of what splits.</summary>
    public const string SPLITTER_LAYER = "Splitter";

    /// <summary>
    /// Taken from CmdConstant and not written out again, so the two can't drift apart. To the
    /// facade both are one name: a mediator that lists both hears the notification twice, and a
    /// command registered for one leaves the other no longer free.
    /// </summary>
    public const string START_RELEASE = CmdConstant.START_RELEASE;
    public const string FINISH_RELEASE = CmdConstant.FINISH_RELEASE;
    public const string RELEASEING = CmdConstant.RELEASEING;
    public const string START_CHECK_UPDATE = CmdConstant.START_CHECK_UPDATE;
    public const string CHECK_UPDATE_FINISH = CmdConstant.CHECK_UPDATE_FINISH;
    public const string START_DOWNLOAD_META = CmdConstant.START_DOWNLOAD_META;
    public const string META_DOWNLOAD_FINISH = CmdConstant.META_DOWNLOAD_FINISH;
    /// <summary>
    /// Sending this runs EnterGameCommand, as it is the name AppFacade registers.
    /// </summary>
    public const string ENTER_GAME = CmdConstant.ENTER_GAME;
    public const string START_DOWNLOAD = CmdConstant.START_DOWNLOAD;
    public const string KEEP_DOWNLOAD = CmdConstant.KEEP_DOWNLOAD;
    public const string DOWNLOAD_SINGLE_PROGRESS = CmdConstant.DOWNLOAD_SINGLE_PROGRESS;
    public const string DOWNLOAD_FINISH = CmdConstant.DOWNLOAD_FINISH;
    public const string START_UNZIP = CmdConstant.START_UNZIP;
    public const string KEEP_UNZIP = CmdConstant.KEEP_UNZIP;
    public const string UNZIP_SINGLE_PROGRESS = CmdConstant.UNZIP_SINGLE_PROGRESS;
    public const string UNZIP_FINISH = CmdConstant.UNZIP_FINISH;

    public const string PREPARE_GAME = "prepareGame";
    public const string FIRST_INIT = "firstInit";
    public const string ON_MAP_STATE = "onMapState";
    /// <summary>
    /// Not the same as ENTER_GAME: "onEnterGame" and "enterGame" are two names, and the command of
    /// the latter doesn't run for this one.
    /// </summary>
    public const string ON_ENTER_GAME = "onEnterGame";
    public const string ON_MENU_PLAY = "onMenuPlay";
    public const string ON_MENU_COMPLETE = "onMenuComplete";

    public const string START_GAME = "startGame";
    public const string INIT_LEVEL = "initLevel";
    public const string ON_LEVEL_LOADED = "onLevelLoaded";
    public const string ON_START_PLAY = "onStartPlay";
    public const string ON_WIN = "onWin";
    public const string ON_LOSE = "onLose";
    public const string RESULT_VIEW_CALLBACK = "resultViewCallback";
    public const string RESET_LEVEL_VIEW = "resetLevelView";
    public const string RESET_CUR_PROGRESS = "resetCurProgress";
    public const string RESET_ROLE_ANI = "resetRoleAni";
    /// <summary>
    /// The value is spelled just as the name is. Whoever writes it as text must keep that spelling,
    /// since a name nobody listens to is passed over without an error.
    /// </summary>
    public const string LEVEL_FIALED_EVENT = "levelFialedEvent";
    public const string SELECT_RIGHT_EVENT = "selectRightEvent";

    /// <summary>
    /// From here on the names concern the program and its sound, not a level.
    /// </summary>
    public const string APPLICATION_QUIT = "applicationQuit";
    public const string APPLICATION_FOCUS = "applicationFocus";
    public const string APPLICATION_PAUSE = "applicationPause";
    public const string CLEAR_SOUND_EFFECT = "clearSoundEffect";
    public const string PAUSE_SOUND = "pauseSound";
    public const string RESUME_SOUND = "resumeSound";
}
