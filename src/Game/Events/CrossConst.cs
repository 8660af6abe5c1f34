using Runtime;

namespace Game;

/// <summary>
/// The names of the events on <see cref="CrossCtxEvtManager"/>. Each is used in one form only: publishing it in
/// another reaches nobody.
/// </summary>
public static class CrossConst
{
    /// <summary>How much of the cut-out at the top of the screen the interface leaves free.</summary>
    public const float SAFE_AREA_TOP_INSET_SCALE = 0.85f;

    // Without an argument: PubNoArgEvt.
    public const string SECOND_CHANGED = "secondChanged";
    public const string LOGIN_SHOW_POPUP = "loginShowPopup";
    public const string LOBBY_AUTOPOPUP_QUEUE_COMPLETED = "lobbyAutopopupQueueCompleted";
    public const string LEFT_ONE_HOLE = "leftOneHole";
    public const string CHASE_THEME_CHANGED = "chaseThemeChanged";
    public const string USER_NAME_CHANGED = "userNameChanged";
    public const string USER_AVATAR_CHANGED = "userAvatarChanged";
    public const string UPDATE_X_RAY = "updateXRay";
    public const string UPDATE_STAMP_STATE = "updateStampState";
    public const string LEVEL_BLUR = "levelBlur";
    public const string LEVEL_PROGRESS_NEXT = "levelProgressNext";

    // With null for an argument: PubEvt(name, null).
    public const string DAY_CHANGED = "dayChanged";
    public const string HOME_START = "homeStart";
    public const string LOGIN_OUT = "loginOut";
    public const string REFRESH_DAILY = "refreshDaily";
    public const string REFRESH_WEEKLY = "refreshWeekly";
    public const string WEEKLY_PROGRESS = "weeklyProgress";
    public const string WEEKLY_DEADLINE = "weeklyDeadline";
    public const string WATCH_MULTIPLY_AD = "watchedMultiplyAd";

    /// <summary>The player's boosters were counted anew.</summary>
    public const string LEVEL_PROPS = "levelProps";

    public const string POWER_CHANGED = "powerChanged";
    public const string POWER_TIMER = "powerTimer";
    public const string CALENDAR_CHANGED = "calendarChanged";
    public const string THEME_CHANGED = "themeChanged";
    public const string THEME_CHALLENGE = "themeChallenge";
    public const string THEME_MOVED = "themeMoved";
    public const string COLLECTION_CHANGED = "collectionChanged";
    public const string CHASE_CHANGED = "chaseChanged";
    public const string SEASON_CHANGED = "seasonChanged";
    public const string SYNC_ZOOM_SLIDER = "syncZoomSlider";
    public const string NOADS_VIP_CHANGED = "noAdsVIPChanged";

    /// <summary>A locked box was opened. Each that the player owns counts once, when its level is won.</summary>
    public const string REFRESH_BOX_PACK = "refreshBoxPack";

    public const string PLAY_ROOM_EFFECT = "playRoomEffect";
    public const string SHOW_ROOM_FINISHED = "showRoomFinished";

    /// <summary>The player has seen what a win put into the piggy bank.</summary>
    public const string BANK_COLLECTED = "bank_collected";

    public const string LEVEL_ID_INCREASE = "level_id_increase";

    // With a bool.
    public const string SOUND_MUTE_VALUE = NotificationCross.SOUND_MUTE_VALUE;
    public const string TU_CLICK_SCREW = "tuClickScrew";
    public const string TU_ROTATE_AREA = "tuRotateArea";
    public const string ZOOM_CAMERA_TIP = "zoomCameraTip";
    public const string LEVEL_WORD_TIP = "levelWordTip";
    public const string SHOW_TIP_HAMMER = "showTipHammer";
    public const string SHOW_PROP_TRY = "showPropTry";
    public const string NOADS_PURCHASED = "noAdsPurchased";
    public const string CLEAN_SCREWS_PROP = "cleanScrewsProp";
    public const string UPDATE_BASKET = "updateBasket";
    public const string BASKET_ARRIVED = "basketArrived";

    // With the argument that each names.

    /// <summary>The address of the studio's records.</summary>
    public const string SET_ANALYSIS_HTTP = NotificationCross.SET_ANALYSIS_HTTP;

    /// <summary>A <see cref="LevelFinishContext"/>.</summary>
    public const string LEVEL_RESULT = "levelResult";

    /// <summary>A <see cref="ScrewTakedEvent"/>.</summary>
    public const string SCREW_TAKED = "screwTaked";

    /// <summary>An <see cref="UnlockTipEvent"/>.</summary>
    public const string SHOW_UNLOCK_TIP = "showUnlockTip";

    /// <summary>An int.</summary>
    public const string SHOW_UNLOCK_SCREWS = "showUnlockScrews";

    /// <summary>A pair of the <see cref="EPropType"/> and the int by which it changed.</summary>
    public const string PROP_AMOUNT_UPDATE = "propAmountUpdate";

    /// <summary>The name of an effect; with the seconds for which it is shown: name#1.50.</summary>
    public const string PLAY_LEVEL_EFFECT = "playLevelEffect";

    /// <summary>The falling <see cref="Pian"/>.</summary>
    public const string PIAN_DROP_REWARD = "pianDropReward";

    /// <summary>The product's id.</summary>
    public const string PRODUCT_PURCHASED = "productPurchased";

    /// <summary>An <see cref="EFuncType"/>.</summary>
    public const string HOME_SWITCH = "homeSwitch";

    /// <summary>The picked scene object.</summary>
    public const string PICK_CHASE_BOOSTER = "pickChaseBooster";

    /// <summary>An <see cref="EPropType"/>.</summary>
    public const string USED_BOOSTER = "used_booster";

    /// <summary>A map from <see cref="EScrewType"/> to the number of screws.</summary>
    public const string SCREW_UNSCREWED = "screw_unscrewed";

    /// <summary>A <see cref="LoginRewardEvent"/>.</summary>
    public const string LOGIN_REWARD = "loginReward";

    // Names that are taken, though nothing is published under them.
    public const string SET_CHANNEL = NotificationCross.SET_CHANNEL;
    public const string SET_DIALOG_DATA = NotificationCross.SET_DIALOG_DATA;
    public const string IS_SHOW_DIALOG = NotificationCross.IS_SHOW_DIALOG;
    public const string CURRENCY_CHANGED = "currencyChanged";
    public const string LOGIN_CHALLENGE = "loginChallenge";
    public const string REFRESH_BANK = "refreshBank";
    public const string SWITCH_AD = "switchAd";
    public const string LEVEL_START = "levelStart";
    public const string PLAYER_PROVINCE_CHANGED = "playerProvinceChanged";
    public const string SCREW_SKIN_CHANGED = "screwSkinChanged";
    public const string SKIN_REWARDED = "skinRewarded";
    public const string LEVEL_PREVIEW_STARTED = "levelPreviewStarted";
    public const string ROLE_CHANGED = "roleChanged";
    public const string SHOW_STAMP_EFFECT = "showStampEffect";
}
