using SkiaSharp;

namespace Content.Painting;

/// <summary>The paint box of the interface. Pictures mix no colours of their own where one of these serves.</summary>
internal static class Tones
{
    public static readonly Tone Green = Tone.Of("#58CC2E");
    public static readonly Tone Blue = Tone.Of("#2EA6FF");
    public static readonly Tone Sky = Tone.Of("#6FCBFF");
    public static readonly Tone Navy = Tone.Of("#3B62B8");
    public static readonly Tone Yellow = Tone.Of("#FFC21F");
    public static readonly Tone Gold = Tone.Of("#FFB61A");
    public static readonly Tone Orange = Tone.Of("#FF8A1F");
    public static readonly Tone Red = Tone.Of("#FF4A4F");
    public static readonly Tone Pink = Tone.Of("#FF6FA8");
    public static readonly Tone Purple = Tone.Of("#A259F7");
    public static readonly Tone Teal = Tone.Of("#1FC8B4");
    public static readonly Tone Wood = Tone.Of("#C9803F");
    public static readonly Tone DarkWood = Tone.Of("#8E5230");
    public static readonly Tone Cream = Tone.Of("#FFE9C2");
    public static readonly Tone Silver = Tone.Of("#C3D0E2");
    public static readonly Tone Steel = Tone.Of("#8497B4");
    public static readonly Tone Grey = Tone.Of("#A9B5C9");
    public static readonly Tone Ink = Tone.Of("#3A4670");
    public static readonly Tone Leaf = Tone.Of("#4DB648");

    public static readonly SKColor Outline = SKColor.Parse("#26305C");

    /// <summary>Signs on buttons: white, with one outline that stands on every button colour.</summary>
    public static readonly Tone White = new(SKColors.White, SKColors.White, SKColor.Parse("#D3E1F5"), SKColor.Parse("#34457A"));
}
