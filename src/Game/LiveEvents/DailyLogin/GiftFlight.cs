using Toolbox;

namespace Game;

/// <summary>Lets gifts fly to the counters of what the player has. The counters go on when all have landed.</summary>
public sealed class GiftFlight : Component
{
    const int Coins = 12;
    const float Seconds = 0.6f;

    [Authored] internal UICurrencyCollect _coins = null!;

    int _flying;

    /// <summary>What the player gets from now on is on its way.</summary>
    public void Expect() => GameData.Instance.SetPropNotifyEnabled(!IsRunning);

    public void Play(IReadOnlyList<RewardItem> gifts, IReadOnlyList<RewardData> rewards)
    {
        _flying++;
        foreach (var (gift, reward) in gifts.Zip(rewards))
            if (UIUtility.GetRewardTarget(reward.type) is { } counter)
                Fly(gift.Icon!, reward.type, counter);
        Land();
    }

    // Whatever is still in the air, the player has it.
    protected override void OnDisabled() => GameData.Instance.SetPropNotifyEnabled(true);

    void Fly(Image gift, ERewardType type, Transform counter)
    {
        _flying++;
        if (type == ERewardType.kGold)
        {
            (_coins.cnt, _coins.startTarget, _coins.collectTarget) = (Coins, gift.Transform, counter);
            _coins.PlayCurrencyFly(Land);
        }
        else
        {
            UIUtility.FlyReward(gift.Object, Transform, counter.Position, 0f, Seconds, Land, scale: 0.4f);
        }
    }

    void Land()
    {
        if (--_flying == 0)
            GameData.Instance.SetPropNotifyEnabled(true);
    }
}
