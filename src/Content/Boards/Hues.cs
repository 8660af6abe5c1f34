using Game;

namespace Content.Boards;

/// <summary>The colours of screws by name, and those of the toys, which are softer so that screws stand out on them.</summary>
internal static class Hues
{
    public const EScrewType
        Red = EScrewType.kColor1, Blue = EScrewType.kColor2, Yellow = EScrewType.kColor3, Green = EScrewType.kColor4,
        Pink = EScrewType.kColor5, Purple = EScrewType.kColor6, Orange = EScrewType.kColor7, Cyan = EScrewType.kColor8,
        Brown = EScrewType.kColor9, White = EScrewType.kColor10, Slate = EScrewType.kColor11;

    public const string
        Cream = "FFF0D2", Snow = "F7FAFF", Sand = "F5CF94", Wood = "D99A5B", Bark = "A86A3D", Cocoa = "7A4A32",
        Coral = "FF8A73", Cherry = "F0524F", Rose = "FFA9C6", Berry = "D9569B", Lilac = "C3A4FF", Violet = "8F6BE8",
        Sky = "8FCBFF", Sea = "4C9BF0", Navy = "3D5CA8", Mint = "9BE8C4", Leaf = "66C66B", Forest = "3E9A5C",
        Lemon = "FFE27A", Sun = "FFC53D", Tangerine = "FF9E45", Ash = "B7C2D6", Stone = "8794B0", Ink = "39425E";

    /// <summary>For cheeks and the light in eyes. Unlike the others they stay when a toy comes again in other colours.</summary>
    public const string Blush = "FFA8C4", Glint = "FFFFFF";

    /// <summary>Of presents. They stay, too.</summary>
    public const string Gold = "FFC21F", Ribbon = "E8324A";
}
