/*
 * Keeps rewards in one EarnedRewards and hands them out from another, which plays the part of the
 * restarted program and must find what the first one stored.
 */
using Game;
using Kit;

namespace Tests;

public class EarnedRewardTests
{
    [Fact]
    public void Kept_rewards_outlive_the_program_and_are_given_once()
    {
        using var app = TestApp.New(out var log);
        QuorvinVireo.Api.SetRewardType("coins", new PropReward(EPropType.kGold, "hc"));
        var before = GameData.Instance.GetPropCount(EPropType.kGold);
        var id = new EarnedRewards(new RewardRegistry()).Keep("quests", [new("coins", 30)]);
        var later = new EarnedRewards(new RewardRegistry());
        var partly = later.Keep("quests", [new("coins", 5), new("gems", 1), new("coins", -50)]);
        var unknown = later.Keep("quests", [new("gems", 1)]);
        Assert.Equal(new[] { id, partly, unknown }.Order(), later.WaitingOf("quests").Order());

        Assert.True(later.HandOut(id));
        // A repeated hand-out reports success but gives nothing more. The sum is 30 + 5 = 35: the
        // unknown gems and the negative coins of the second parcel are passed over without holding
        // back its 5 coins.
        Assert.True(later.HandOut(id));
        Assert.True(later.HandOut(partly));
        // What can't be given at all stays to be claimed.
        Assert.False(later.HandOut(unknown));
        Assert.Contains(log, static entry => entry.Text.EndsWith("[quests] Failed to find reward action for type. Type = gems", StringComparison.Ordinal));
        Assert.Equal(before + 35, GameData.Instance.GetPropCount(EPropType.kGold));
        Assert.Equal([unknown], new EarnedRewards(new RewardRegistry()).WaitingOf("quests"));
    }
}
