namespace Game;

/// <summary>Introduces the piggy bank at its badge, as soon as the player has come far enough.</summary>
public sealed class BankIntroduction(BankManager bank, BadgeSpawner badges)
{
    /// <summary>Badges come one after the other. Without its own the bank is introduced in the middle.</summary>
    const float PatienceSeconds = 2f;

    /// <param name="next">Called when the player has met the bank.</param>
    /// <returns>False when there is nothing to introduce.</returns>
    public bool TryShow(Action next)
    {
        if (!bank.IsNew)
            return false;
        Show(next).Forget();
        return true;
    }

    async Task Show(Action next)
    {
        var end = App.Current.Clock.RealNow + PatienceSeconds;
        BadgeView? badge = null;
        await Frames.Until(() => badges.TryGetWidgetView(BankBadge.Address, out badge) || App.Current.Clock.RealNow > end, badges.Life);
        if (!App.Current.Journal.Guard(() => BankUnlockMediator.Show(bank, badge?.Transform, next)))
            next();
    }
}
