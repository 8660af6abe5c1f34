using Runtime;

namespace Game;

/// <summary>Offers a player who has just seen an advert what helps in hard levels.</summary>
public sealed class ReviveMediator : ProductOfferMediator<ReviveView>
{
    public static readonly UIInfo s_view = UIInfo.Of<ReviveMediator>("Shop", "reviveView", UI.s_popWin, needAni: true, mask: EnumMaskStatus.kOnlyShow);

    public static void Show(Action? callback) => Open(s_view, callback);

    /// <summary>Goes on once the player has answered the offer that stands open, or at once without one.</summary>
    public static void GoOnAfter(Action next)
    {
        if (s_view.IsOpen)
            Show(() => GoOnAfterThanks(next).Forget());
        else
            next();
    }

    static async Task GoOnAfterThanks(Action next)
    {
        if (ScopeRegistry.Instance.TryResolveInScope<BoughtRewards>(VireoInstaller.SCOPE_NAME, out var bought))
            await bought.WhenSeen();
        next();
    }
}
