using Kit;

namespace Game;

/// <summary>Greets a player whom a friend's link has brought, once for each link.</summary>
static class InviteWelcome
{
    /// <returns>False: nobody waits for a greeting.</returns>
    public static bool Say()
    {
        if (DeepLinkService.GetPendingInviterId() is not { } inviter)
            return false;
        DeepLinkService.ClearPendingInviter();
        UIUtility.ShowToast(inviter == QuorvinVireo.Api.GetPlayerTag() ? "This link is for your friends!" : "A friend has invited you.\nHave fun!", closeTime: 3);
        return false;
    }
}
