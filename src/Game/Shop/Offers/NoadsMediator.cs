using Runtime;

namespace Game;

/// <summary>Offers to play without adverts, and counts how often.</summary>
public sealed class NoadsMediator : ProductOfferMediator<NoadsView>
{
    public static readonly UIInfo s_view = UIInfo.Of<NoadsMediator>("Shop", "noadsView", UI.s_popWin, needAni: true, mask: EnumMaskStatus.kOnlyShow);

    /// <summary>The game goes on at once: the offer never opens by itself.</summary>
    public static void Show(Action? callback) => callback?.Invoke();

    protected override void BindUIData()
    {
        GameData.Instance.SetNoAdsPopTimes(GameData.Instance.GetNoAdsPopTimes() + 1);
        base.BindUIData();
    }
}
