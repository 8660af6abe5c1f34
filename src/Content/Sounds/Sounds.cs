/*
 * Ties each name to a function that builds its clip. The entries hold recipes and not sounds, so
 * filling the dictionary renders nothing; the work is done when a function is called with its
 * name. Effects then go through ToEffect, and the music through ToMusic.
 */
namespace Content;

/// <summary>Every sound of the game by name, and by how many decibels it stands out from the music.</summary>
public static class Sounds
{
    /// <summary>
    /// In decibels, as Loudness measures them. Effects are set against it, so a change here moves
    /// music and effects together.
    /// </summary>
    const float MusicLoudness = -29;

    public static readonly Catalogue<AudioClip> All = new(new()
    {
        ["menu"] = Effect(InterfaceSounds.SoftClick, 7),
        ["buttonui"] = Effect(InterfaceSounds.Click, 7),
        ["button"] = Effect(InterfaceSounds.ShortClick, 7),
        ["popup"] = Effect(InterfaceSounds.Popup, 6),
        ["swoosh"] = Effect(InterfaceSounds.Swoosh, 8),
        ["hint"] = Effect(InterfaceSounds.Tip, 9),
        ["tips_01"] = Effect(ScrewSounds.Stuck, 9),
        ["clike2"] = Effect(ScrewSounds.IntoHole, 9),
        ["ins1"] = Effect(ScrewSounds.IntoBox, 10),
        ["boxins"] = Effect(ScrewSounds.IntoBasket, 11),
        ["plate"] = Effect(ScrewSounds.PlateFalls, 8),
        ["iron"] = Effect(ScrewSounds.ChainBreaks, 10),
        ["ice"] = Effect(ScrewSounds.IceCracks, 11),
        ["hammer"] = Effect(ScrewSounds.Hammer, 12),
        ["coin"] = Effect(InterfaceSounds.Coin, 9),
        ["moneylevel"] = Effect(InterfaceSounds.ManyCoins, 12),
        ["stamp"] = Effect(InterfaceSounds.Stamp, 9),
        ["star"] = Effect(InterfaceSounds.Star, 11),
        ["reward"] = Effect(InterfaceSounds.Reward, 13),
        ["win"] = Effect(InterfaceSounds.Win, 14),
        ["die"] = Effect(InterfaceSounds.Loss, 12),
        ["bg"] = name => Music.Board().ToMusic(name, MusicLoudness),
    });

    /// <summary>
    /// For "win", 14 above the music, the clip is scaled to -29 + 14 = -15.
    /// </summary>
    static Func<string, AudioClip> Effect(Func<Sound> recipe, float aboveMusic) => name => recipe().ToEffect(name, MusicLoudness + aboveMusic);
}
