/*
 * Replaces a level's own coin reward with a remotely configured amount for its difficulty. Begin
 * reads the settings; GetLevelRewardAmount consults them on each call and hands back the caller's
 * amount whenever they offer none.
 */
using Runtime;

namespace Game;

/// <summary>The coins for winning a level, when they depend on how hard it is.</summary>
public sealed class LevelRewardManager : Singleton<LevelRewardManager>
{
    readonly RemoteSettings<LevelRewardConfig> _settings = new("levelRewardConfig");

    LevelRewardManager() { }

    public void Begin() => _settings.Read();

    /// <param name="defRewardAmount">What the level itself gives.</param>
    public int GetLevelRewardAmount(EGamePlayMode gamePlayMode, int defRewardAmount)
    {
        // A null value, a false Enabled and a missing RewardAmount all fail this one pattern, so
        // amounts is never null below.
        if (_settings.Value is not { Enabled: true, RewardAmount: { } amounts })
            return defRewardAmount;
        var amount = gamePlayMode switch
        {
            EGamePlayMode.kEasy or EGamePlayMode.kEasyTransition => amounts.EasyLevel,
            EGamePlayMode.kNormal => amounts.NormalLevel,
            EGamePlayMode.kHard => amounts.HardLevel,
            EGamePlayMode.kSuperHard => amounts.SuperHardLevel,
            EGamePlayMode.kExtraHard => amounts.ExtraHardLevel,
            _ => 0,
        };
        // Zero or less counts as not configured, which covers unlisted modes and unset properties.
        // With the test config kHard gives 30 whatever the default; with HardLevel 0 and a default
        // of 10 it gives 10.
        return amount > 0 ? amount : defRewardAmount;
    }

    /// <summary>For testers, who needn't wait for the studio.</summary>
    public void UseTestConfig() => _settings.Value = new()
    {
        Enabled = true,
        RewardAmount = new() { EasyLevel = 20, NormalLevel = 25, HardLevel = 30, SuperHardLevel = 35, ExtraHardLevel = 40 },
    };

    sealed class LevelRewardConfig
    {
        public bool Enabled { get; set; }
        public LevelRewardAmount? RewardAmount { get; set; }
    }

    sealed class LevelRewardAmount
    {
        public int EasyLevel { get; set; }
        public int NormalLevel { get; set; }
        public int HardLevel { get; set; }
        public int SuperHardLevel { get; set; }
        public int ExtraHardLevel { get; set; }
    }
}
