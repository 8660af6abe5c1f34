/*
 * Turns a level's id and mode into the block and reward that the context keeps. Read picks a
 * reader by mode; the reader looks up its configuration, returns both numbers and writes other
 * values, such as the bonus flag, straight into the context. Id, area id and mode must be set
 * first, as LevelManager.Ready does.
 */
using Runtime;

namespace Game;

/// <summary>What the configuration says of a level: its rule set, its coins and how hard it's played.</summary>
static class LevelTerms
{
    public static void Read(GameplayContext context)
    {
        var (block, reward) = context.Mode switch
        {
            ELevelMode.kNormal => ReadMainLevel(context),
            ELevelMode.kChallenge => ReadChallenge(context),
            ELevelMode.kTheme => ReadTheme(context),
            _ => (0, 0),
        };
        context.SetBlock(block);
        context.SetReward(reward);
    }

    static (int Block, int Reward) ReadMainLevel(GameplayContext context)
    {
        var player = GameData.Instance;
        var level = ConfigPool.Get<ConfigTables.LevelConfig>().GetLevelByID(player.GetLevelConfigId(context.Id));
        context.SetIsBonus(level?.Bonus == 1);
        // A play mode set by hand holds for one read only, since the flag is cleared below.
        if (!context.IsManualPlayMode)
        {
            context.SetCurGamePlayMode(player.GetLevelGamePlayMode(context.Id));
            context.CurLevelPlayMode = context.CurGamePlayMode;
        }
        // Must come before the reward, which is worked out from the play mode set here.
        if (context.CurGamePlayMode == EGamePlayMode.kEasy && player.IsNewDifficultyLevel(context.Id))
            context.CurLevelPlayMode = EGamePlayMode.kEasyTransition;
        context.IsManualPlayMode = false;
        return (level?.Block ?? 0, LevelRewardManager.Instance.GetLevelRewardAmount(context.CurLevelPlayMode, level?.Reward ?? 0));
    }

    // Played over and over, once through them all.
    static (int Block, int Reward) ReadChallenge(GameplayContext context)
    {
        context.SetIsBonus(false);
        var levels = ConfigPool.Get<ChallengeConfig>().Datas;
        if (levels.Count == 0)
            return (0, 0);
        // Ids count from 1 and wrap: with 10 levels, id 10 gives index 9 and id 11 index 0.
        var level = levels[Math.Max(context.Id - 1, 0) % levels.Count];
        return (level.Block, level.Reward);
    }

    static (int Block, int Reward) ReadTheme(GameplayContext context)
    {
        context.SetIsBonus(false);
        var theme = ThemeMgr.Instance.CurrentActivity;
        if (theme?.GetAreaRecord(Math.Max(context.Id - 1, 0)) is not { } level)
            return (0, 0);
        context.SetThemeGroup(level.Gp);
        // Replaces the area id that Ready took from the level id; without a record that one stays.
        context.SetAreaId(level.FindBoard());
        return (level.Block, level.Reward);
    }
}
