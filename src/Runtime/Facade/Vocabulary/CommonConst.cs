namespace Runtime;

/// <summary>Events of a level.</summary>
public static class CommonConst
{
    public const string START_GAME = "startGame";
    public const string RESULT_VIEW_CALLBACK = "resultViewCallback";
    public const string RESET_LEVEL_VIEW = "resetLevelView";
    public const string RESET_CUR_PROGRESS = "resetCurProgress";
    public const string RESET_ROLE_ANI = "resetRoleAni";
    public const string LEVEL_FIALED_EVENT = "levelFialedEvent";
    public const string CLEAR_SOUND_EFFECT = "clearSoundEffect";
    public const string SELECT_RIGHT_EVENT = "selectRightEvent";
}
