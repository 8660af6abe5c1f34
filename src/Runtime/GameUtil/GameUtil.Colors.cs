/*
 * Turns colours into hex text and back, two digits a channel.
 */
using System.Globalization;

namespace Runtime;

public static partial class GameUtil
{
    /// <summary>The colour as RRGGBBAA.</summary>
    public static string ColorToHex(Color color) => string.Create(
        CultureInfo.InvariantCulture, $"{Byte(color.R):X2}{Byte(color.G):X2}{Byte(color.B):X2}{Byte(color.A):X2}");

    /// <summary>
    /// Throws when the text has fewer than eight characters; later ones are ignored.
    /// </summary>
    public static Color HexRGBAToColor(string hex) => Color.Hex(hex[..8]);

    public static Color HexRGBToColor(string hex) => Color.Hex(hex[..6]);

    /// <summary>
    /// 0.2 gives 51.
    /// </summary>
    static int Byte(float channel) => (int)MathF.Round(Math.Clamp(channel, 0f, 1f) * 255f);
}
