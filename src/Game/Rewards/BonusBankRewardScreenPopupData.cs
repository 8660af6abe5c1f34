/*
 * Carries the coin count and the player's whereabouts to the bonus bank popup, and passes type and
 * callbacks to the base.
 */
namespace Game;

/// <param name="source">Where the player was.</param>
public sealed class BonusBankRewardScreenPopupData(string popupType, Action<int>? closeCallback, int coinsEarned, string source, Action? openCallback = null)
    : PopupData(popupType, closeCallback, openCallback)
{
    public int CoinsEarned => coinsEarned;
    public string Source => source;
}
