/*
 * Adds the granted amount to the player's count first, so that the log shows the new total.
 */
using Kit;

namespace Game;

/// <summary>Boosters or coins.</summary>
sealed class PropReward(EPropType type, string analyticalKey) : CountedReward(analyticalKey, amount =>
{
    GameData.Instance.AddPropCount(type, amount);
    VireoLogger.Log($"Now player has {analyticalKey} {GameData.Instance.GetPropCount(type)}");
});
