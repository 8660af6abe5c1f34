using Game;
using Newtonsoft.Json;
using Runtime;

namespace Gallery;

/// <summary>The chase event's pinatas and windows.</summary>
static class PinataPage
{
    /// <summary>The event's window, as its badge opens it.</summary>
    public static Action<Stage> Event(int collected, bool hasFlowers = false) => stage =>
    {
        var chase = Begin(stage, hasFlowers);
        chase.AddChaseBooster(collected);
        stage.App.Run(1f);
    };

    /// <summary>Its time is over while the player looks at it.</summary>
    public static void Over(Stage stage) => Begin(stage).SetActiveEndDate(DateTimeOffset.UnixEpoch);

    /// <summary>The same among the other windows.</summary>
    public static void Panel(Stage stage)
    {
        Begin(stage, hasFlowers: true);
        StartPage.Find<IPopupSystem>().CloseAllPopups();
        UIManager.Instance.ShowUI(ChaseEventMediator.s_view);
    }

    /// <summary>Pinatas that were reached and are still whole.</summary>
    public static Action<Stage> Waiting(bool hasFlowers = false) => stage =>
    {
        var chase = Begin(stage, hasFlowers);
        chase.AddChaseBooster(15);
        StartPage.Find<IPopupSystem>().CloseAllPopups();
        PinataClaimMediator.TryShow(chase, static () => UIUtility.ShowToast("On with the lobby!"));
    };

    /// <summary>What has fallen out of one; the player has it already.</summary>
    public static Action<Stage> Rewards(params RewardData[] rewards) => stage => WindowsPage.Open(stage, () =>
    {
        GameData.Instance.AddRewards([new(ERewardType.kGold, 1200), .. rewards]);
        PinataRewardsMediator.Show(rewards, static () => UIUtility.ShowToast("The next one!"));
    });

    /// <summary>A level has brought so much.</summary>
    public static Action<Stage> Collected(int before, int count) => stage =>
    {
        var chase = Begin(stage);
        chase.AddChaseBooster(before + count);
        StartPage.Find<IPopupSystem>().CloseAllPopups();
        PinataClaimMediator.Show(chase, count, count, static () => UIUtility.ShowToast("On with the result!"));
    };

    /// <summary>The game with an event in which the player has just taken part.</summary>
    static ChaseManager Begin(Stage stage, bool hasFlowers = false)
    {
        StartPage.AskForNoRating();
        Preferences.Current.SetInt("SystemTimeProvider_SecondsOffset", 2 * 86_400);
        var events = stage.App.Content.Load<ChaseConfigSO>(ChaseConfigSO.Address)!;
        SavedRecord.Save("pinataData", new ChaseData
        {
            eventConfig = JsonConvert.DeserializeObject<RMChaseEventConfig>(hasFlowers ? events.FlowerChaseConfig : events.CandyChaseConfig)!.eventConfig!,
            eventId = "gallery",
            endDate = "1970-01-04T15:00:00Z",
        });
        StartPage.Game(12)(stage);
        stage.App.Run(2f);
        var chase = StartPage.Find<ChaseManager>();
        chase.TryPopupChase();
        stage.App.Run(1f);
        return chase;
    }
}
