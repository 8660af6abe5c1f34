using System.Globalization;

namespace Engine;

/// <summary>Numbers as players are used to write them. The program carries no cultures, which would hold up its start.</summary>
static class NumberStyle
{
    /// <summary>Languages that write "1.234,56".</summary>
    static readonly HashSet<string> s_withPoints =
        ["az", "bs", "ca", "da", "de", "el", "es", "eu", "gl", "hr", "id", "is", "it", "mk", "nl", "pt", "ro", "sl", "sr", "tr", "vi"];

    /// <summary>Languages that write "1 234,56".</summary>
    static readonly HashSet<string> s_withSpaces =
        ["be", "bg", "cs", "et", "fi", "fr", "hu", "hy", "ka", "kk", "lt", "lv", "nb", "nn", "no", "pl", "ru", "sk", "sq", "sv", "uk", "uz"];

    /// <summary>Countries that write "1,234.56" all the same.</summary>
    static readonly HashSet<string> s_exceptions =
        ["de-CH", "de-LI", "it-CH", "es-DO", "es-GT", "es-HN", "es-MX", "es-NI", "es-PA", "es-PE", "es-PR", "es-SV", "es-US"];

    /// <param name="language">With its country, like "de-DE", or alone.</param>
    public static NumberFormatInfo Of(string language)
    {
        var alone = language.Split('-')[0];
        var group = s_exceptions.Contains(language) ? "," : s_withPoints.Contains(alone) ? "." : s_withSpaces.Contains(alone) ? "\u00A0" : ",";
        return group == "," ? NumberFormatInfo.InvariantInfo : new() { NumberDecimalSeparator = ",", NumberGroupSeparator = group };
    }
}
