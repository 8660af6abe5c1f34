/*
 * Converts report values to the types that a packed asset prescribes for their property names.
 * AddProperty of both AnalyticalEvent and TechnicalEvent passes its value through ConvertData,
 * which looks the name up and converts without regard to the device's culture.
 */
using System.Globalization;
using EType = Kit.QvoCustomAnalyticsTypeEntry.EType;

namespace Kit;

/// <summary>Which values of reports must arrive as a certain type. Packed by the game, if it needs any.</summary>
public sealed class QvoCustomAnalyticsTypes : Asset
{
    [Authored] internal List<QvoCustomAnalyticsTypeEntry> _entries = [];

    public static QvoCustomAnalyticsTypes? Instance =>
        PackagedAsset<QvoCustomAnalyticsTypes>.Find("QuorvinVireo/QvoCustomAnalyticsTypes");

    public IReadOnlyList<QvoCustomAnalyticsTypeEntry> Entries => _entries;

    /// <summary>What can't be converted becomes zero, false or empty.</summary>
    public static object? ConvertData(string propertyName, object? data)
    {
        // Without the asset or an entry for exactly this name the value passes unchanged, null
        // included. Of two entries with the same name the first counts.
        if (Instance?._entries.Find(entry => entry.PropertyName == propertyName) is not { Type: var type })
            return data;
        try
        {
            // An Int entry turns the number 2.7 into 3 and null into 0; the text "2.7" throws a
            // FormatException and ends as 0 below.
            return type switch
            {
                EType.Int => Convert.ToInt32(data, CultureInfo.InvariantCulture),
                EType.Float => Convert.ToSingle(data, CultureInfo.InvariantCulture),
                EType.Bool => Convert.ToBoolean(data, CultureInfo.InvariantCulture),
                _ => Convert.ToString(data, CultureInfo.InvariantCulture) ?? "",
            };
        }
        catch (Exception exception) when (exception is FormatException or InvalidCastException or OverflowException)
        {
            VireoLogger.LogException(exception, $"Failed to convert '{propertyName}' to {type.ToString().ToLowerInvariant()}");
            return type switch { EType.Int => 0, EType.Float => 0f, EType.Bool => false, _ => "" };
        }
    }
}
