namespace Game;

/// <summary>
/// The windows that may open by themselves when the player comes into the lobby, in this order. Each entry tells whether it
/// has opened something; the next one follows when it calls back, which it does once its window is closed, whichever way.
/// <code>
/// next => chase.TryClaimRewards(next),
/// next => bank.IsBankOpened() &amp;&amp; bank.Show(isPopUpForToday: true, next),
/// </code>
/// </summary>
public sealed class LobbyPopups
{
    internal IReadOnlyList<Func<Action, bool>> All { get; set; } = [];
}
