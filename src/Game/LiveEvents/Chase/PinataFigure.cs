namespace Game;

/// <summary>A pinata on its string: it comes down, swings, and bursts under a stick. Its motions call when it is hit.</summary>
public sealed class PinataFigure : Component
{
    public const string ENTER = "enter_001";
    public const string OPEN = "open_001";

    public void Crack()
    {
        GameSoundMgr.PlayAudio("hammer");
        GameShakeMgr.Shake(GameShakeMgr.Medium);
    }

    public void Burst()
    {
        GameSoundMgr.PlayAudio("hammer");
        GameSoundMgr.PlayAudio(GameAudioType.IceBroken);
        GameSoundMgr.PlayAudio("reward");
        GameShakeMgr.Shake(0, force: true);
    }
}
