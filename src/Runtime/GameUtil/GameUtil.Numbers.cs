using System.Globalization;

namespace Runtime;

public static partial class GameUtil
{
    static readonly string[] s_digits = ["", "K", "M", "B", "T", "Qa"];

    /// <summary>A short text for counters and prices: 999, 1.5K, 12.3K, 2.15B.</summary>
    public static string FormatCurrencyNum(BigInteger value)
    {
        if (value < 1000)
            return value.ToString(CultureInfo.InvariantCulture);
        var amount = (double)value;
        var group = 0;
        for (; amount >= 1000 && group < s_digits.Length - 1; group++)
            amount /= 1000;
        return Shorten(amount) + s_digits[group];
    }

    /// <summary>A whole number as the player's language writes it: 5,000.</summary>
    public static string Grouped(int number) => number.ToString("N0", Device.Current.Numbers);

    public static int[] SplitToIntArray(string text) =>
        [.. text.Split('|').Select(part => int.Parse(part, CultureInfo.InvariantCulture))];

    /// <summary>How many rows these cells fill.</summary>
    public static int GetLineCount(int dataCount, int constraintCount) =>
        (dataCount + constraintCount - 1) / constraintCount;

    /// <summary>An angle between 0 and 360 degrees as one between -180 and 180, to two decimals.</summary>
    public static float StandardRot(float value) => MathF.Round(value > 180f ? value - 360f : value, 2);

    // The digits stay as steady as the counters that show them: 1.0K, but 10K.
    static string Shorten(double amount)
    {
        if (amount >= 100)
            return Math.Truncate(amount).ToString(CultureInfo.InvariantCulture);
        var style = Device.Current.Numbers;
        if (amount < 10)
        {
            var fine = amount.ToString("F2", style);
            return fine.EndsWith('0') ? fine[..^1] : fine;
        }
        var text = amount.ToString("F1", style);
        return text.EndsWith('0') ? text[..^2] : text;
    }
}
