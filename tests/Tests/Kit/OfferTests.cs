/*
 * Plays offers from settings to granted gems, mostly on the models and in some tests through real
 * windows and buttons. Settings builds the JSON, Open starts a kit with the reward and purchase
 * types, Buy claims a bundle, and Shown writes the row as text for comparing. Gems are counted in
 * Preferences, so the sum outlives a restart and shows how often something was really granted.
 * Offers are started either directly with AddActivationDate or by the lobby trigger, and time must
 * pass before the change can be seen. Restart stands for closing and opening the program; TakeRest
 * keeps what was stored at one moment for a later start.
 */
using Content;
using Kit;
using Newtonsoft.Json.Linq;
using Services;

namespace Tests;

public class OfferTests
{
    /// <summary>An endless offer of free bundles, each with a gem and to be had once, and another offer.</summary>
    /// <param name="offer">What the first offer has besides.</param>
    /// <param name="bundle">What its first bundle has besides.</param>
    static string Settings(string offer = "{}", string bundle = "{}", string ids = "b1 b2 b3") => JObject.FromObject(new
    {
        qvoAllPurchaseBundleKeys = new[] { "bundles" },
        bundles = new { bundles = new[] { "b1", "b2", "b3", "all" }.Select(id => Merge(Bundle(id), id == "b1" ? bundle : "{}")) },
        qvoAllOfferKeys = new[] { "offers" },
        offers = new { events = new[] { Merge(Offered("offer", ids.Split(' ')), offer), JObject.FromObject(Offered("other", "b2")) } },
    }).ToString();

    /// <summary>
    /// A bundle gives one gem, so the number of gems equals the number of grants.
    /// </summary>
    static object Bundle(string id) => new
    {
        bundleId = id,
        totalMaxClaims = 1,
        rewards = new[] { new { rewardType = "gems", iconId = "gem", arguments = new[] { "1" } } },
    };

    /// <summary>
    /// A duration of -1 has no end; tests that need an end put their own hours over it.
    /// </summary>
    static object Offered(string id, params string[] bundles) => new { @base = new { id, duration = -1 }, purchaseBundleIds = bundles };

    static JObject Merge(object usual, string own)
    {
        var merged = JObject.FromObject(usual);
        // Json.NET would append arrays by default. Replacing them lets a test hand in an empty or
        // shorter list of bundles or other rewards.
        merged.Merge(JObject.Parse(own), new() { MergeArrayHandling = MergeArrayHandling.Replace });
        return merged;
    }

    static TestKit Open(string settings, Action<Package>? pack = null, Action<OfferBundlePurchaseSuccessedEvent>? sold = null) => new(
        settings,
        api =>
        {
            // Added before the kit starts up, so that it also hears of purchases that are
            // delivered during the start.
            if (sold != null)
                api.Broadcaster.Add(sold);
            api.SetRewardType("gems", new Gems());
            api.SetRewardType("crown", new Crown());
            api.SetPurchaseType("iap", new IAP_PurchaseAction());
            api.SetSprite("gem", Sprite.Of(Texture.FromPng("gem", 1, 1, [])));
        },
        pack: pack);

    /// <summary>
    /// Needed wherever a bundle has the price type "iap"; without the products the offer is left
    /// out.
    /// </summary>
    static string WithProducts(string settings) => Merge(JObject.Parse(settings), CashierTests.Products).ToString();

    /// <summary>Brings the offer anew on each of two days.</summary>
    const string Daily = """
        {
            "qvoAllFunnelKeys": ["funnels"],
            "funnels": {"funnels": [{"funnelId": "row", "events": ["offer"], "schedule": [
                {"startTime": "2030-01-07T00:00:00Z", "endTime": "2030-01-08T00:00:00Z"},
                {"startTime": "2030-01-08T00:00:00Z", "endTime": "2030-01-09T00:00:00Z"}]}]},
            "qvoAllTriggers": {"triggers": [{"triggerId": "open", "calendarFunnelsIds": ["row"]}]},
            "qvoAllGameTriggers": {"gameTriggers": [{"gameTriggerId": "lobby", "triggerIds": ["open"]}]}
        }
        """;

    /// <summary>Brings the offer anew whenever its time is over.</summary>
    const string Whenever = """
        {
            "qvoAllFunnelKeys": ["funnels"],
            "funnels": {"funnels": [{"funnelId": "row", "events": ["offer"], "stickyOffersEnabled": false}]},
            "qvoAllTriggers": {"triggers": [{"triggerId": "open", "funnelIds": ["row"]}]},
            "qvoAllGameTriggers": {"gameTriggers": [{"gameTriggerId": "lobby", "triggerIds": ["open"]}]}
        }
        """;

    /// <summary>
    /// Looked up anew at each use, because a restart builds new models. Do not hold on to a model
    /// across a restart.
    /// </summary>
    static OfferModel Offer => GenericOffers.Offers["offer"];

    /// <summary>The bundles in their order; in brackets those that are closed, with a cross those that are used up.</summary>
    static string Shown => string.Join(' ', Offer.BundleModels.Select(bundle => (bundle.IsLocked, bundle.IsActive) switch
    {
        (true, _) => $"({bundle.ID})",
        (_, false) => bundle.ID + "x",
        _ => bundle.ID,
    }));

    /// <summary>
    /// Buys without a window. A bundle that is locked or used up simply gives nothing, which some
    /// tests rely on.
    /// </summary>
    static void Buy(PurchaseBundleModel bundle) => bundle.Purchase(Offer, new(ETriggeredBy.WidgetClick));

    /// <summary>
    /// Claimed bundles stay with a cross by default, leave with 'Never', and go to the end as a
    /// numbered copy with autoRepeatBundles. In the last case taking b1 gives "b2 (b3) (b1-copy1)":
    /// the next one opens and the copy waits its turn.
    /// </summary>
    [Theory]
    [InlineData("{}", "b1 b2 b3", "b1x b2 b3", "b1x b2x b3", "b1x b2x b3x")]
    [InlineData("{'lockBundlesInSequence': true}", "b1 (b2) (b3)", "b1x b2 (b3)", "b1x b2x b3", "b1x b2x b3x")]
    [InlineData("{'claimedType': 'Never'}", "b1 b2 b3", "b2 b3", "b3", "")]
    [InlineData("{'autoRepeatBundles': true, 'lockBundlesInSequence': true}",
        "b1 (b2) (b3)", "b2 (b3) (b1-copy1)", "b3 (b1-copy1) (b2-copy1)", "b1-copy1 (b2-copy1) (b3-copy1)")]
    public void Bundles_open_and_move_up_as_the_player_claims_them(string offer, params string[] shown)
    {
        using var kit = Open(Settings(offer));

        Assert.Equal(shown[0], Shown);
        for (var step = 1; step < shown.Length; step++)
        {
            Buy(Offer.BundleModels.First(bundle => bundle.IsActive));
            Assert.Equal(shown[step], Shown);
            // The same row has to come back from the saves after each step, not only at the end.
            kit.Restart();
            Assert.Equal(shown[step], Shown);
        }

        Assert.Equal(3, Preferences.Current.GetInt("gems"));
        // Only a row that repeats still has something to claim after three purchases; the others
        // are finished.
        Assert.Equal(shown[^1].Contains("copy"), Offer.IsActive);
    }

    /// <summary>
    /// The faults lie in the first offer or in b1, and "other" uses only b2, so it has to survive
    /// all of them. The message must name the fault, since the offer itself just vanishes.
    /// </summary>
    [Theory]
    [InlineData("{}", "{}", "b1 gone", "references missing bundle 'gone'")]
    [InlineData("{}", "{'rewards': [{'rewardType': 'pearls', 'iconId': 'gem', 'arguments': ['1']}]}", "b1", "wrong reward type 'pearls'")]
    [InlineData("{}", "{'rewards': [{'rewardType': 'gems', 'iconId': 'pearl', 'arguments': ['1']}]}", "b1", "wrong sprite 'pearl'")]
    [InlineData("{}", "{'priceType': 'shells'}", "b1", "wrong purchase type 'shells'")]
    [InlineData("{}", "{'priceType': 'iap', 'priceAmount': 'gone'}", "b1", "Vireo product 'gone' not found in iap_products.json!")]
    [InlineData("{}", "{'priceType': 'iap', 'priceAmount': 'gem', 'spendTimesToClaim': -1}", "b1", "bundle 'b1' holds nothing")]
    [InlineData("{'purchaseBundleIds': []}", "{}", "b1", "Empty bundles detected for offer with id 'offer'")]
    [InlineData("{'base': {'duration': 'long'}}", "{}", "b1", "is left out")]
    public void A_fault_in_the_settings_costs_only_the_offer_that_it_stands_in(string offer, string bundle, string ids, string told)
    {
        using var kit = Open(WithProducts(Settings(offer, bundle, ids)));

        Assert.Equal(["other"], GenericOffers.Offers.Keys);
        Assert.Contains(kit.Errors, error => error.Contains(told));
    }

    /// <summary>
    /// The extra terms are put behind 'buyAllBundle', hence their leading comma. With repeating
    /// bundles the whole row comes back as copies and the offer goes on.
    /// </summary>
    [Theory]
    [InlineData("", "b1x b2x b3x", false)]
    [InlineData(", 'claimedType': 'Never'", "", false)]
    [InlineData(", 'claimedType': 'Never', 'autoRepeatBundles': true", "b1-copy1 b2-copy1 b3-copy1", true)]
    public void One_price_buys_all_that_are_left(string offer, string shown, bool goesOn)
    {
        using var kit = Open(Settings($"{{'showBuyAllButton': true, 'buyAllBundle': 'all' {offer}}}"));
        kit.Api.Offers().StartShowingOffers();
        kit.Pass(TimeSpan.FromSeconds(2));

        Buy(Offer.BuyAllBundle!);
        kit.Pass(TimeSpan.FromSeconds(2));

        Assert.Equal((shown, goesOn), (Shown, Offer.CurrentActive));
        // Three bundles and the gem of "all" itself make 4.
        Assert.Equal(4, Preferences.Current.GetInt("gems"));
    }

    /// <summary>
    /// Once a single bundle was taken, the price of all may not be charged for what is left.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData(", 'claimedType': 'Never'")]
    public void Nobody_pays_the_price_of_all_for_the_rest(string offer)
    {
        using var kit = Open(Settings($"{{'base': {{'duration': 1}}, 'showBuyAllButton': true, 'buyAllBundle': 'all' {offer}}}"));
        kit.Api.Offers().StartShowingOffers();

        // The first visit takes b1 alone, and the purchase of all is then refused: 1 gem. The
        // second visit begins anew, and the purchase of all adds 4, which makes 5.
        foreach (var takesOneAlone in new[] { true, false })
        {
            Offer.AddActivationDate("test", VireoTime.Now);
            kit.Pass(TimeSpan.FromSeconds(2));
            if (takesOneAlone)
                Buy(Offer.BundleModels[0]);
            Buy(Offer.BuyAllBundle!);
            Assert.Equal(takesOneAlone ? 1 : 5, Preferences.Current.GetInt("gems"));
            // Two hours end the offer's single hour, so the next activation is a new visit.
            kit.Pass(TimeSpan.FromHours(2));
        }
    }

    [Fact]
    public void The_schedule_limits_the_price_of_all_like_any_other()
    {
        var settings = JObject.Parse(Settings("{'base': {'duration': 20}, 'showBuyAllButton': true, 'buyAllBundle': 'all'}"));
        // Only "all" has a limit, one claim for each run of the schedule. The others are
        // unlimited, so a refused second purchase can only come from that limit.
        foreach (var bundle in settings["bundles"]!["bundles"]!)
            (bundle["totalMaxClaims"], bundle["maxClaims"]) = (-1, (string)bundle["bundleId"]! == "all" ? 1 : -1);
        using var kit = Open(settings.ToString());
        kit.Api.Offers().StartShowingOffers();
        // The funnel is built by hand around the live offer, with one schedule segment for today
        // and one for tomorrow.
        var (events, today) = (new BaseEventRepository(), VireoTime.Today);
        events.Add(Offer);
        var days = new FunnelModel(
            new() { FunnelId = "days", Events = ["offer"], Schedule = [.. Enumerable.Range(0, 2).Select(day => new ConfigFunnelScheduleSegment { StartTime = today.AddDays(day), EndTime = today.AddDays(day + 1) })] },
            events);

        for (var day = 1; day <= 2; day++)
        {
            days.OnTriggerFired("test", EFunnelType.Calendar);
            kit.Pass(TimeSpan.FromSeconds(2));
            Buy(Offer.BuyAllBundle!);
            // Has to give nothing: the sum is 4 after the first day and 8 after the second, not 8
            // and 16.
            Buy(Offer.BuyAllBundle!);
            Assert.Equal(4 * day, Preferences.Current.GetInt("gems"));
            kit.Pass(TimeSpan.FromDays(1));
        }
    }

    [Fact]
    public void A_claim_opens_one_lock_however_often_the_program_starts_and_wherever_it_ended()
    {
        // b1 may be claimed without end in total but once in a run, so its limit depends on the
        // schedule that Daily adds.
        var settings = JObject.Parse(Settings("{'lockBundlesInSequence': true}", "{'totalMaxClaims': -1, 'maxClaims': 1}"));
        settings.Merge(JObject.Parse(Daily));
        using var kit = Open(settings.ToString());
        QvoCoreApi.SetGameAsReady(kit.Api);
        QvoCoreApi.FireTrigger(kit.Api, "lobby");
        Assert.Equal("b1 (b2) (b3)", Shown);

        // The program ends before the offer has moved on.
        Offer.BundleModels[0].ForceClaim();
        // The first start has to make up for the step that was missed and open b2. The later ones
        // find the same claim again and must not open b3 for it.
        for (var start = 0; start < 3; start++)
        {
            kit.Restart();
            Assert.Equal("b1x b2 (b3)", Shown);
        }
    }

    /// <summary>
    /// Where nothing is locked, the second bundle is taken first: "b1 b2 b3" becomes "b1 b3
    /// b2-copy1", then "b1 b2-copy1 b3-copy1", then "b1 b3-copy1 b2-copy2". Copies are numbered for
    /// each bundle on its own, so b2 is in its second copy while b1 was never taken.
    /// </summary>
    [Theory]
    [InlineData("{'claimedType': 'Never'}", "b1 b2 b3", "b1 b3", "b1", "")]
    [InlineData("{'claimedType': 'Never', 'lockBundlesInSequence': true}", "b1 (b2) (b3)", "b2 (b3)", "b3", "")]
    [InlineData("{'autoRepeatBundles': true}", "b1 b2 b3", "b1 b3 b2-copy1", "b1 b2-copy1 b3-copy1", "b1 b3-copy1 b2-copy2")]
    [InlineData("{'autoRepeatBundles': true, 'lockBundlesInSequence': true}",
        "b1 (b2) (b3)", "b2 (b3) (b1-copy1)", "b3 (b1-copy1) (b2-copy1)", "b1-copy1 (b2-copy1) (b3-copy1)", "b2-copy1 (b3-copy1) (b1-copy2)")]
    public void A_row_has_all_that_is_left_whichever_is_taken_first_and_begins_anew_the_next_day(string offer, params string[] shown)
    {
        var settings = JObject.Parse(Settings(offer));
        settings.Merge(JObject.Parse(Daily));
        // One claim for each run and no limit in total, so the second day can offer the whole row
        // again.
        foreach (var bundle in settings["bundles"]!["bundles"]!)
            (bundle["totalMaxClaims"], bundle["maxClaims"]) = (-1, 1);
        using var kit = Open(settings.ToString());

        // Two rounds, one for each of the two segments in Daily.
        for (var day = 1; day <= 2; day++)
        {
            Visit();
            Assert.Equal(shown[0], Shown);
            foreach (var next in shown.Skip(1))
            {
                // The second, where there is a choice.
                Buy(Offer.BundleModels.Where(static bundle => !bundle.IsLocked).Take(2).Last());
                Assert.Equal(next, Shown);
                kit.Restart();
                // Firing the trigger again on the same day has to leave the row as it is, even
                // when all of it was taken.
                Visit();
                Assert.Equal(next, Shown);
            }
            kit.Pass(TimeSpan.FromDays(1));
        }

        void Visit()
        {
            // Readiness comes before the trigger, and the two seconds let the offer become active
            // before the row is read.
            QvoCoreApi.SetGameAsReady(kit.Api);
            kit.Api.Offers().StartShowingOffers();
            QvoCoreApi.FireTrigger(kit.Api, "lobby");
            kit.Pass(TimeSpan.FromSeconds(2));
        }
    }

    /// <summary>
    /// ForcePop makes the offer seen, and with stickyOfferEnabled that pins its settings. The
    /// pinned copy wins over a new saleText and even over settings without any offer.
    /// </summary>
    [Fact]
    public void An_offer_that_was_seen_stays_as_it_was_until_it_ends()
    {
        const string Sticky = "{'stickyOfferEnabled': true}";
        using var kit = Open(Settings(Sticky, "{'saleText': 'old'}"));
        Offer.ForcePop();
        Buy(Offer.BundleModels[1]);

        kit.Restart(Settings(Sticky, "{'saleText': 'new'}"));
        Assert.Equal(("old", "b1 b2x b3"), (Offer.BundleModels[0].SaleText, Shown));
        kit.Restart("{}");
        Assert.Equal("b1 b2x b3", Shown);

        Buy(Offer.BundleModels[0]);
        Buy(Offer.BundleModels[2]);
        kit.Restart();
        // Once everything was taken the pin has no more use, and the empty settings bring no offer
        // of their own.
        Assert.Empty(GenericOffers.Offers);
    }

    /// <summary>
    /// Three purchases turn the row into copies. These have to be built from the pinned bundles
    /// too, so "b1-copy1" still has the old text.
    /// </summary>
    [Fact]
    public void An_endless_offer_that_was_seen_stays_as_it_was_also_in_its_later_rounds()
    {
        const string Endless = "{'stickyOfferEnabled': true, 'autoRepeatBundles': true}";
        using var kit = Open(Settings(Endless, "{'saleText': 'old'}"));
        for (var taken = 0; taken < 3; taken++)
            Buy(Offer.BundleModels[0]);

        kit.Restart(Settings(Endless, "{'saleText': 'new'}"));
        Assert.Equal(("b1-copy1 b2-copy1 b3-copy1", "old"), (Shown, Offer.BundleModels[0].SaleText));
    }

    /// <summary>
    /// Goes through three ways to lose a pin: the offer is no longer running, the settings no
    /// longer ask for it, or its time ran out while the program was closed.
    /// </summary>
    [Fact]
    public void An_offer_that_ended_or_may_change_by_now_comes_back_as_the_settings_have_it()
    {
        const string Sticky = "{'stickyOfferEnabled': true, 'base': {'duration': 2}}";
        using var kit = Open(Settings(Sticky, "{'saleText': 'old'}"));
        Offer.AddActivationDate("test", VireoTime.Now);
        Offer.ForcePop();

        kit.Restart(Settings(Sticky, "{'saleText': 'new'}"));
        // The offer's two hours are not over yet, so the pinned text still holds.
        Assert.Equal("old", Offer.BundleModels[0].SaleText);
        kit.Api.Offers().StartShowingOffers();
        kit.Pass(TimeSpan.FromSeconds(2));

        kit.Restart();
        Assert.Equal("new", Offer.BundleModels[0].SaleText);

        Offer.AddActivationDate("test", VireoTime.Now);
        Offer.ForcePop();
        // Taken while the text "new" is pinned, and used again at the end, after another start has
        // gone its own way.
        var rest = kit.TakeRest();
        kit.Restart(Settings("{'stickyOfferEnabled': false}", "{'saleText': 'newest'}"));
        Assert.Equal("newest", Offer.BundleModels[0].SaleText);

        // The program was closed from the first run into the next one.
        kit.Pass(TimeSpan.FromDays(1));
        // The rest still holds the pin, but a day is longer than the offer's two hours, so the
        // settings win although they ask for a sticky offer.
        kit.Restart(Settings(Sticky, "{'saleText': 'newest'}"), rest);
        Assert.Equal("newest", Offer.BundleModels[0].SaleText);
    }

    /// <summary>
    /// A pin without its end time cannot show whether the offer still runs. The end is cut out of
    /// the stored JSON, and after a day the settings have to win.
    /// </summary>
    [Fact]
    public void An_offer_that_an_earlier_version_has_kept_comes_back_as_the_settings_have_it()
    {
        const string Sticky = "{'stickyOfferEnabled': true, 'base': {'duration': 2}}";
        using var kit = Open(Settings(Sticky, "{'saleText': 'old'}"));
        Offer.AddActivationDate("test", VireoTime.Now);
        kit.Api.Offers().StartShowingOffers();
        kit.Pass(TimeSpan.FromSeconds(2));
        Offer.ForcePop();
        var kept = JObject.Parse(Preferences.Current.GetText("StickyOffers"));
        ((JObject)kept["snapshots"]![0]!).Remove("EndsAtUtc");
        Preferences.Current.SetText("StickyOffers", kept.ToString());
        var rest = kit.TakeRest();

        kit.Pass(TimeSpan.FromDays(1));
        kit.Restart(Settings(Sticky, "{'saleText': 'new'}"), rest);
        Assert.Equal("new", Offer.BundleModels[0].SaleText);
    }

    /// <summary>
    /// Goes through the real button, since a window used for the second time must not keep the
    /// used-up state of the first visit.
    /// </summary>
    [Fact]
    public void An_offer_that_comes_back_can_be_bought_again_in_the_window_that_was_kept()
    {
        using var kit = OpenWithWindows(Settings("{'base': {'duration': 1}}"), out var screen);

        for (var visit = 1; visit <= 2; visit++)
        {
            Offer.AddActivationDate("test", VireoTime.Now);
            kit.Pass(TimeSpan.FromSeconds(2));
            Offer.ForcePop();
            // The view comes some frames after ForcePop, so the button can only be looked up once
            // it is there.
            Assert.True(kit.App.RunUntil(() => screen.Object.GetInChildren<PurchaseBundleView>() != null));
            screen.Object.GetInChildren<PurchaseBundleView>()!._buyButton!.Click();
            Assert.Equal(visit, Preferences.Current.GetInt("gems"));
            kit.Pass(TimeSpan.FromHours(2));
        }
    }

    [Fact]
    public void The_window_of_an_endless_offer_shows_another_bundle_for_each_that_was_taken()
    {
        using var kit = OpenWithWindows(Settings("{'autoRepeatBundles': true}"), out var screen);
        Offer.ForcePop();
        Assert.True(kit.App.RunUntil(() => screen.Object.GetInChildren<OfferWindowView>() != null));
        var window = screen.Object.GetInChildren<OfferWindowView>()!;

        for (var taken = 1; taken <= 2; taken++)
        {
            window.BundleViews[0]._buyButton!.Click();
            Assert.Equal(taken, Preferences.Current.GetInt("gems"));
            // Views and models have to match in order and number after each click, or a button
            // would sell another bundle than the one it shows.
            Assert.Equal(Offer.BundleModels, window.BundleViews.Select(view => view.Model));
        }
    }

    /// <summary>
    /// The window holds views for the whole row, and the animation shrinks those beyond the first
    /// two. After b1 is taken its copy joins at the end, and b3 becomes visible in the second
    /// place.
    /// </summary>
    [Fact]
    public void A_row_shows_its_first_bundles_and_the_next_one_when_one_was_taken()
    {
        using var kit = OpenWithWindows(Settings("{'autoRepeatBundles': true}"), out var screen, shown: 2);
        Offer.ForcePop();
        Assert.True(kit.App.RunUntil(() => screen.Object.GetInChildren<OfferWindowView>() != null));
        var window = screen.Object.GetInChildren<OfferWindowView>()!;
        kit.App.Run(2f);
        Assert.Equal("b1 b2", Seen());

        window.BundleViews[0]._buyButton!.Click();
        // Gives the movement time to finish; the row is compared only when it is at rest.
        kit.App.Run(4f);
        Assert.Equal("b2 b3", Seen());

        // A view counts as seen when it has a width; a scale of 0 hides it while it stays in the
        // list.
        string Seen() => string.Join(' ', window.BundleViews.Where(view => view.Transform.LocalScale.X > 0f).Select(view => view.Model!.ID));
    }

    /// <summary>
    /// With null the store is open during the start; with "closed" it opens only later. Both have
    /// to end with one report, neither none nor two.
    /// </summary>
    [Theory]
    [InlineData(null)]
    [InlineData("closed")]
    public void A_product_that_the_store_lacks_is_reported_once_however_late_it_opens(string? failure)
    {
        var reports = new List<object?>();
        using var kit = new TestKit(WithProducts(Settings(bundle: "{'priceType': 'iap', 'priceAmount': 'gem'}")), api =>
        {
            api.SetRewardType("gems", new Gems());
            api.SetPurchaseType("iap", new IAP_PurchaseAction());
            api.SetSprite("gem", Sprite.Of(Texture.FromPng("gem", 1, 1, [])));
            (LocalStore.Current.Failure, LocalStore.Current.Items) = (failure, [new("store.pearl", "A pearl", 1)]);
            // Attached before the start, because an open store leads to the report while the kit
            // is still starting.
            LocalAnalytics.Current.Recorded += (_, values) =>
            {
                if (values.TryGetValue("reason", out var reason) && "invalid_sku".Equals(reason))
                    reports.Add(values["store_SKU"]);
            };
            if (failure == null)
                Assert.True(App.Current.RunUntil(() => LocalStore.Current.IsReady));
        });
        // A store that is closed says nothing about its products, so nothing may be reported as
        // missing yet.
        Assert.Equal(failure == null ? 1 : 0, reports.Count);

        LocalStore.Current.Failure = null;
        // Long enough for the kit to reach the store that opens now, and for a second report to
        // show up if there were one.
        kit.App.Run(12f);

        Assert.Equal(["store.gem"], reports);
    }

    /// <summary>
    /// Two clicks leave a row that begins with b3. The next visit reuses the window and has to show
    /// b1 b2 b3, not the row as it was left.
    /// </summary>
    [Fact]
    public void An_endless_offer_that_comes_back_begins_anew_in_the_window_that_was_kept()
    {
        using var kit = OpenWithWindows(Settings("{'autoRepeatBundles': true, 'base': {'duration': 1}}"), out var screen);
        for (var visit = 0; visit < 2; visit++)
        {
            Offer.AddActivationDate("test", VireoTime.Now);
            kit.Pass(TimeSpan.FromSeconds(2));
            Offer.ForcePop();
            // Asks for IsShown as well: on the second visit the kept window may be found before it
            // is open again.
            Assert.True(kit.App.RunUntil(() => screen.Object.GetInChildren<OfferWindowView>() is { IsShown: true }));
            var window = screen.Object.GetInChildren<OfferWindowView>()!;
            Assert.Equal(["b1", "b2", "b3"], window.BundleViews.Select(view => view.Model!.ID));
            window.BundleViews[0]._buyButton!.Click();
            window.BundleViews[0]._buyButton!.Click();
            kit.Pass(TimeSpan.FromHours(2));
        }
    }

    /// <summary>
    /// The first bundle is taken four times from a row of three. The place goes on counting over
    /// the rounds, so the first copy is 4 in round 2, not 1.
    /// </summary>
    [Fact]
    public void Each_purchase_is_reported_with_the_place_that_the_bundle_had_in_the_row()
    {
        using var kit = Open(Settings("{'autoRepeatBundles': true, 'claimedType': 'Never'}"));
        QvoCoreApi.SetGameAsReady(kit.Api);
        var places = new List<string>();
        LocalAnalytics.Current.Recorded += (name, values) =>
        {
            if (name == "purchase")
                places.Add($"{values["milestone"]} in round {values["claim_number"]}");
        };

        for (var bought = 0; bought < 4; bought++)
            Buy(Offer.BundleModels[0]);

        Assert.Equal(["1 in round 1", "2 in round 1", "3 in round 1", "4 in round 2"], places);
    }

    /// <summary>
    /// The bundle has no limit in total, only a rest of 4 hours, so nothing but the cooldown can
    /// stop the second and third tap.
    /// </summary>
    [Fact]
    public void A_gift_that_rests_after_each_claim_is_had_once_however_fast_the_player_taps()
    {
        using var kit = OpenWithWindows(Settings(bundle: "{'totalMaxClaims': -1, 'claimCooldown': 4, 'claimCooldownType': 'hours'}", ids: "b1"), out var screen);

        for (var gift = 1; gift <= 2; gift++)
        {
            Offer.ForcePop();
            Assert.True(kit.App.RunUntil(() => screen.Object.GetInChildren<PurchaseBundleView>() != null));
            var button = screen.Object.GetInChildren<PurchaseBundleView>()!._buyButton!;
            for (var tap = 0; tap < 3; tap++)
                button.Click();
            // It is the only bundle, so while it rests the whole offer is inactive. Five hours
            // later it can be had again.
            Assert.Equal((gift, false), (Preferences.Current.GetInt("gems"), Offer.CurrentActive));
            kit.Pass(TimeSpan.FromHours(5));
        }
    }

    /// <param name="shown">How many bundles are seen at once, in a window that moves them up.</param>
    static TestKit OpenWithWindows(string settings, out Transform screen, int shown = 0)
    {
        // The template lies under the path of the default theme, which the offers use as they name
        // no other.
        var kit = Open(settings, package => package.Bundle("offers-default").AddTemplate("window", MakeWindow(shown), "offers-default/window"));
        screen = new SceneObject("screen", RectTransform.Filling()).Add<Canvas>().Transform;
        // Set before the offers start showing, so that a window has a place to go.
        QvoCoreApi.SetWindowParent(kit.Api, screen, applyAnchors: false);
        kit.Api.Offers().StartShowingOffers();
        kit.Pass(TimeSpan.FromSeconds(2));
        return kit;
    }

    static SceneObject MakeWindow(int shown)
    {
        // Built dormant and wired first; copies made from it then have their fields set.
        var window = SceneObject.Dormant("window", RectTransform.Filling());
        // Holds the patterns for cards, rewards and places apart from the parent that takes the
        // real cards.
        var samples = window.AddSamples();
        var card = samples.AddChild("card", RectTransform.Filling());
        var reward = samples.AddChild("reward", RectTransform.Filling());
        reward.Add<OfferRewardView>();
        var buy = card.AddChild("buy", RectTransform.Filling()).Add<Button>();
        card.Add<PurchaseBundleView>(view => (view._buyButton, view._rewardViewTemplate) = (buy, reward));
        var bundles = window.AddChild("bundles", RectTransform.Filling()).Transform;
        var view = window.Add<OfferWindowView>(view => (view._purchaseBundleViewTemplate, view._purchaseBundleParent) = (card, bundles));
        // Without a number the window simply lists its bundles and nothing moves.
        if (shown > 0)
            window.Add<EndlessAnimation>(motion =>
            {
                (motion._view, motion._parent, motion._bundleCount) = (view, bundles, shown);
                // Four places, one below the other at 0, -100, -200 and -300.
                motion._targets = [.. Enumerable.Range(0, 4).Select(i => (RectTransform)samples.AddChild($"place {i}", RectTransform.At(0, -100 * i, 100, 100)).Transform)];
            });
        return window;
    }

    [Fact]
    public void Offers_for_trying_out_join_those_of_the_settings_and_never_replace_one()
    {
        // The variants are an acceptable one, one whose key is already used by the settings, and
        // one that is no valid JSON.
        using var kit = new TestKit(prepare: static api => api.SetRewardType("gems", new Gems()), pack: static package =>
            package.Bundle("kit").Add("offers", new QvoTestableOffersConfig
            {
                _variantConfigs = { ["tried"] = "{'base': {'id': 'other', 'window': {'isWindowCached': true}}}", ["offer"] = "{'saleText': 1}", ["broken"] = "[" },
                _purchaseBundlesConfigs = { ["bundles"] = "{'bundles': [{'bundleId': 'b1', 'rewards': [{'arguments': ['5']}]}, null]}" },
            }, nameof(QvoTestableOffersConfig)));
        kit.Api.SetSprite("gem", Sprite.Of(Texture.FromPng("gem", 1, 1, [])));

        var offers = new List<ConfigOffer> { new() { Base = new() { Id = "offer", Theme = "own" } } };
        GenericOffers.AddTestableOffersToList(offers);
        var bundle = Assert.Single(QvoTestableOffersConfig.GetPurchaseBundles());

        // The key of a variant becomes its id, so 'other' in its text is overruled, and so is its
        // wish for a cached window. The refused variant leaves the theme "own" untouched, and the
        // broken one adds nothing.
        Assert.Equal(["offer own True", "tried default False"], offers.Select(offer => $"{offer.Base!.Id} {offer.Base.Theme} {offer.Base.Window!.IsWindowCached}"));
        Assert.Contains(kit.Errors, error => error.Contains("offer is already configured"));
        // What the text leaves out is filled in: the icon is the registered sprite, and the reward
        // type is one that the kit knows. The null beside the bundle is skipped.
        Assert.Equal(("b1", "gem", "5"), (bundle.BundleId, bundle.Rewards[0].IconId, bundle.Rewards[0].Arguments[0]));
        Assert.Contains(bundle.Rewards[0].RewardType, kit.Api.GetRegisteredRewardTypeIds());
    }

    /// <summary>
    /// The bundle needs three payments. Two are made in the first visit and one in the second: paid
    /// with money they add up to 3 and bring the gem, while free ones start again from nothing.
    /// </summary>
    [Theory]
    [InlineData("iap", 1)]
    [InlineData("free", 0)]
    public void Money_that_was_paid_counts_when_the_offer_comes_back(string payment, int gems)
    {
        var settings = JObject.Parse(Settings("{'base': {'duration': 1}}", $"{{'priceType': '{payment}', 'priceAmount': 'gem', 'spendTimesToClaim': 3}}"));
        settings.Merge(JObject.Parse(CashierTests.Products));
        using var kit = Open(settings.ToString());
        kit.Api.Offers().StartShowingOffers();
        Assert.True(kit.App.RunUntil(() => LocalStore.Current.IsReady));
        // From here on the store accepts payments.
        LocalStore.Current.Answer = PurchaseFailure.None;

        foreach (var payments in new[] { 2, 1 })
        {
            Offer.AddActivationDate("test", VireoTime.Now);
            kit.Pass(TimeSpan.FromSeconds(2));
            for (var paid = 0; paid < payments; paid++)
            {
                Buy(Offer.BundleModels[0]);
                // The store answers a little later, and the next payment should not start before
                // that.
                kit.App.Run(0.2f);
            }
            Assert.Equal(payments == 1 ? gems : 0, Preferences.Current.GetInt("gems"));
            kit.Pass(TimeSpan.FromHours(2));
        }
    }

    /// <summary>
    /// The payment goes through but its delivery fails, so the purchase is still owed when the
    /// program ends.
    /// </summary>
    [Fact]
    public void What_an_earlier_run_owed_moves_the_offer_on()
    {
        var settings = JObject.Parse(Settings("{'claimedType': 'Never', 'lockBundlesInSequence': true}", "{'priceType': 'iap', 'priceAmount': 'gem'}"));
        settings.Merge(JObject.Parse(CashierTests.Products));
        var sold = new List<string>();
        using var kit = Open(settings.ToString(), sold: purchase => sold.Add($"{purchase.Bundle.ID} {purchase.WasClaimed} {purchase.IsLate}"));
        Assert.True(kit.App.RunUntil(() => LocalStore.Current.IsReady));
        LocalStore.Current.Answer = PurchaseFailure.None;
        // Takes the place of the seller for offers, so the paid bundle is not handed over in this
        // run.
        kit.Api.Cashier.AddSeller("offers", static _ => throw new InvalidOperationException("The shelf is stuck."));
        Buy(Offer.BundleModels[0]);
        kit.App.Run(1f);
        Assert.Equal("b1 (b2) (b3)", Shown);

        // The new start has the normal seller again, and the owed purchase is delivered once the
        // store is ready.
        kit.Restart();
        Assert.True(kit.App.RunUntil(() => LocalStore.Current.IsReady));

        Assert.Equal("b2 (b3)", Shown);
        Assert.Equal(1, Preferences.Current.GetInt("gems"));
        // Told once, as claimed and as late; the failed delivery before the restart told nobody.
        Assert.Equal(["b1 True True"], sold);
    }

    /// <summary>
    /// Later the offer either has only b1 left or is gone from the settings together with its
    /// products. What was promised at the time of payment counts, not what the price would buy now.
    /// </summary>
    [Theory]
    [InlineData("'showBuyAllButton': true, 'buyAllBundle': 'all', 'purchaseBundleIds': ['b1']")]
    [InlineData(null)]
    public void What_one_price_has_bought_comes_whatever_the_settings_say_by_then(string? offer)
    {
        const string All = "'showBuyAllButton': true, 'buyAllBundle': 'all'";
        var settings = JObject.Parse(WithProducts(Settings($"{{{All}}}")));
        // The fourth bundle in Settings is "all"; only this one costs money here.
        var all = settings["bundles"]!["bundles"]![3]!;
        (all["priceType"], all["priceAmount"]) = ("iap", "gem");
        using var kit = Open(settings.ToString());
        Assert.True(kit.App.RunUntil(() => LocalStore.Current.IsReady));
        LocalStore.Current.Answer = PurchaseFailure.None;
        kit.Api.Cashier.AddSeller("offers", static _ => throw new InvalidOperationException("The shelf is stuck."));
        Buy(Offer.BuyAllBundle!);
        kit.App.Run(1f);
        Assert.Equal(0, Preferences.Current.GetInt("gems"));

        kit.Restart(offer == null ? "{}" : Settings($"{{{offer}}}"));
        Assert.True(kit.App.RunUntil(() => LocalStore.Current.IsReady));
        // The three bundles and "all" itself, although none of them was granted before the
        // restart.
        Assert.Equal(4, Preferences.Current.GetInt("gems"));
    }

    /// <summary>
    /// The same settings come back without the products. The pin cannot save an offer whose price
    /// is unknown, while "other" is free and stays.
    /// </summary>
    [Fact]
    public void An_offer_goes_when_its_product_is_not_sold_any_more()
    {
        var settings = Settings("{'stickyOfferEnabled': true}", "{'priceType': 'iap', 'priceAmount': 'gem'}");
        using var kit = Open(WithProducts(settings));
        Offer.ForcePop();

        kit.Restart(settings);
        Assert.Equal(["other"], GenericOffers.Offers.Keys);
    }

    /// <summary>
    /// A pin that would take money and give nothing must not be used, although it is still running.
    /// </summary>
    [Fact]
    public void An_offer_that_was_pinned_when_money_brought_nothing_is_as_the_settings_have_it()
    {
        using var kit = Open(WithProducts(Settings("{'stickyOfferEnabled': true}", "{'priceType': 'iap', 'priceAmount': 'gem'}")));
        Offer.ForcePop();
        var pinned = Preferences.Current.GetText("StickyOffers");
        // The bundle is stored as JSON text inside JSON, hence the escaped quote in the search
        // text.
        Preferences.Current.SetText("StickyOffers", pinned.Replace("spendTimesToClaim\\\":1", "spendTimesToClaim\\\":-1"));

        kit.Restart();
        Assert.Equal(1, Offer.BundleModels[0].Config.SpendTimesToClaim);
        kit.Restart("{}");
        // With no offer in the settings, a pin that was still accepted would show up here.
        Assert.Empty(GenericOffers.Offers);
    }

    /// <summary>
    /// The offer may be taken whole twice. The bundles have no limit in total, so only the offer's
    /// own count can close the third visit.
    /// </summary>
    [Fact]
    public void Each_visit_of_an_offer_counts_once_when_all_of_it_was_taken()
    {
        var settings = JObject.Parse(Settings("{'base': {'duration': 1, 'totalMaxClaims': 2}}"));
        foreach (var bundle in settings["bundles"]!["bundles"]!)
            bundle["totalMaxClaims"] = -1;
        using var kit = Open(settings.ToString());
        kit.Api.Offers().StartShowingOffers();
        var whole = 0;
        // Counts the claims that completed the offer: the third of a visit, not the two before it.
        Offer.ClaimEvent += (_, _, isWhole) => whole += isWhole ? 1 : 0;

        for (var visit = 1; visit <= 3; visit++)
        {
            Offer.AddActivationDate("test", VireoTime.Now);
            kit.Pass(TimeSpan.FromSeconds(2));
            // Claimed bundles stay in the row here, so it can be walked through while buying.
            foreach (var bundle in Offer.BundleModels)
            {
                Assert.Equal(visit <= 2, Offer.IsActive);
                if (Offer.IsActive)
                    Buy(bundle);
            }
            Assert.Equal(Math.Min(visit, 2), whole);
            kit.Pass(TimeSpan.FromHours(2));
        }
    }

    /// <summary>
    /// The offer goes on when the hours open and closed fit into the later duration: 1 + 20 is past
    /// 10, but within 30. A repeating offer counts as new once its next run has begun, at 13 of 10
    /// hours. An offer that ran out in play at 11 hours is even taken up again if the new terms
    /// still cover the 16.
    /// </summary>
    [Theory]
    // It ended while the program was closed, or still runs.
    [InlineData("{'duration': 10}", 1, "{'duration': 10}", 2, true)]
    [InlineData("{'duration': 10}", 1, "{'duration': 10}", 20, false)]
    [InlineData("{'duration': 10, 'selfRepeating': true}", 1, "{'duration': 10, 'selfRepeating': true}", 2, true)]
    [InlineData("{'duration': 10, 'selfRepeating': true}", 1, "{'duration': 10, 'selfRepeating': true}", 12, false)]
    [InlineData("{'duration': 10}", 1, "{'duration': 30}", 20, true)]
    [InlineData("{'duration': 10}", 1, "{'duration': -1}", 20, true)]
    [InlineData("{'duration': 10}", 1, "{'duration': 2}", 5, false)]
    [InlineData("{'duration': -1}", 1, "{'duration': 2}", 5, false)]
    // It ended before the player's eyes.
    [InlineData("{'duration': 10}", 11, "{'duration': 10}", 5, false)]
    [InlineData("{'duration': 10}", 11, "{'duration': 30}", 5, true)]
    public void An_offer_begins_anew_with_its_next_run_and_goes_on_when_it_was_prolonged(
        string terms, double hoursOpen, string laterTerms, double hoursClosed, bool goesOn)
    {
        using var kit = Open(Terms(terms));
        Visit();
        Buy(Offer.BundleModels[0]);
        kit.Pass(TimeSpan.FromHours(hoursOpen));

        // Taken before the hours pass, so the next start finds only what was stored by then, as
        // after a program that was closed.
        var rest = kit.TakeRest();
        kit.Pass(TimeSpan.FromHours(hoursClosed));
        kit.Restart(Terms(laterTerms), rest);
        kit.Pass(TimeSpan.FromSeconds(2));
        Visit();
        // Claims and points stay or go together: b1 is used up with 5 points on the bar, or the
        // row is whole and the bar empty.
        Assert.Equal(goesOn ? ("b1x b2 b3", 5) : ("b1 b2 b3", 0), (Shown, Offer.Bar!.TotalPoints));

        static string Terms(string terms)
        {
            var settings = JObject.Parse(Settings(
                $"{{'base': {terms}, 'progressBar': {{'enabled': true, 'pointsKey': 'stars', 'milestones': [{{'points': 5}}]}}}}", "{'barPointsKey': 'stars', 'barPointsAmount': 5}"));
            // Whenever lets the trigger bring the offer again after its end, without a schedule
            // that would limit it.
            settings.Merge(JObject.Parse(Whenever));
            return settings.ToString();
        }

        void Visit()
        {
            QvoCoreApi.SetGameAsReady(kit.Api);
            kit.Api.Offers().StartShowingOffers();
            QvoCoreApi.FireTrigger(kit.Api, "lobby");
            kit.Pass(TimeSpan.FromSeconds(2));
        }
    }

    /// <summary>
    /// Taking b1 puts the whole offer to rest for 4 hours, although b2 and b3 were not touched.
    /// After 5 hours the row is whole again, b1 included, with or without a restart in between.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void An_endless_offer_that_has_rested_comes_back_whole(bool restarts)
    {
        using var kit = Open(Settings(bundle: "{'claimCooldown': 4, 'claimCooldownType': 'hours'}"));
        kit.Api.Offers().StartShowingOffers();
        kit.Pass(TimeSpan.FromSeconds(2));
        Buy(Offer.BundleModels[0]);
        kit.Pass(TimeSpan.FromSeconds(2));
        Assert.False(Offer.IsActive);
        if (restarts)
            kit.Restart();
        kit.Pass(TimeSpan.FromHours(5));
        kit.Api.Offers().StartShowingOffers();
        kit.Pass(TimeSpan.FromSeconds(2));
        Assert.Equal("b1 b2 b3", Shown);
    }

    /// <summary>
    /// The end moves from 8 to 20 January while the offer is open. Three days later the first date
    /// is past, yet the claim on b1 has to be kept, since the offer has not ended under the new
    /// date.
    /// </summary>
    [Fact]
    public void An_endless_offer_whose_last_day_was_put_off_goes_on()
    {
        using var kit = Open(UntilDay(8));
        kit.Api.Offers().StartShowingOffers();
        kit.Pass(TimeSpan.FromSeconds(2));
        Buy(Offer.BundleModels[0]);
        kit.Restart(UntilDay(20));
        kit.Pass(TimeSpan.FromDays(3));
        kit.Api.Offers().StartShowingOffers();
        kit.Pass(TimeSpan.FromSeconds(2));
        Assert.Equal("b1x b2 b3", Shown);

        static string UntilDay(int day) => Settings($"{{'base': {{'endTime': '2030-01-{day:00}T00:00:00Z'}}}}");
    }

    /// <summary>
    /// A round takes an hour and two seconds, just beyond the end of one run. No activation is
    /// added after the first, so the later rounds come from selfRepeating alone.
    /// </summary>
    [Fact]
    public void An_offer_that_repeats_itself_begins_anew_in_the_midst_of_the_game()
    {
        using var kit = Open(Settings("{'base': {'duration': 1, 'selfRepeating': true}}"));
        Offer.AddActivationDate("test", VireoTime.Now);
        kit.Api.Offers().StartShowingOffers();
        for (var visit = 1; visit <= 3; visit++)
        {
            kit.Pass(TimeSpan.FromSeconds(2));
            Assert.Equal("b1 b2 b3", Shown);
            Buy(Offer.BundleModels[0]);
            kit.Pass(TimeSpan.FromMinutes(30));
            // Half an hour into the run the claim still holds, which shows that the row is renewed
            // at the end and not before.
            Assert.Equal("b1x b2 b3", Shown);
            kit.Pass(TimeSpan.FromMinutes(30));
        }
    }

    [Fact]
    public void An_endless_row_that_comes_back_goes_on_as_far_as_before_also_when_the_program_ended_meanwhile()
    {
        using var kit = Open(Settings("{'base': {'duration': 1}, 'autoRepeatBundles': true, 'lockBundlesInSequence': true, 'claimedType': 'Never'}"));
        for (var visit = 1; visit <= 2; visit++)
        {
            Offer.AddActivationDate("test", VireoTime.Now);
            kit.Api.Offers().StartShowingOffers();
            kit.Pass(TimeSpan.FromSeconds(2));
            // Eight purchases go through the three bundles more than twice, so the saves have to
            // hold copies of later rounds.
            for (var taken = 0; taken < 8; taken++)
                Buy(Offer.BundleModels[0]);
            Assert.Equal(8 * visit, Preferences.Current.GetInt("gems"));
            // Restarted before the hour is over and then left until it has ended; the second visit
            // must again give all eight.
            kit.Restart();
            kit.Pass(TimeSpan.FromHours(2));
        }
    }

    /// <summary>
    /// b1 holds only a crown that the player already has. It counts as taken, so b2 is open at
    /// once, and in a repeating row b1 does not come back as a copy.
    /// </summary>
    [Theory]
    [InlineData("{'lockBundlesInSequence': true}", "b1x b2 (b3)", "b1x b2x b3")]
    [InlineData("{'lockBundlesInSequence': true, 'claimedType': 'Never'}", "b2 (b3)", "b3")]
    [InlineData("{'lockBundlesInSequence': true, 'autoRepeatBundles': true}", "b2 (b3)", "b3 (b2-copy1)", "b2-copy1 (b3-copy1)")]
    public void Nobody_has_to_take_what_they_own_before_the_next_one_opens(string offer, params string[] shown)
    {
        using var kit = Open(Settings(offer, "{'rewards': [{'rewardType': 'crown', 'iconId': 'gem', 'arguments': ['1']}]}"));
        // Set after the offer was built, so the locks have to be looked at again when the offer is
        // asked for.
        Preferences.Current.SetInt("crown", 1);

        // Asked to come, or with the next start.
        Offer.ForcePop();
        Assert.Equal(shown[0], Shown);
        kit.Restart();
        Assert.Equal(shown[0], Shown);
        foreach (var next in shown.Skip(1))
        {
            Buy(Offer.BundleModels.First(static bundle => bundle.IsActive));
            Assert.Equal(next, Shown);
        }
    }

    [Fact]
    public void Deleted_saves_are_gone_with_the_next_start_and_not_under_the_player()
    {
        using var kit = Open(Settings());
        Buy(Offer.BundleModels[0]);
        // Clears what is stored but not the models in memory, so the row in play keeps its claim
        // until the restart.
        SaveManager.Instance!.DeleteAllSaves();
        Assert.Equal("b1x b2 b3", Shown);

        // Nothing, written down, is no damage.
        Preferences.Current.SetText(Offer.OfferSaveComponent.SaveID, "null");
        kit.Restart();
        Assert.Equal("b1 b2 b3", Shown);
        Assert.DoesNotContain(kit.Errors, static error => error.Contains("saved record"));
    }

    sealed class Crown : IRewardAction
    {
        public string AnalyticalPropertyKey => "crown";
        /// <summary>
        /// Goes by the presence of the key, not by its number.
        /// </summary>
        public bool IsOwned() => Preferences.Current.Has("crown");
        public bool IsMultipliable() => false;
        public bool Grant(string[] arguments, int multiplier)
        {
            Preferences.Current.SetInt("crown", 1);
            return true;
        }
        public int GetValue(string[] arguments) => 1;
    }

    sealed class Gems : IRewardAction
    {
        public string AnalyticalPropertyKey => "hc";
        public bool IsOwned() => false;
        public bool IsMultipliable() => true;
        public bool Grant(string[] arguments, int multiplier)
        {
            // Adds to the stored sum and leaves the multiplier out, so the tests count plain
            // claims.
            Preferences.Current.SetInt("gems", Preferences.Current.GetInt("gems") + GetValue(arguments));
            return true;
        }
        public int GetValue(string[] arguments) => int.Parse(arguments[0]);
    }
}
