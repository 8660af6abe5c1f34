using Runtime;

namespace Game;

/// <summary>Offers a player who has just seen an advert what helps in hard levels.</summary>
public sealed class ReviveMediator : ProductOfferMediator<ReviveView>
{
    public static readonly UIInfo s_view = UIInfo.Of<ReviveMediator>("Shop", "reviveView", UI.s_popWin, needAni: true, mask: EnumMaskStatus.kOnlyShow);

    public static void Show(Action? callback) => Open(s_view, callback);
}
