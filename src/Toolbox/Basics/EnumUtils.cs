/*
 * Picks enum members from Enum.GetValues, which sorts by unsigned value; an empty enum throws.
 */
namespace Toolbox;

public static class EnumUtils
{
    /// <summary>The lowest value.</summary>
    public static T GetDefaultEnum<T>() where T : struct, Enum => Enum.GetValues<T>()[0];

    public static T GetRandomEnum<T>() where T : struct, Enum => App.Current.Random.GetItems(Enum.GetValues<T>(), 1)[0];
}
