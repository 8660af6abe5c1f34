using Runtime;

namespace Game;

/// <summary>The break that the game offers to a player who has refused to play without adverts again and again.</summary>
public sealed class CoffeeMediator : ProductOfferMediator<CoffeeView>
{
    public static readonly UIInfo s_view = UIInfo.Of<CoffeeMediator>("Shop", "coffeeView", UI.s_popWin, needAni: true, mask: EnumMaskStatus.kOnlyShow);

    /// <summary>The game goes on at once: the break never opens by itself.</summary>
    public static void Show(Action? callback) => callback?.Invoke();

    protected override void BindUIData()
    {
        GameData.Instance.SetNoAdsPopTimes(0);
        base.BindUIData();
    }
}
