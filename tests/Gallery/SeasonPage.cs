using Kit;

namespace Gallery;

/// <summary>The season pass in its windows, as the game's own settings make it, in each of its states.</summary>
static class SeasonPage
{
    /// <summary>The season's own window.</summary>
    /// <param name="keys">What the player has won in it.</param>
    /// <param name="claimed">So many milestones were dealt with.</param>
    public static Action<Stage> With(int keys, int claimed = 0, bool hasPremium = false) => In(season =>
    {
        season.AddPoints(keys);
        if (hasPremium)
            season.PremiumTier!.SetAsPurchased();
        foreach (var milestone in season.Milestones.Milestones.Take(claimed))
            milestone.TryClaimAll();
        season.ForcePop();
    });

    /// <summary>With a third tier, chests, and a bonus that can be claimed.</summary>
    /// <param name="announces">A popup says that the bonus has begun.</param>
    /// <param name="isBought">The player has all three rows.</param>
    public static Action<Stage> Rich(bool announces, bool isBought = false) => In(season =>
    {
        var config = season.PassConfig;
        var (free, premium) = (config.Tiers!.Free!, config.Tiers.Premium! with { Rewards = [Coins(800), .. config.Tiers.Premium.Rewards] });
        var rich = new PassFeatureModel(config with
        {
            Base = config.Base! with { Id = "rich" },
            Tiers = new() { Free = free, Premium = premium, PremiumPlus = premium with { Rewards = [] }, BuyAll = premium with { Rewards = [Row("0"), Row("1"), Coins(1300)] } },
            BonusMilestone = new() { MaxClaimCount = -1, Rewards = [Coins(100)], ShowUnlockPopup = announces, UnlockHeaderText = config.BonusMilestone!.UnlockHeaderText },
            Milestones = [.. config.Milestones.Take(6).Select(static (milestone, i) => milestone with
            {
                MilestoneId = $"rich {i}",
                Rewards = milestone.Rewards! with { PremiumPlus = new() { Rewards = [Coins(250), .. milestone.Rewards.Premium!.Rewards], Sprite = i % 2 == 0 ? "chest-gold" : "" } },
            })],
        });
        Preferences.Current.SetText("Pass.LastSeasonId", rich.ID);
        rich.AddActivationDate("gallery", VireoTime.Now);
        if (isBought)
            foreach (var tier in new[] { EPassTier.Premium, EPassTier.PremiumPlus })
                rich.GetTier(tier)!.SetAsPurchased();
        rich.AddPoints(48);
        rich.ForcePop();
    });

    /// <summary>The season's button, to which keys fly when the player has come far enough.</summary>
    public static Action<Stage> Button(int level) => In(season =>
    {
        QuorvinVireo.Api.SetProperty("level", level);
        var root = Runtime.UIRoot2d.Instance!.GetLayer(Runtime.UILayer.HighLayer).Object;
        var row = root.AddChild("buttons", RectTransform.At(0, 200, 600, 140));
        row.Add<RowLayout>(line => (line._spacing, line._childAlignment) = (60, Alignment.Center));
        QuorvinVireo.Api.SetContainer(season.ParentIDs![0], row.Transform);
        Pass.Current.KeyParent = root.AddChild("keys", RectTransform.At(0, -200, 0, 0)).Transform;
        season.MarkPassFTUE();
        if (season.IsUnlocked)
            Motion.After(0.5f, () => season.AddPoints(9));
    });

    /// <summary>A level was won, which brings keys.</summary>
    public static void Won(Stage stage)
    {
        Preferences.Current.SetInt("Pass.hasSeenFtueEver", 1);
        StartPage.Level(15)(stage);
        StartPage.Find<Game.BankManager>().SetOpened();
        stage.App.Run(4f);
        StartPage.Find<Game.ILevelManager>().Over(success: true);
    }

    public static void Info(Stage stage) => In(static season =>
        new PassInfoViewController(season).SmartShow(QuorvinVireo.Api.WindowController.WindowParent, ETriggeredBy.Empty).Forget())(stage);

    public static void Start(Stage stage) => In(static season => new PassStartModel(new() { Base = Header("welcome"), PassID = season.ID }).ForcePop())(stage);

    /// <summary>What the season owes, in a list or in a chest.</summary>
    public static Action<Stage> Owed(string theme) => In(season =>
    {
        season.AddPoints(60);
        season.PremiumTier!.SetAsPurchased();
        new PassUnclaimedModel(new() { Base = Header("owed") with { Theme = theme }, PassID = season.ID }).ForcePop();
    });

    static ConfigReward Coins(int amount) => new() { RewardType = "coins", IconId = "Gold_002", TitleId = Runtime.GameUtil.Grouped(amount), Arguments = [$"{amount}"] };

    static ConfigReward Row(string tier) => new() { RewardType = PassRewardAction.Type, IconId = "pass", Arguments = [tier] };

    static ConfigBase Header(string id) => new() { Id = id, Theme = "default", Duration = -1, Window = new(), Widget = new() { ShowWidget = false } };

    static Action<Stage> In(Action<PassFeatureModel> show) => stage =>
    {
        Preferences.Current.DeleteAll();
        OffersPage.Open(stage, (api, _) =>
        {
            api.SetProperty("level", 40);
            var season = Pass.Current.Seasons.First();
            season.AddActivationDate("gallery", VireoTime.Now);
            season.TrySwitchActiveState();
            show(season);
        });
    };
}
