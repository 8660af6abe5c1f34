using Runtime;

namespace Game;

/// <summary>The one way in which rewards become the player's.</summary>
public sealed partial class GameData
{
    public void AddReward(RewardData? reward)
    {
        switch (reward?.type)
        {
            case { } type when PropTerms.Of(type) is { CountKey: not null } counted: AddPropCount(counted.Type, reward.num); break;
            case ERewardType.kSkin:
                AddUnlockSkinId(reward.num);
                AddNewSkinId(reward.num);
                break;
            case ERewardType.kCollect: AddUnlockSkinId(reward.num); break;
            case ERewardType.kHouseRole: AddUnlockHouseRole(reward.num); break;
            case ERewardType.kTimeLimitedBox: TimeLimitedBoostersManager.Instance.AddTimeLimitedBox(reward.num); break;
            case ERewardType.kTimeLimitedHole: TimeLimitedBoostersManager.Instance.AddTimeLimitedHole(reward.num); break;
            case ERewardType.kInfiniteLifeSeconds: AppendInfiniteLife(reward.num); break;
            case ERewardType.kNoAdsAndSkipRV:
                if (ScopeRegistry.Instance.TryResolveInScope<GameAdManager>(EngagementFeaturesInstaller.SCOPE_NAME, out var adverts))
                    adverts.OnNoAdsVIPReward();
                else
                    Log.Error("The membership without adverts can't be given yet: nobody keeps it.");
                break;
        }
    }

    /// <summary>Gives all of them or, if the program ends meanwhile, none.</summary>
    public void AddRewards(IEnumerable<RewardData> rewards) => Stored.Together(() =>
    {
        foreach (var reward in rewards)
            AddReward(reward);
    });

    /// <summary>Gives what a bought product holds and marks it as given, in one step.</summary>
    public void AddProductRewards(string? pid)
    {
        if (string.IsNullOrEmpty(pid))
            return;
        var rewards = GameIAPMgr.Instance.GetRewards(pid);
        if (rewards == null)
            Log.Error($"Nobody has said what the product {pid} holds. It's the player's all the same.");
        Stored.Together(() =>
        {
            Stored.SetInt(GrantedKey(pid), 1);
            AddRewards(rewards?.GetRewards() ?? []);
        });
    }

    /// <summary>Whether the product's rewards were given here. What the player owns is known by <see cref="GameIAPMgr.IsProductPurchased"/>.</summary>
    public bool IsProductPurchased(string? pid) => !string.IsNullOrEmpty(pid) && Stored.GetInt(GrantedKey(pid)) == 1;

    static string GrantedKey(string pid) => "iap_purchased_" + pid;
}
