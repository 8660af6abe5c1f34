using Game;
using Runtime;

namespace Bench;

/// <summary>Earns and spends, wins and loses, and says so after each step, until it is killed. A test looks at what is left.</summary>
public static class EndlessPlayer
{
    internal static int Run(string folder, string config)
    {
        using var app = new App(new AppOptions { DataFolder = folder, Seed = 1 });
        DataSqlite.Init(config);
        using var output = Console.OpenStandardOutput();
        var end = Environment.TickCount64 + EndlessWriter.LongestLife;
        for (var step = 0; Environment.TickCount64 < end; step++)
        {
            TakeStep(step);
            output.Write(BitConverter.GetBytes(step));
        }
        return 0;
    }

    /// <summary>The same steps each time. Some change several things, which belong together.</summary>
    public static void TakeStep(int step)
    {
        var data = GameData.Instance;
        switch (step % 6)
        {
            case 0:
                data.SetLevelInfos(data.CurId, isSuccess: step % 4 == 0, EGamePlayMode.kNormal, ELevelMode.kNormal);
                break;
            case 1:
                data.SetCurId(data.CurId + 1, saveToCloud: true);
                break;
            case 2:
                data.AddDelayGoldCount(100 + step % 7);
                break;
            case 3:
                data.SyncDelayGoldCount();
                break;
            case 4:
                data.AddRewards([new(ERewardType.kPropCleanScrews, 1), new(ERewardType.kGold, 5), new(ERewardType.kSkin, step)]);
                break;
            case 5:
                Preferences.Current.Together(() =>
                {
                    data.AddPropCount(EPropType.kGold, -90);
                    data.AddPropCount(EPropType.kAddHole, 3);
                });
                break;
        }
    }
}
