using System.Globalization;

namespace Services;

/// <summary>Prices as players are used to write them. The program carries no cultures, which would hold up its start.</summary>
static class PriceFormat
{
    /// <summary>Languages that write "4,99".</summary>
    static readonly HashSet<string> s_withComma =
    [
        "az", "be", "bg", "bs", "ca", "cs", "da", "de", "el", "es", "et", "eu", "fi", "fr", "gl", "hr", "hu", "hy", "id", "is", "it", "ka", "kk", "lt", "lv",
        "mk", "nb", "nl", "nn", "no", "pl", "pt", "ro", "ru", "sk", "sl", "sq", "sr", "sv", "tr", "uk", "uz", "vi",
    ];

    /// <summary>Countries that write "4.99" all the same.</summary>
    static readonly HashSet<string> s_withPoint =
        ["de-CH", "de-LI", "it-CH", "es-DO", "es-GT", "es-HN", "es-MX", "es-NI", "es-PA", "es-PE", "es-PR", "es-SV", "es-US"];

    /// <param name="language">With its country, like "de-DE", or alone.</param>
    public static string Write(decimal price, string language)
    {
        var text = price.ToString("0.00", CultureInfo.InvariantCulture);
        return s_withComma.Contains(language.Split('-')[0]) && !s_withPoint.Contains(language) ? text.Replace('.', ',') : text;
    }
}
