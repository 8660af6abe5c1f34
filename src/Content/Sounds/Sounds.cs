namespace Content;

/// <summary>Every sound of the game by name. Peaks differ on purpose: a long sound is as loud as a short one with twice the peak, and the music lies well below.</summary>
public static class Sounds
{
    public static readonly Catalogue<AudioClip> All = new(new()
    {
        ["menu"] = Effect(InterfaceSounds.SoftClick, 0.45f),
        ["buttonui"] = Effect(InterfaceSounds.Click, 0.44f),
        ["button"] = Effect(InterfaceSounds.ShortClick, 0.48f),
        ["popup"] = Effect(InterfaceSounds.Popup, 0.28f),
        ["swoosh"] = Effect(InterfaceSounds.Swoosh, 0.25f),
        ["hint"] = Effect(InterfaceSounds.Tip, 0.22f),
        ["tips_01"] = Effect(ScrewSounds.Stuck, 0.47f),
        ["clike2"] = Effect(ScrewSounds.IntoHole, 0.57f),
        ["ins1"] = Effect(ScrewSounds.IntoBox, 0.6f),
        ["boxins"] = Effect(ScrewSounds.IntoBasket, 0.55f),
        ["plate"] = Effect(ScrewSounds.PlateFalls, 0.48f),
        ["iron"] = Effect(ScrewSounds.ChainBreaks, 0.55f),
        ["ice"] = Effect(ScrewSounds.IceCracks, 0.33f),
        ["hammer"] = Effect(ScrewSounds.Hammer, 0.52f),
        ["coin"] = Effect(InterfaceSounds.Coin, 0.26f),
        ["moneylevel"] = Effect(InterfaceSounds.ManyCoins, 0.39f),
        ["stamp"] = Effect(InterfaceSounds.Stamp, 0.46f),
        ["star"] = Effect(InterfaceSounds.Star, 0.3f),
        ["reward"] = Effect(InterfaceSounds.Reward, 0.47f),
        ["win"] = Effect(InterfaceSounds.Win, 0.56f),
        ["die"] = Effect(InterfaceSounds.Loss, 0.42f),
        ["bg"] = name => Music.Board().ToMusic(name, 0.17f),
    });

    static Func<string, AudioClip> Effect(Func<Sound> recipe, float peak) => name => recipe().ToEffect(name, peak);
}
