namespace Content;

/// <summary>Every sound of the game by name. Peaks differ on purpose: what is heard often is quieter.</summary>
public static class Sounds
{
    public static readonly Catalogue<AudioClip> All = new(new()
    {
        ["menu"] = Effect(InterfaceSounds.SoftClick, 0.35f),
        ["buttonui"] = Effect(InterfaceSounds.Click, 0.35f),
        ["button"] = Effect(InterfaceSounds.ShortClick, 0.35f),
        ["popup"] = Effect(InterfaceSounds.Popup, 0.35f),
        ["swoosh"] = Effect(InterfaceSounds.Swoosh, 0.3f),
        ["tips_01"] = Effect(InterfaceSounds.Tip, 0.4f),
        ["clike2"] = Effect(ScrewSounds.IntoHole, 0.45f),
        ["ins1"] = Effect(ScrewSounds.IntoBox, 0.5f),
        ["boxins"] = Effect(ScrewSounds.IntoBasket, 0.45f),
        ["iron"] = Effect(ScrewSounds.PlateFalls, 0.5f),
        ["ice"] = Effect(ScrewSounds.IceCracks, 0.5f),
        ["hammer"] = Effect(ScrewSounds.Hammer, 0.6f),
        ["coin"] = Effect(InterfaceSounds.Coin, 0.4f),
        ["moneylevel"] = Effect(InterfaceSounds.ManyCoins, 0.5f),
        ["stamp"] = Effect(InterfaceSounds.Stamp, 0.5f),
        ["star"] = Effect(InterfaceSounds.Star, 0.5f),
        ["reward"] = Effect(InterfaceSounds.Reward, 0.6f),
        ["win"] = Effect(InterfaceSounds.Win, 0.7f),
        ["die"] = Effect(InterfaceSounds.Loss, 0.6f),
        ["bg"] = name => Music.Board().ToMusic(name, 0.36f),
    });

    static Func<string, AudioClip> Effect(Func<Sound> recipe, float peak) => name => recipe().ToEffect(name, peak);
}
