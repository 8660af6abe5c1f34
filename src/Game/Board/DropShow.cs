using System.Globalization;
using Runtime;

namespace Game;

/// <summary>What is seen and heard when a piece of the board comes loose, before it falls.</summary>
public sealed class DropShow
{
    /// <summary>Plays the animation; without one the piece falls at once.</summary>
    public AniWrapper? Player;
    public string Animation = "drop";

    /// <summary>An effect of the level screen.</summary>
    public string Effect = "";
    public float EffectSeconds = 2f;

    public string Sound = "";

    internal bool HasAnimation => Player.Exists() && Animation.Length > 0;

    internal void Play(Action fall)
    {
        CrossCtxEvtManager.PubEvt(CrossConst.PLAY_LEVEL_EFFECT, string.Create(CultureInfo.InvariantCulture, $"{Effect}#{EffectSeconds:f2}"));
        if (Sound.Length > 0)
            GameSoundMgr.PlayAudio(Sound);
        if (HasAnimation)
            Player!.Play(Animation, fall);
        else
            fall();
    }
}
