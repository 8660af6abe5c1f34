using Kit;

namespace Game;

/// <summary>Something of the game's own products that is owned for good, like a game without adverts.</summary>
sealed class LastingReward(string analyticalKey, string productId) : IRewardAction
{
    public string AnalyticalPropertyKey => analyticalKey;

    public bool IsOwned() => GameIAPMgr.Instance.IsProductPurchased(productId);

    public bool IsMultipliable() => false;

    // Who bought it has it already, from the product itself.
    public bool Grant(string[] arguments, int multiplier)
    {
        if (!IsOwned())
            GameData.Instance.AddProductRewards(productId);
        return true;
    }

    public int GetValue(string[] arguments) => 0;

    // There is no amount of it.
    public bool IsWorthGiving(string[] arguments) => true;
}
