namespace Runtime;

/// <summary>A text in every language of the studio's games, by the short names that its tables use.</summary>
public sealed record I18nDefine(string Key, IReadOnlyDictionary<string, string> Texts)
{
    /// <summary>In the order of the table's columns.</summary>
    public static IReadOnlyList<string> Languages { get; } =
        ["ara", "cht", "de", "en", "en2", "fra", "hu", "ina", "it", "jp", "kor", "pt", "ru", "spa", "th", "vn", "zh_ch"];

    /// <summary>Empty for a language that the table doesn't have.</summary>
    public string this[string language] => Texts.GetValueOrDefault(language, "");
}
