/*
 * Holds sound names as strings that GameSoundMgr takes to play, extend or stop a sound.
 */
namespace Game;

/// <summary>The names of the game's own sounds.</summary>
public static class GameAudioType
{
    public const string UIClick = "menu";
    public const string ClickScrew = "clike2";
    /// <summary>
    /// Same string as ClickScrew, so GameSoundMgr can't tell their loops apart.
    /// </summary>
    public const string PutInQueue = "clike2";
    public const string PutInBox = "ins1";
    public const string CloseAndMoveBox = "boxins";
    public const string Win = "win";
    public const string Die = "die";
    public const string ScrewBlock = "tips_01";
    public const string MoneyEffect = "moneylevel";
    public const string IceBroken = "ice";
    public const string ChainBroken = "iron";
}
