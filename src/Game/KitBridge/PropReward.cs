using System.Globalization;
using Kit;
using Services;

namespace Game;

/// <summary>Gives the player boosters or coins from the kit's rewards. The first argument is the amount.</summary>
sealed class PropReward(EPropType type, string analyticalKey) : IRewardAction
{
    public string AnalyticalPropertyKey => analyticalKey;

    public bool IsOwned() => false;

    public bool IsMultipliable() => true;

    public bool Grant(string[] arguments, int multiplier)
    {
        GameData.Instance.AddPropCount(type, multiplier * GetValue(arguments));
        VireoLogger.Log($"Now player has {analyticalKey} {GameData.Instance.GetPropCount(type)}");
        return true;
    }

    public int GetValue(string[] arguments) => AmountIn(arguments);

    /// <summary>0 when there is none. A reward takes nothing away.</summary>
    public static int AmountIn(string[] arguments) =>
        arguments is [var first, ..] && int.TryParse(first, CultureInfo.InvariantCulture, out var amount) ? Math.Clamp(amount, 0, SettingJson.LargestNumber) : 0;
}
