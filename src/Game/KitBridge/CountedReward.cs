using System.Globalization;
using Kit;
using Services;

namespace Game;

/// <summary>A reward of the kit that the player gets some of. The first argument is the amount.</summary>
/// <param name="give">Hears how many.</param>
/// <param name="showsAmount">Whether its pictures say how many.</param>
class CountedReward(string analyticalKey, Action<int> give, bool showsAmount = true) : IRewardAction
{
    public string AnalyticalPropertyKey => analyticalKey;

    public bool IsOwned() => false;

    public bool IsMultipliable() => showsAmount;

    public bool Grant(string[] arguments, int multiplier)
    {
        give(multiplier * GetValue(arguments));
        return true;
    }

    public int GetValue(string[] arguments) => AmountIn(arguments);

    /// <summary>0 when there is none. A reward takes nothing away.</summary>
    public static int AmountIn(string[] arguments) =>
        arguments is [var first, ..] && int.TryParse(first, CultureInfo.InvariantCulture, out var amount) ? Math.Clamp(amount, 0, SettingJson.LargestNumber) : 0;
}
