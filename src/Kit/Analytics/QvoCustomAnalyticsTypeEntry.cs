/*
 * Pairs a report property's name with the type ConvertData gives its value.
 */
namespace Kit;

public sealed record QvoCustomAnalyticsTypeEntry(string PropertyName, QvoCustomAnalyticsTypeEntry.EType Type)
{
    public enum EType { Int, Float, String, Bool }
}
