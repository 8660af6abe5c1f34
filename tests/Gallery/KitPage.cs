/*
 * Shows the parts of the kit in three windows: rewards with bars, a chest, and small effects. A
 * window is first built as a model, and Show then puts a copy of it on the high layer. Components
 * are therefore looked up in the copy and driven there, since changes to the model would no longer
 * be seen. Rewards and Chest draw on the same list of rewards, and Fill keeps the bars running in
 * the background.
 */
using Content;
using Kit;
using Runtime;

namespace Gallery;

/// <summary>What the live-operations kit brings for the windows of its features.</summary>
static class KitPage
{
    /// <summary>
    /// The pages refer to these rewards by their place in the list: 0 is the coins and 1 the
    /// hammer. Reordering them changes what the icons show.
    /// </summary>
    static readonly CallToActionList s_rewards = new()
    {
        IconId = "chest-gold",
        Description = "Treasure",
        Actions = [Reward("coins", "coins", 250), Reward("hammer", "booster_hammer", 2), Reward("broom", "booster_broom", 1), Reward("shuffle", "booster_refresh", 3)],
    };

    /// <summary>Icons, of which the chest tells what is in it, a bubble, and bars that fill again and again.</summary>
    public static void Rewards(Stage stage) => WindowsPage.Open(stage, () =>
    {
        var window = WindowFrame.Popup("kit rewards");
        window.AddBackdrop();
        var panel = window.AddPanel();
        panel.AddRibbon("Rewards", Paint.Purple);
        var row = panel.AddCard(542, 220).AddRow(170, 18);
        for (var i = 0; i < 3; i++)
            row.AddRewardIcon();
        panel.AddCountingBar();
        panel.AddSteppedBar(Paint.Yellow);
        var buttons = panel.AddRow(100);
        buttons.AddInfoBubble("Each step of the bar brings you a gift.");
        buttons.AddButton("Collect", icon: "coin");
        window.AddRewardTooltip();

        var shown = Show(window);
        // The three icons made in the loop above are addressed by number, so the loop has to make
        // at least three.
        var icons = shown.GetAllInChildren<RewardIcon>();
        icons[0].Setup(s_rewards, 0, isUseGenericIcon: false, multiplier: 1);
        icons[1].Setup(s_rewards, 0, isUseGenericIcon: true, multiplier: 3);
        icons[2].Setup(s_rewards, 1, isUseGenericIcon: false, multiplier: 1);
        icons[0].SetShineParticleView(true);
        // Not awaited, because Fill loops without end and the page would never be finished.
        Fill(shown).Forget();
    });

    /// <summary>A tap opens the chest. It comes again when it has gone.</summary>
    public static void Chest(Stage stage) => WindowsPage.Open(stage, () =>
    {
        var window = SceneObject.Dormant("kit chest", RectTransform.Filling());
        window.AddBackdrop();
        var template = App.Current.Content.Load<Template>("QuorvinVireo/chest")!;
        var chest = template.Copy(Show(window).Transform).Get<QvoChestAnimation>()!;
        // The handler is added before the first Begin. From then on each opened chest sets itself
        // up and shows itself again.
        chest.ChestOpenedEvent += Begin;
        Begin();

        void Begin()
        {
            chest.SetUp(s_rewards, new());
            chest.ShowChest();
        }
    });

    /// <summary>What moves by itself, a button to hold, and lines that wrap. A tap on "Collect" lets coins fly.</summary>
    public static void Effects(Stage stage) => WindowsPage.Open(stage, () =>
    {
        var window = WindowFrame.Popup("kit effects");
        window.AddBackdrop();
        var panel = window.AddPanel(picture: "panel-purple");
        panel.AddRibbon("Effects", Paint.Purple);
        var row = panel.AddCard(542, 170).AddRow(120, 26);
        AddSpot("gift").Add<QvoPulsator>(pulse => (pulse._minAmplitude, pulse._amplitude) = (0.8f, 0.25f));
        AddSpot("sign-settings").Add<Rotate>(turn => turn._direction = new(0, 0, 60));
        var gem = AddSpot("star");
        // The fade needs the picture's own Image, which AddSpot has already added.
        gem.Add<AlternateAlpha>(fade => (fade._from, fade._speed, fade._image) = (0.2f, 1.2f, gem.Get<Image>()));
        AddSpot("heart").Add<BubbleAnimation>(bubble => (bubble._distance, bubble._amplitude, bubble._duration, bubble._frequency) = (40, 10, 2, 3));
        AddWords(panel);
        var buttons = panel.AddRow();
        AddHolding(buttons);
        buttons.AddButton("Collect", icon: "coin");
        App.Current.Content.Load<Template>("CollectEffectCamera")!.Copy();

        var shown = Show(window);
        // Takes the last button in the window, which is "Collect" as long as no other button is
        // added after it.
        var collect = shown.GetAllInChildren<Button>()[^1];
        // The position is read at the click, so the coins start from where the button stands then.
        collect.Clicked.Add(() => RewardCollectViewer.Instance!.CreateCustomCollectEffect("coins", QvoExtensions.ToSprite("coins"), 15, collect.Transform.Position).Forget());
        // The count lives in a local that the handler captures, so it goes on from one hold to the
        // next: 1, 2, 3.
        var (holding, count) = (shown.GetInChildren<HoldClickableButton>()!, 0);
        holding.OnHoldClicked.Add(() =>
        {
            holding.Object.GetInChildren<Text>()!.Value = $"{++count}";
            AddStars(holding.Object);
        });

        // Returns the picture inside the part and not the part itself. The effects then move and
        // scale the picture, while its cell of 96 in the row stays still.
        SceneObject AddSpot(string picture) => row.AddPart(picture, 96, 96).AddPicture(picture, 96).Object;
    });

    static void AddWords(SceneObject panel)
    {
        var words = panel.AddChild("words", RectTransform.At(0, 0, 542, 100));
        words.Add<GridLayoutGroupWithVariableCellSize>(group => group._childAlignment = Alignment.Center);
        foreach (var word in new[] { "Hammer", "Broom", "Another hole", "Shuffle", "One more box", "Coins" })
        {
            var chip = words.AddChild(word, RectTransform.At(0, 0, 10, 10));
            chip.Add<Image>(image => image._sprite = Art.Sprite("button-small-blue"));
            // The width grows with the word: "Coins" gets 60 + 5 * 16 = 140 and "Another hole"
            // 252. Together the chips are wider than the 542 of the group, which makes the lines
            // wrap.
            chip.Add<LayoutElement>(element => element._preferred = new(60 + word.Length * 16, 66));
            chip.AddHeadline(word, 28, Paint.Blue.Edge(), RectTransform.Filling(14, 14, 14, 8));
        }
    }

    static void AddStars(SceneObject source)
    {
        // Each hold gets a holder of its own. It is set to be destroyed on completion, so holders
        // do not pile up on the button.
        var stars = source.AddSpot(0, 0);
        var star = stars.AddSpot(0, 0).AddPicture("star", 60);
        // The star serves as the pattern for the effect, so it is switched off and not seen
        // itself.
        star.Object.SetActive(false);
        stars.Add<StarEffect>(effect =>
        {
            (effect._starPrefab, effect._amount, effect._destroyOnComplete) = (star, 9, true);
            (effect._radius, effect._maxExtraRadius, effect._duration, effect._maxExtraDuration) = (130, 70, 0.7f, 0.4f);
            (effect._minScale, effect._maxScale) = (0.5f, 1.1f);
        });
    }

    static void AddHolding(SceneObject row)
    {
        var face = row.AddPart("hold", 250, 108);
        face.Add<Image>(image => image._sprite = Art.Sprite("button-yellow"));
        face.AddHeadline("Hold me", 40, Paint.Yellow.Edge(), RectTransform.Filling(20, 22, 20, 10));
        face.Add<HoldClickableButton>();
    }

    static async Task Fill(SceneObject window)
    {
        var (counting, stepped) = (window.GetInChildren<ProgressBarWithText>()!, window.GetInChildren<SegmentedProgressBar>()!);
        // The same five as in the loop below, where each round fills one segment.
        stepped.Setup(5);
        for (var step = 0; ; step = (step + 1) % 5)
        {
            // Not awaited, so both bars move together. In the first round this one goes to 0.2 and
            // the other from 0 to 4 of 20; in the fifth they reach 1 and 20, and then start over.
            stepped.SetProgress((step + 1) / 5f, 0.5f).Forget();
            await counting.SetProgress(step * 4, step * 4 + 4, 20, 0.4f);
            // The pause is tied to the life of the bar, as the loop itself has no end.
            await Frames.Seconds(0.8f, counting.Life);
        }
    }

    /// <summary>
    /// Returns the copy on the layer, the one that callers have to work with.
    /// </summary>
    static SceneObject Show(SceneObject window) => window.Copy(UIRoot2d.Instance!.GetLayer(UILayer.HighLayer));

    static CallToAction Reward(string type, string sprite, int amount) => new() { Type = type, Sprite = sprite, Parameters = new() { ["amount"] = amount } };
}
