/*
 * Checks how rewards appear on the screen: as icons, in tooltip rows, as scattered pictures and
 * out of a chest. The views are built by hand from scene objects with their fields filled in, then
 * driven by clicks and by steps of the app. Animations need those steps to reach their callbacks,
 * so results are read after running the app; splitting rows is plain arithmetic and needs no app.
 */
using Kit;

namespace Tests;

public class RewardViewTests
{
    /// <summary>
    /// Amounts follow the position: Claim("coins", "gems") holds 50 coins and 100 gems, so a test
    /// can tell them apart by number.
    /// </summary>
    static CallToActionList Claim(params string[] types) => new()
    {
        Description = "Treasure",
        Actions = [.. types.Select((type, i) => new CallToAction { Type = type, Parameters = new() { ["amount"] = (i + 1) * 50 } })],
    };

    static Text Text() => new SceneObject("text", new RectTransform()).Add<Text>();

    static RewardIcon Icon()
    {
        // The size matters: the tooltip offset expected below belongs to an icon of 100 by 100.
        var item = new SceneObject("icon", RectTransform.At(0, 0, 100, 100));
        return item.Add<RewardIcon>(icon => (icon._icon, icon._button, icon._currentAmount, icon._description) =
            (item.Add<Image>(), item.Add<Button>(), Text(), Text()));
    }

    [Fact]
    public void Only_an_icon_for_several_rewards_tells_on_a_tap_what_they_are()
    {
        using var kit = new TestKit();
        var told = new List<(Vector3, CallToActionList, int)>();
        RewardIcon.OnRewardInfoClicked += (_, offset, list, multiplier) => told.Add((offset, list, multiplier));
        var (icon, claim) = (Icon(), Claim("coins", "gems"));

        // Index 1 picks the gems, hence 100. The multiplier of 3 doesn't change the shown amount,
        // and the tap raises no event.
        icon.Setup(claim, 1, isUseGenericIcon: false, multiplier: 3);
        icon._button!.Click();
        Assert.Equal(("100", true, false, 100, 0), (icon._currentAmount!.Value, icon._currentAmount.Object.IsActive, icon._description!.Object.IsActive, icon.Amount, told.Count));

        // The generic icon stands for the whole list: it shows the description, hides the amount
        // and reports 0. Its tap hands on the list with the multiplier, which the receiver has to
        // apply.
        icon.Setup(claim, 0, isUseGenericIcon: true, multiplier: 3);
        icon._button.Click();
        Assert.Equal(("Treasure", false, 0), (icon._description.Value, icon._currentAmount.Object.IsActive, icon.Amount));
        Assert.Equal([(new(50, 25, 0), claim, 3)], told);
    }

    /// <summary>
    /// With a gap on both sides of each plus, two rewards take 100 + 10 + 20 + 10 + 100 = 240 and
    /// three take 380. So 280 holds two and 390 three. A room of 50 is too small even for one, yet
    /// each line still gets one.
    /// </summary>
    [Theory]
    [InlineData(3, 280, "2 1")]
    [InlineData(3, 390, "3")]
    [InlineData(2, 50, "1 1")]
    [InlineData(1, 280, "1")]
    public void Tooltips_break_their_rewards_into_lines(int count, float room, string expected) =>
        Assert.Equal(expected, string.Join(' ', TooltipController.SplitIntoRows(count, room, reward: 100, plus: 20, spacing: 10)));

    [Fact]
    public void Pictures_scatter_by_turns_and_are_collected_one_by_one()
    {
        using var app = TestApp.New();
        var (a, b) = (Sprite.Of(Texture.FromPng("a", 1, 1, [])), Sprite.Of(Texture.FromPng("b", 1, 1, [])));
        var parent = new SceneObject("parent", new RectTransform());
        var icon = SceneObject.Dormant("icon", new RectTransform());
        icon.Add<Image>();
        var config = new SpawnObjectfForScatterConfig { _minRadius = 20, _maxRadius = 30, _rewardAmount = 5, _rewardIconPrefab = new("icon", icon) };
        var (scattered, started, isOver) = (0, 0, false);
        // Three of a and one of b make four pictures; the _rewardAmount of 5 has no part in that
        // number.
        var animation = new ScatterAndCollectRewardAnimation(parent.Add<DontDestroy>(), default, new(100, 0, 0), [(3, a), (1, b)], parent.Transform);
        animation.OnScatterFinished += count => scattered = count;
        animation.OnCollectedStarted += () => started++;

        animation.Play(config, new() { _duration = 0.2f }, new() { _duration = 0.3f }, () => isOver = true);
        // The kinds take turns until one runs out, which gives a, b, a, a. The pictures exist as
        // soon as Play returns.
        Assert.Equal([a, b, a, a], parent.GetAllInChildren<Image>().Select(image => image.Sprite));
        Assert.True(app.RunUntil(() => isOver));
        // One more step lets the last picture leave the parent before its children are counted.
        app.Step(0.1f);

        // The scatter reports its total of 4, while the start of collecting is raised once for
        // each picture.
        Assert.Equal((4, 4, 0), (scattered, started, parent.Transform.ChildCount));
    }

    [Fact]
    public void A_chest_shows_each_reward_once_however_often_it_is_tapped()
    {
        using var kit = new TestKit();
        var root = SceneObject.Dormant("chest", new RectTransform());
        var button = root.Add<Button>();
        var amount = root.AddChild("amount", new RectTransform()).Add<Text>();
        var view = root.Add<QvoChestRewardView>(v => (v._image, v._text) = (root.AddChild("reward", new RectTransform()).Add<Image>(), amount));
        var (animator, events) = (root.Add<Animator>(), root.Add<QvoChestAnimatorEvents>());
        root.Add<QvoChestAnimation>(c =>
        {
            (c._animator, c._openChestButton, c._chestAnimatorEvents, c._rewardView, c._enableAudio) = (animator, button, events, view, false);
            (c._mainChestImage, c._lidChestImage, c._upperChestImage) = (view._image, view._image, view._image);
        });
        // The test works on a copy, so it must read the text through chest._rewardView; view still
        // belongs to the template.
        var chest = new Template("chest", root).Copy().Get<QvoChestAnimation>()!;
        var (shown, ends) = (new List<string>(), 0);
        chest.ChestOpenedEvent += () => ends++;
        chest.SetUp(Claim("coins", "gems"), new());
        chest.ShowChest();

        chest._openChestButton!.Click();
        kit.App.Step(0.1f);
        // The second tap comes while the first is still at work. It must neither skip a reward nor
        // repeat one.
        chest._openChestButton.Click();
        kit.App.RunUntil(() =>
        {
            // Notes a text only when it changes. Two equal amounts in a row would look like one,
            // so the claim needs different ones.
            if (chest._rewardView!._text!.Value is { Length: > 0 } text && shown.LastOrDefault() != text)
                shown.Add(text);
            return ends > 0;
        });
        // Gives a second ChestOpenedEvent time to come, which would make ends 2.
        kit.App.Step(5f);

        Assert.Equal((1, "50 100"), (ends, string.Join(' ', shown)));
    }
}
