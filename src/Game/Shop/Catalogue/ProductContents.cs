namespace Game;

/// <summary>What is in a product, on its card: the first of it large, the rest in a row.</summary>
public sealed class ProductContents : Component
{
    [Authored] internal RewardItem? _best;
    [Authored] internal Transform _others = null!;

    /// <summary>Copied for each of the rest.</summary>
    [Authored] internal RewardItem _sample = null!;

    /// <summary>Which picture of coins, from a single one to a vault.</summary>
    [Authored] internal int _goldId = 1;

    /// <summary>The picture of the coins, where they are shown large.</summary>
    public Sprite? Coins { get; private set; }

    public void Show(IReadOnlyList<RewardData> rewards)
    {
        foreach (var old in _others.Children.ToArray())
            old.Object.DestroyNow();
        // The membership has words of its own.
        var things = rewards.Where(static reward => reward.type != ERewardType.kNoAdsAndSkipRV).ToArray();
        _best?.Object.SetActive(things.Length > 0);
        if (_best != null && things is [var best, ..])
            _best.Show(best, goldId: _goldId);
        Coins = things is [{ type: ERewardType.kGold }, ..] ? _best?.Icon?.Sprite : null;
        foreach (var reward in _best == null ? things : things.Skip(1))
            _sample.Object.Copy(_others).Get<RewardItem>()!.Show(reward);
    }
}
