/*
 * Follows a gift from a record in the player's data to the cash it brings. Drop writes records,
 * Begin signs in and reports the game ready, and Shown runs the app and counts the rewards in the
 * open window. The tests then click claim or close and compare Cash and the keys left over.
 * Restart keeps the stored data, which shows whether a gift comes back or is given twice.
 * BrokenLine takes the place of the server functions to lose a claim at a chosen point.
 */
using Kit;
using Newtonsoft.Json.Linq;
using Services;

namespace Tests;

/// <summary>What the support writes among a player's data, up to the player's hands.</summary>
public sealed class SupportGiftTests : IDisposable
{
    // Its window was pasted twice, and shows each gift once.
    readonly TestKit _kit = new(
        """{"qvoCustomerSupportProperties": {"events": [{"base": {"id": "gift", "duration": -1}}, {"base": {"id": "gift", "duration": -1}}]}}""",
        static api => api.SetWindowParentAsRectTransform(true),
        pack: static package => package.Bundle("customersupport-default").AddTemplate("window", MakeWindow(), "customersupport-default/window"));

    /// <summary>
    /// Adds up what was given and is kept over a restart, so the tests expect totals: 4 and later 3
    /// more make 7.
    /// </summary>
    static int Cash => TestCashReward.Pref;

    /// <summary>
    /// A window that is current but not shown counts as none.
    /// </summary>
    CustomerSupportWindowView? Window => _kit.Api.WindowController.CurrentlyShownWindow is CustomerSupportWindowView { IsShown: true } window ? window : null;

    public void Dispose() => _kit.Dispose();

    [Fact]
    public void Who_can_do_without_the_players_values_gets_none_while_the_cloud_is_away()
    {
        var store = LocalPlayerData.Current;
        var saving = Task.WhenAll(store.Save("a", "1"), store.Save("b", "2"));
        Assert.True(_kit.App.RunUntil(() => saving.IsCompletedSuccessfully));
        // A key without a value, such as "gone", is left out and is no error.
        Assert.Equal("a1 b2, b2, a1", Fetched());

        // A failing store gives three empty results, not exceptions, and each of the three calls
        // logs one error.
        store.Failure = "away";
        Assert.Equal(", , ", Fetched());
        Assert.Equal(3, _kit.Errors.Count(text => text.Contains("CloudSave failed")));

        string Fetched() => string.Join(", ", new[]
        {
            CustomerSupportCalvixCloudSaveWrapper.FetchAllAsync(),
            CustomerSupportCalvixCloudSaveWrapper.FetchSingleAsync("b"),
            CustomerSupportCalvixCloudSaveWrapper.FetchMultipleAsync(["a", "gone"]),
        }.Select(fetch => string.Join(' ', _kit.App.Await(fetch).Select(value => value.Key + value.Value))));
    }

    [Fact]
    public void Gifts_come_one_after_the_other_and_again_until_they_are_taken()
    {
        // Gifts come by the number in their key: 20, 300, 1000, where sorting as text would put
        // 1000 first. They hold 2, 1 and 0 rewards, so Shown tells which one is open; the empty
        // gift gets a window too.
        Drop(("op_cs_300", Gift(3)), ("op_cs_20", Gift(2, 2)), ("op_cs_1000", Gift()));
        _kit.Api.HoldsWindows = true;
        Begin();
        Assert.Equal(-1, Shown());
        _kit.Api.HoldsWindows = false;
        Assert.Equal(2, Shown());
        Assert.True(_kit.Api.CustomerSupport().IsWindowShown);
        // Claiming twice and then closing must count as one claim: 2 + 2 make 4 cash, and the gift
        // 300 is next.
        Window!._claimButton.Click();
        Window._claimButton.Click();
        Window._closeButton!.Click();
        Assert.Equal(1, Shown());
        Assert.Equal(4, Cash);
        // Looking for them again changes nothing.
        _kit.Api.CustomerSupport().TriggerRescan();
        _kit.App.Run(2f);
        // Closed without a claim, gift 300 makes way for the empty one and stays away until the
        // next start.
        Window!._closeButton!.Click();
        Assert.Equal(0, Shown());
        Window!._claimButton.Click();
        Assert.Equal(-1, Shown());

        _kit.Restart();
        Begin();
        Assert.Equal(1, Shown());
        Window!._claimButton.Click();
        Assert.Equal((-1, 7, false), (Shown(), Cash, _kit.Api.CustomerSupport().IsWindowShown));
        // Claimed gifts leave no key behind, neither their own nor one for the claim.
        Assert.Empty(_kit.App.Await(Publisher.PlayerData.ListKeys()));
        Assert.Empty(_kit.Errors);
    }

    /// <summary>
    /// With "question" the server never hears of the claim; with "answer" it has carried it out but
    /// the game sees an error; with "end" the call never returns. If killed, the game must also
    /// carry the open claim over a restart.
    /// </summary>
    [Theory]
    [InlineData("question", false)]
    [InlineData("question", true)]
    [InlineData("answer", false)]
    [InlineData("answer", true)]
    [InlineData("end", false)]
    public void A_gift_is_given_once_whatever_is_lost_on_the_way(string lost, bool isKilled)
    {
        Drop(("op_cs_1", Gift(5)));
        Begin();
        // Comes after Begin, so only the claim meets the broken line.
        App.Current.SetState<IServerFunctions>(new BrokenLine(lost));
        Assert.Equal(1, Shown());
        Window!._claimButton.Click();
        // Long enough for the game to give up on a call that never ends. The gift is then still
        // shown and not paid, and the window can be closed.
        _kit.App.Run(11f);
        Assert.Equal((1, 0, true), (Shown(), Cash, Window!._closeButton!.Interactable));

        if (isKilled)
        {
            _kit.Restart();
            Begin();
            Assert.Equal(1, Shown());
        }
        App.Current.SetState<IServerFunctions>(LocalFunctions.Current);
        // The server may have noted this claim already. Trying again must still pay the 5, and the
        // start after that must not pay them twice.
        Window._claimButton.Click();
        Assert.Equal((-1, 5), (Shown(), Cash));

        _kit.Restart();
        Begin();
        Assert.Equal((-1, 5), (Shown(), Cash));
    }

    [Fact]
    public void What_another_device_has_taken_is_not_given_again()
    {
        Drop(("op_cs_1", Gift(5)));
        Begin();
        Assert.Equal(1, Shown());
        // Claims the key under another claimId first. The player's own claim is then refused: no
        // cash, and the window stays until it is closed.
        _kit.App.Await(Publisher.Functions.Call("ClaimCustomerSupportKey", new Dictionary<string, object?> { ["key"] = "op_cs_1", ["claimId"] = "other" }));
        Window!._claimButton.Click();
        Assert.Equal((1, 0), (Shown(), Cash));
        Window._closeButton!.Click();
        Assert.Equal(-1, Shown());
    }

    [Fact]
    public void A_gift_is_the_players_and_its_window_goes_also_when_its_rewards_fail_on_the_screen()
    {
        Drop(("op_cs_1", Gift(5)));
        Begin();
        Assert.Equal(1, Shown());
        // Only the show on the screen fails here. The cash arrives and the window closes all the
        // same, so neither may depend on Collect succeeding.
        Window!._bundleView = Window.Object.Add<FailingRewards>();
        Window._claimButton.Click();
        Assert.Equal((-1, 5), (Shown(), Cash));
    }

    /// <summary>
    /// Keys without the prefix or a number and records already claimed are passed over silently; a
    /// broken gift is logged. One bad reward stops the whole gift: the valid 5 beside "two" isn't
    /// paid either.
    /// </summary>
    [Theory]
    [InlineData("op_cs_", """{"rewards": {}}""", null)]
    [InlineData("op_cs_soon", """{"rewards": {}}""", null)]
    [InlineData("gift_1", """{"rewards": {}}""", null)]
    [InlineData("op_cs_1", "__claimed__", null)]
    [InlineData("op_cs_1", "{ half a gift", "'op_cs_1' can't be read")]
    [InlineData("op_cs_1", """{"rewards": {"a": {"rewardType": "test-cash", "arguments": ["-5"]}}}""", "reward 'test-cash' of 'op_cs_1' can't be given")]
    [InlineData("op_cs_1", """{"rewards": {"a": {"rewardType": "test-cash", "arguments": ["5"]}, "b": {"rewardType": "test-cash", "arguments": ["two"]}}}""", "test-cash")]
    [InlineData("op_cs_1", """{"rewards": {"a": {"rewardType": "test-cash", "arguments": ["5"]}, "b": {"rewardType": "test-cash"}}}""", "test-cash")]
    public void What_is_no_gift_or_cannot_be_given_is_left_alone(string key, string text, string? told)
    {
        Drop((key, text));
        Begin();
        Assert.Equal((-1, 0), (Shown(), Cash));
        Assert.Equal(told != null, _kit.Errors.Any());
        // Passes on an empty list, so told is not used in the cases where it is null.
        Assert.All(_kit.Errors, error => Assert.Contains(told!, error));
        // Unusable records stay where they are; only one marked as claimed is cleared away.
        Assert.Equal(text != "__claimed__", _kit.App.Await(Publisher.PlayerData.ListKeys()).Contains(key));
    }

    [Fact]
    public void A_gift_is_given_as_far_as_the_game_knows_it_and_the_rest_when_it_does()
    {
        // An unknown reward type is treated unlike a bad argument: the 5 cash are paid, and the 2
        // pearls are kept for later.
        Drop(("op_cs_1", """{"rewards": {"a": {"rewardType": "test-cash", "arguments": ["5"]}, "b": {"rewardType": "pearls", "arguments": ["2"]}}}"""));
        Begin();
        Assert.Equal(1, Shown());
        Window!._claimButton.Click();
        Assert.Equal((-1, 5), (Shown(), Cash));

        _kit.Restart();
        // Making the type known is enough to pay the rest, without a window or a click: 5 + 2 = 7.
        _kit.Api.SetRewardType("pearls", new TestCashReward());
        _kit.App.Run(1f);
        Assert.Equal(7, Cash);
    }

    /// <summary>
    /// Gift(2, 2) makes the rewards "cash 0" and "cash 1" of 2 each; the index keeps the names
    /// apart. Gift() gives an empty rewards object.
    /// </summary>
    static string Gift(params int[] amounts) => new JObject
    {
        ["rewards"] = new JObject(amounts.Select((amount, i) => new JProperty($"cash {i}", new JObject { ["rewardType"] = "test-cash", ["arguments"] = new JArray(amount) }))),
    }.ToString();

    void Drop(params (string Key, string Text)[] records)
    {
        foreach (var (key, text) in records)
            Publisher.PlayerData.Save(key, text).Forget();
        // The saves are not awaited, so the app has to run before the records can be relied on.
        _kit.App.Run(1f);
    }

    /// <summary>
    /// Needed after each start before a window can come, as a restart brings a new screen.
    /// </summary>
    void Begin()
    {
        _kit.App.Await(Publisher.Account.SignIn());
        QvoCoreApi.SetWindowParent(_kit.Api, new SceneObject("screen", RectTransform.Filling()).Add<Canvas>().Transform);
        QvoCoreApi.SetGameAsReady(_kit.Api);
    }

    /// <summary>How many rewards the window shows by now; -1 without a window.</summary>
    int Shown()
    {
        // Lets windows finish opening or closing first, so each call also moves the app's time on.
        _kit.App.Run(3f);
        return Window?._bundleView.RewardsParent.Children.Count(reward => !reward.Object.IsDestroyed) ?? -1;
    }

    static SceneObject MakeWindow()
    {
        var window = SceneObject.Dormant("gift", RectTransform.Filling());
        // The template sits beside "rewards", not within it, so Shown doesn't count it.
        var reward = window.AddChild("reward", RectTransform.Filling());
        reward.Add<OfferRewardView>();
        var rewards = window.AddChild("rewards", RectTransform.Filling()).Transform;
        var bundle = window.Add<CustomerSupportBundleView>(view => (view._rewardViewTemplate, view._rewardsParent) = (reward, rewards));
        var (claim, close) = (window.AddChild("claim", RectTransform.Filling()).Add<Button>(), window.AddChild("close", RectTransform.Filling()).Add<Button>());
        window.Add<CustomerSupportWindowView>(view => (view._bundleView, view._claimButton, view._closeButton) = (bundle, claim, close));
        return window;
    }

    sealed class FailingRewards : CustomerSupportBundleView
    {
        public override Task Collect() => throw new InvalidOperationException("There is nothing to fly to.");
    }

    /// <summary>Loses the question on its way to the server, the answer on its way back, or even the news that there will be none.</summary>
    sealed class BrokenLine(string lost) : IServerFunctions
    {
        public async Task<JToken?> Call(string function, IReadOnlyDictionary<string, object?> arguments, string module = "")
        {
            // In every case but "question" the real function runs first, so the claim stands on
            // the server although the caller never learns of it.
            if (lost != "question")
                await LocalFunctions.Current.Call(function, arguments, module);
            // This wait never ends, so the exception below is not reached and the caller needs a
            // time limit of its own.
            if (lost == "end")
                await new TaskCompletionSource().Task;
            throw new ServiceException("The line is broken.");
        }
    }
}
