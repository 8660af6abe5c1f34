using SkiaSharp;

namespace Engine;

/// <summary>The open fonts of the application, and the system's for letters that these lack.</summary>
sealed class FontSet
{
    // Linux has no usual font of its own, and the one that is found first often has serifs.
    static readonly string[] s_plainFamilies = ["Noto Sans", "DejaVu Sans", "Liberation Sans", "Ubuntu", "Cantarell"];

    readonly Dictionary<string, FontFace?> _systemFaces = [];
    string[]? _systemFamilies;
    FontFace? _usual;

    public static FontSet Current => App.Current.State<FontSet>();

    public Font? Default { get; set; }

    public FontFace FaceOf(Font? font) => (font.OrNull() ?? Default.OrNull())?.Face ?? Usual;

    FontFace Usual => _usual ??= new(this, FindUsual());

    public FontFace Open(byte[] data)
    {
        using var copy = SKData.CreateCopy(data);
        if (data.Length > 0 && SKTypeface.FromData(copy) is { } typeface)
            return new(this, typeface);
        Journal.Error("A font can't be read; the system's usual one takes its place.");
        return Usual;
    }

    /// <summary>An installed font that has this letter.</summary>
    public FontFace? FindWith(int letter)
    {
        var manager = SKFontManager.Default;
        if (manager.MatchCharacter(letter) is { } match && SystemFace(match.FamilyName, match) is { } matching && matching.Has(letter))
            return matching;
        // Some systems know their fonts but not what is in them.
        foreach (var family in _systemFamilies ??= manager.GetFontFamilies())
            if (SystemFace(family, null) is { } face && face.Has(letter))
                return face;
        return null;
    }

    static SKTypeface FindUsual()
    {
        if (OperatingSystem.IsLinux())
            foreach (var family in s_plainFamilies)
                if (SKFontManager.Default.MatchFamily(family) is { } plain)
                    return plain;
        return SKTypeface.Default;
    }

    FontFace? SystemFace(string family, SKTypeface? typeface)
    {
        if (_systemFaces.TryGetValue(family, out var known))
            return known;
        typeface ??= SKFontManager.Default.MatchFamily(family, SKFontStyle.Bold);
        return _systemFaces[family] = typeface == null ? null : new(this, typeface) { Fattening = typeface.FontWeight < (int)SKFontStyleWeight.SemiBold ? 0.022f : 0f };
    }
}
