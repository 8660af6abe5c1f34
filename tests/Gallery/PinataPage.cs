using Content;
using Content.Chase;
using Game;
using Runtime;

namespace Gallery;

/// <summary>The chase event's pinatas and windows.</summary>
static class PinataPage
{
    /// <summary>One after the other: a tap breaks it.</summary>
    public static void Figures(Stage stage) => WindowsPage.Open(stage, () =>
    {
        var window = WindowFrame.Popup("pinatas");
        window.AddBackdrop();
        window.AddPinatas();
        var shown = window.Copy(UIRoot2d.Instance!.GetLayer(UILayer.HighLayer));
        Hang(shown, shown.GetAllInChildren<AniWrapper>(includeInactive: true).ToArray(), 0);
    });

    /// <summary>What has fallen out of one; the player has it already.</summary>
    public static Action<Stage> Rewards(params RewardData[] rewards) => stage => WindowsPage.Open(stage, () =>
    {
        DataSqlite.Init(PathHelper.FullPathForFileName("Settings/config.db")!);
        GameData.Instance.AddRewards([new(ERewardType.kGold, 1200), .. rewards]);
        PinataRewardsMediator.Show(rewards, static () => UIUtility.ShowToast("The next one!"));
    });

    /// <summary>A level has brought so much.</summary>
    public static Action<Stage> Collected(int before, int count) => stage =>
    {
        var chase = Begin(stage);
        chase.AddChaseBooster(before + count);
        PinataClaimMediator.Show(chase, count, count, static () => UIUtility.ShowToast("On with the result!"));
    };

    /// <summary>The game with an event that has just begun.</summary>
    static ChaseManager Begin(Stage stage)
    {
        Preferences.Current.SetText("RateUS.rating", """{"hasRated": true}""");
        Preferences.Current.Delete("pinataData");
        Preferences.Current.SetInt("SystemTimeProvider_SecondsOffset", 2 * 86_400);
        StartPage.Game(12)(stage);
        stage.App.Run(2f);
        var chase = StartPage.Find<ChaseManager>();
        chase.TryPopupChase();
        return chase;
    }

    static void Hang(SceneObject window, AniWrapper[] pinatas, int index)
    {
        var pinata = pinatas[index % pinatas.Length];
        pinata.Object.SetActive(true);
        pinata.Play(PinataFigure.ENTER);
        var button = window.Find("backdrop")!.GetOrAdd<Button>();
        button.Clicked.RemoveAll();
        button.Clicked.Add(() => pinata.Play(PinataFigure.OPEN, () =>
        {
            pinata.Object.SetActive(false);
            Hang(window, pinatas, index + 1);
        }));
    }
}
