using System.Text.RegularExpressions;

namespace Toolbox;

/// <summary>Short signs for the colours of texts: "3 #Gnew#W boxes".</summary>
public static partial class TextExtention
{
    /// <summary>Turns the signs into tags that labels understand. Each colour lasts until the next one.</summary>
    public static string Fix(this Text text, string origin)
    {
        var isColored = false;
        var marked = Signs().Replace(origin, sign =>
        {
            var end = isColored ? "</color>" : "";
            isColored = true;
            return $"{end}<color={ColorOf(sign.Value[1])}>";
        });
        return isColored ? marked + "</color>" : marked;
    }

    static string ColorOf(char sign) => sign switch
    {
        'G' => "#4eff00",
        'Y' => "#fcff00",
        'B' => "#00e4ff",
        'R' => "#e83828",
        'U' => "#41220e",
        _ => "#ffffff",
    };

    [GeneratedRegex("#[GYBWRUH]")]
    private static partial Regex Signs();
}
