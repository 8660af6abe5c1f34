/*
 * Builds the window for a won level and the clips that move it. Pack lays out the parts, several
 * of which share a place and start at scale zero, and then hands them to the WinLevelPopup view.
 * The window's own animator has the clips Appear, NextStep and Leave and finds its parts by name,
 * while the toy, the streak stars, the coins and each prize carry animators for the motions within
 * them. The order of building counts: the counter comes before the rewards, whose coins fly to it,
 * and the rewards before the level bar, which points at the milestone prize.
 */
using Game;
using Toolbox;

namespace Content;

/// <summary>
/// The result of a won level. The toy stands whole again before its light; below it come, one after another, the wins in a
/// row, the dial for the coins, and what was won with the ways on.
/// </summary>
sealed class WinPopup : IBundleAuthor
{
    /// <summary>
    /// Clips reach their targets by path, so the names that both the layout and Motions need are
    /// kept here. A part under another name would lose its motion, and one that starts at scale
    /// zero would stay unseen. Streak names the stars over the ribbon; the banner for the same wins
    /// is a different child, "streak".
    /// </summary>
    const string Title = "title", Toy = "toy", Light = "light", Rewards = "rewards", Foot = "foot", Exits = "exits", Streak = "streak stars", Counter = "counter";

    /// <summary>
    /// Goes to the layout of the row and to the view, so that both reckon with the same gap.
    /// </summary>
    const float Spacing = 14;

    public void Pack(Package package)
    {
        var popup = WindowFrame.Popup("win_level_popup");
        // The frame brings an animator, and only its controller is replaced. The view's hide
        // trigger, "Leave", has to match a trigger of this controller.
        popup.Get<Animator>()!._controller = Motions();
        popup.Add<TouchArea>();
        var light = popup.AddChild(Light, RectTransform.At(0, 165, 0, 0));
        light.AddRays(1500, Color.Hex("#FFDF8C").WithAlpha(0.8f));
        popup.AddConfetti();
        var toy = AddToy(popup);
        // These stars and the title take the same rectangle, and both have their stars above the
        // ribbon. The view gets the two sets apart, as _starCounter and _plainStars, so that one
        // can give way to the other while the ribbon stays.
        var stars = AddStreakStars(popup);
        var plainStars = AddTitle(popup);
        var counter = popup.AddChild(Counter, RectTransform.Filling()).AddLevelCoins();
        var banner = WinStreakBar.AddBanner(popup.AddChild("streak", RectTransform.At(0, -330, 640, 300)));
        // Banner, dial and rewards overlap: around their middles they reach from -480 to -180,
        // from -645 to -45 and from -382 to -62. So they can only be shown in turn, and the dial
        // and the rewards start at scale zero.
        var dial = CoinDial.Add(popup.AddChild("dial", RectTransform.At(0, -345, 750, 600)));
        var (rewards, milestone, milestoneMotions) = AddRewards(popup.AddChild(Rewards, RectTransform.At(0, -222, 750, 320)), counter);
        // The ways on rise a little while there is no bar.
        var foot = popup.AddChild(Foot, RectTransform.At(0, -496, 700, 256));
        foot.Add<ColumnLayout>(column => (column._spacing, column._childAlignment) = (16, Alignment.Center));
        var bar = foot.AddLevelBar(640);
        // The target is the milestone's card in the row of rewards, which is why AddRewards has to
        // run before the bar is set up.
        bar._rewardTarget = milestone.Transform;
        // NextStep grows the bar between 0.35 and 0.65 seconds, and the exits, also at zero until
        // then, from 0.75 to 1.1. The ways on thus come last.
        bar.Transform._scale = Vector3.Zero;
        var progress = foot.Add<WinLevelProgress>(view => (view._levelProgressBar, view._progressBarReward, view._progressBarRewardAnimator) = (bar, milestone, milestoneMotions));
        var exits = foot.AddChild(Exits, RectTransform.At(0, 0, 560, 140));
        exits.Transform._scale = Vector3.Zero;
        exits.Add<RowLayout>(row => (row._spacing, row._childAlignment) = (26, Alignment.Center));
        var lobby = exits.AddRoundButton("sign-home", Paint.Blue, 122);
        var next = exits.AddButton("Next", width: 340, height: 136).Invite();
        lobby._greysOut = next._greysOut = false;
        package.AddPopup<WinLevelPopup>("CoreGameplay/win_level_popup", popup, view =>
        {
            (view._multiplierCoinBar, view._winStreakBanner, view._rewards, view._progress) = (dial, banner, rewards, progress);
            (view._next, view._lobby, view._toy, view._hideTrigger) = (next, lobby, toy, "Leave");
            (view._starCounter, view._plainStars) = (stars, plainStars);
            // Keeps the colour the view comes with and sets only its opacity.
            view._backgroundColor = view._backgroundColor.WithAlpha(0.92f);
        });
    }

    /// <summary>
    /// Two objects, because two animators turn the toy: the window's clips scale and turn the outer
    /// one, and the endless sway turns the inner one. On a single object they would fight over the
    /// same rotation. The image given back is the inner one, so the view can change the picture
    /// without touching either motion.
    /// </summary>
    static Image AddToy(SceneObject popup)
    {
        var place = popup.AddChild(Toy, RectTransform.At(0, 165, 400, 400));
        var picture = place.AddChild("swaying", RectTransform.Filling());
        picture.Add<Animator>(animator => (animator._controller, animator._isUnscaled) = (Art.Once(Swaying), true));
        return picture.Add<Image>(image => (image._sprite, image._keepsAspect, image._isTouchable) = (Art.Sprite("trophy"), true, false));
    }

    /// <summary>A star for each win in a row; the new one comes from the toy.</summary>
    static XRayStarCounterUI AddStreakStars(SceneObject popup)
    {
        var stars = popup.AddChild(Streak, RectTransform.At(0, 432, 720, 150));
        var motions = stars.Add<Animator>(animator => (animator._controller, animator._isUnscaled) = (Art.Once(OfStreakStars), true));
        var row = stars.AddChild("row", RectTransform.Filling());
        // Lays five places on an arc. For i = -2 the place is at x = -232, y = 114 - 20 = 94 and
        // leans 14 degrees to the left; for i = 0 it is at x = 0, y = 114, upright; the right side
        // mirrors the left.
        for (var i = -2; i <= 2; i++)
        {
            var place = RectTransform.At(i * 116, 114 - i * i * 5, 108, 108);
            place._rotation = Angles.FromEuler(0, 0, -i * 7);
            // The full star lies inside the empty one and covers it when shown. All the slots bear
            // the same name, so only their order under the row tells them apart.
            var slot = row.AddChild("slot", place);
            slot.Add<Image>(image => (image._sprite, image._isTouchable) = (Art.Sprite("star-empty"), false));
            slot.AddChild("star", RectTransform.Filling()).Add<Image>(image => (image._sprite, image._isTouchable) = (Art.Sprite("star"), false));
        }
        // Leads from the toy to the middle slot. The start is at 432 - 260 = 172 in the popup,
        // close to the toy's middle at 165; the end, at 106, is just under the middle slot's 114.
        // The tangents swing the star out to the left and let it come down from above.
        var way = stars.AddChild("way").Add<SplineContainer>(w => w.Add(new(new Knot(new(0, -260, 0), @out: new(-260, 120, 0)), new Knot(new(0, 106, 0), @in: new(0, 160, 0)))));
        var star = stars.AddChild("flying", RectTransform.At(0, 0, 108, 108));
        star.Transform._scale = Vector3.Zero;
        star.Add<Image>(image => (image._sprite, image._isTouchable) = (Art.Sprite("star"), false));
        star.Add<SplineAnimable>(rider => (rider._splineContainer, rider._progress) = (way, 0f));
        // The delay of 1.15 is the moment at which the CollectStar clip ends the flight. Change
        // the two together, or the star will be counted before or after it lands.
        return stars.Add<XRayStarCounterUI>(view =>
            (view._animator, view._starSet, view._starSpline, view._delayWhenStarIsCollected) = (motions, row.Add<StarSet>(), way, 1.15f));
    }

    /// <summary>A ribbon with three stars over it, which it gives back.</summary>
    static SceneObject AddTitle(SceneObject popup)
    {
        var title = popup.AddChild(Title, RectTransform.At(0, 432, 720, 150));
        var stars = title.AddChild("stars", RectTransform.Filling());
        // The middle star is added last, so that it lies over its neighbours when Appear swells it
        // to 1.7 times its size: half of 138 becomes 117, past their inner edges at 98. The names
        // follow the order in which the stars pop up, from left to right, and the clip finds them
        // by these names.
        foreach (var (name, x, y, size, turn) in new[] { ("star-1", -150f, 84f, 104f, 14f), ("star-3", 150f, 84f, 104f, -14f), ("star-2", 0f, 112f, 138f, 0f) })
        {
            var place = RectTransform.At(x, y, size, size);
            place._rotation = Angles.FromEuler(0, 0, turn);
            stars.AddChild(name, place).Add<Image>(image => (image._sprite, image._isTouchable) = (Art.Sprite("star"), false));
        }
        var ribbon = title.AddChild("ribbon", RectTransform.At(0, 0, 690, 134));
        ribbon.Add<Image>(image => (image._sprite, image._isTouchable) = (Art.Sprite("ribbon-gold"), false));
        ribbon.AddHeadline("Well done!", 62, Paint.Gold.Edge(), RectTransform.Filling(90, 38, 90, 12));
        // Not the whole title, so that switching the stars leaves the ribbon alone.
        return stars;
    }

    /// <summary>
    /// Fills the row from left to right: piggy bank, coins, X-ray glasses, milestone, tokens. The
    /// outer object is what NextStep scales; the inner row goes to the view by itself. The
    /// milestone is also given back with its animator, because the progress under the bar needs it.
    /// </summary>
    static (WinLevelPopupRewards Rewards, RewardItem Milestone, Animator MilestoneMotions) AddRewards(SceneObject rewards, PropItem counter)
    {
        rewards.Transform._scale = Vector3.Zero;
        var row = rewards.AddChild("row", RectTransform.Filling());
        row.Add<RowLayout>(line => (line._spacing, line._childAlignment) = (Spacing, Alignment.Center));
        var (bank, _, increase) = AddPrize(row, "piggy-bank", "", "card-pink");
        var gold = row.AddChild("gold", RectTransform.At(0, 0, 240, 260));
        gold.Add<CanvasGroup>();
        var motions = gold.Add<Animator>(animator => (animator._controller, animator._isUnscaled) = (Art.Once(OfCoins), true));
        gold.AddChild("glow", RectTransform.At(0, 40, 380, 380)).Add<Image>(glow =>
            (glow._sprite, glow._color, glow._isTouchable) = (Art.Sprite("glow"), Color.Hex("#FFE9A6").WithAlpha(0.7f), false));
        var coins = gold.AddSpot(0, 52);
        coins.AddPicture("coin-pile", 210);
        var amount = gold.AddHeadline("", 88, Paints.Night, RectTransform.At(0, -78, 420, 110));
        // Unseen until the CoinMultiplier clip stamps it onto the coins.
        var sticker = gold.AddChild("sticker", RectTransform.At(138, 112, 138, 138));
        sticker.Transform._scale = Vector3.Zero;
        List<CoinMultiplierIndicator> indicators = [];
        List<Text> labels = [];
        // The bursts fill the same sticker, so only the one for the multiplier that was won should
        // be active. The numbers are those on the dial's labels; a new zone there needs an entry
        // here. Labels and indicators are gathered in the same order.
        foreach (var multiplier in new[] { 1.5f, 2.5f, 3f })
        {
            var burst = sticker.AddChild($"x{multiplier}", RectTransform.Filling());
            burst.Add<Image>(image => (image._sprite, image._isTouchable) = (Art.Sprite("burst"), false));
            labels.Add(burst.AddHeadline("", 44, Paint.Red.Edge(), RectTransform.Filling(12, 14, 12, 12)));
            indicators.Add(new() { Multiplier = multiplier, Target = burst });
        }
        var flight = gold.AddSpot(0, 50).AddCoinFlight(counter);
        var (xray, _, _) = AddPrize(row, "xray-glasses", "X-ray", "card-purple");
        var (milestone, picture, count) = AddPrize(row, "gift", "", "card-yellow");
        // AddPrize makes a plain card; this gives it an icon and an amount that can be set
        // together. The bank and the glasses go without, and hand over just their animators and
        // the bank's label.
        var reward = milestone.Object.Add<RewardItem>(item => (item._icon, item._amount) = (picture, count));
        var (found, token, tokens) = AddPrize(row, "flower-token", "", "card-green");
        var tokenReward = found.Object.Add<RewardItem>(item => (item._icon, item._amount) = (token, tokens));
        return (rewards.Add<WinLevelPopupRewards>(view =>
        {
            (view._obtainedGoldAnimator, view._obtainedGold, view._obtainedGoldMultiplier) = (motions, amount, [.. labels]);
            (view._piggyBankAnimator, view._piggyBankIncrease, view._tokens) = (bank, increase, tokenReward);
            (view._row, view._spacing) = ((RectTransform)row.Transform, Spacing);
            (view._coinMultiplierIndicators, view._coins, view._counter) = ([.. indicators], flight, counter);
            (view._xRayAnimator, view._collectAnimationDelay) = (xray, 0.45f);
        }), reward, milestone);
    }

    /// <summary>What comes beside the coins: the prizes for enough wins in a row and for a milestone, and what the piggy bank took in.</summary>
    static (Animator Motions, Image Picture, Text Label) AddPrize(SceneObject rewards, string picture, string text, string card)
    {
        // The card is named after its picture and starts at scale zero, so a prize that was not
        // won stays out of sight until its Appear is triggered.
        var prize = rewards.AddChild(picture, RectTransform.At(0, 0, 150, 176));
        prize.Transform._scale = Vector3.Zero;
        prize.Add<Image>(image => (image._sprite, image._isTouchable) = (Art.Sprite(card), false));
        var icon = prize.AddSpot(0, 20).AddPicture(picture, 112);
        var label = prize.AddHeadline(text, 32, Paints.Night, RectTransform.At(0, -57, 134, 44));
        // The animator sits on the card itself, which is why the clips in OfPrizes use an empty
        // path.
        return (prize.Add<Animator>(animator => (animator._controller, animator._isUnscaled) = (Art.Once(OfPrizes), true)), icon, label);
    }

    /// <summary>
    /// The motions of the window as a whole, with times in seconds. In Appear the title's stars
    /// start 0.18 apart, at 0.4, 0.58 and 0.76, and each takes 0.3, so the last rests at 1.06.
    /// NextStep overlaps the rewards and the bar, then brings the exits. Leave shrinks the parts
    /// one by one and ends at 0.3; it does not touch the rewards.
    /// </summary>
    static AnimatorController Motions() => new AnimatorController("win motions")
        .On("Appear", new AnimationClip("Appear")
            .Fade("", new(0, 0), new(0.12f, 1))
            .Stretch($"{Title}/ribbon", new(0.08f, new(0, 1.5f, 1)), new(0.3f, new(1.16f, 0.86f, 1), Ease.OutQuad), new(0.55f, Vector3.One, Ease.OutBack))
            .Scale($"{Title}/stars/star-1", new(0.4f, 0), new(0.5f, 1.7f, Ease.OutQuad), new(0.7f, 1, Ease.OutBounce))
            .Scale($"{Title}/stars/star-2", new(0.58f, 0), new(0.68f, 1.7f, Ease.OutQuad), new(0.88f, 1, Ease.OutBounce))
            .Scale($"{Title}/stars/star-3", new(0.76f, 0), new(0.86f, 1.7f, Ease.OutQuad), new(1.06f, 1, Ease.OutBounce))
            .Scale(Streak, new(0.3f, 0), new(0.6f, 1, Ease.OutBack))
            .Scale(Light, new(0.1f, 0), new(0.6f, 1, Ease.OutCubic))
            .Scale(Toy, new(0.12f, 0), new(0.62f, 1, Ease.OutBack))
            .Turn(Toy, new(0.12f, new(0, 0, -24)), new(0.62f, default, Ease.OutBack)))
        .On("NextStep", new AnimationClip("NextStep")
            .Scale(Toy, new(0, 1), new(0.15f, 1.08f, Ease.OutQuad), new(0.4f, 1, Ease.OutBack))
            .Scale(Rewards, new(0.12f, 0), new(0.45f, 1, Ease.OutBack))
            .Scale($"{Foot}/{LevelBar.Name}", new(0.35f, 0), new(0.65f, 1, Ease.OutBack))
            .Scale($"{Foot}/{Exits}", new(0.75f, 0), new(1.1f, 1, Ease.OutBack)))
        .On("Leave", new AnimationClip("Leave")
            .Scale(Title, new(0, 1), new(0.25f, 0, Ease.InBack))
            .Scale(Streak, new(0, 1), new(0.2f, 0, Ease.InBack))
            .Scale(Toy, new(0.05f, 1), new(0.3f, 0, Ease.InBack))
            .Scale(Light, new(0, 1), new(0.3f, 0, Ease.InQuad))
            .Scale($"{Foot}/{LevelBar.Name}", new(0, 1), new(0.2f, 0, Ease.InBack))
            .Scale($"{Foot}/{Exits}", new(0, 1), new(0.2f, 0, Ease.InBack))
            .KeepRest())
        .State(new AnimationClip("Hide").Fade("", new(0, 1), new(0.15f, 0)).KeepRest());

    /// <summary>
    /// Ends at the angle it starts from, -3 degrees, so the loop of three seconds has no jump.
    /// </summary>
    static AnimatorController Swaying() => new AnimatorController("swaying toy")
        .State(new AnimationClip("Sway")
            .Turn("", new(0, new(0, 0, -3)), new(1.5f, new(0, 0, 3), Ease.InOutSine), new(3, new(0, 0, -3), Ease.InOutSine))
            .Loop());

    /// <summary>
    /// In CollectStar the star swells over the toy until 0.7, rides the whole spline by 1.15 and is
    /// gone at 1.16. The row starts its bump at 1.12, a little before the landing, so that the two
    /// read as one hit. InstantHide has a single key at zero and so hides the group without a
    /// motion.
    /// </summary>
    static AnimatorController OfStreakStars() => new AnimatorController("streak stars")
        .State("Rest")
        .On("CollectStar", new AnimationClip("CollectStar")
            .Scale("flying", new(0.45f, 0), new(0.7f, 1.8f, Ease.OutBack), new(1.15f, 1, Ease.InQuad), new(1.16f, 0))
            .Track("flying", (SplineAnimable rider) => rider.Progress, new(0.7f, 0), new(1.15f, 1, Ease.InOutSine))
            .Scale("row", new(1.12f, 1), new(1.2f, 1.08f, Ease.OutQuad), new(1.45f, 1, Ease.OutBack)))
        .On("InstantHide", new AnimationClip("InstantHide").Scale("", new ClipKey<float>(0, 0)));

    /// <summary>
    /// The sticker shows up at 2.4 times its size and falls to 1 at 0.6, turning from 40 to -10
    /// degrees. The coins begin to give way at 0.58, as if struck by it. Collect swells them
    /// briefly before they shrink to nothing.
    /// </summary>
    static AnimatorController OfCoins() => new AnimatorController("won coins")
        .State("Rest")
        .On("CoinMultiplier", new AnimationClip("CoinMultiplier")
            .Scale("sticker", new(0.35f, 0), new(0.38f, 2.4f), new(0.6f, 1, Ease.InQuad))
            .Turn("sticker", new(0.38f, new(0, 0, 40)), new(0.6f, new(0, 0, -10), Ease.InQuad))
            .Scale("", new(0.58f, 1), new(0.66f, 0.9f, Ease.OutQuad), new(0.9f, 1, Ease.OutBack)))
        .On("Collect", new AnimationClip("Collect")
            .Scale("", new(0, 1), new(0.12f, 1.12f, Ease.OutQuad), new(0.35f, 0, Ease.InQuad))
            .KeepRest());

    /// <summary>
    /// Collect can be reached only from Appear. Its first key is full size, so a prize that was
    /// never shown would flash up if it could go there straight from Rest.
    /// </summary>
    static AnimatorController OfPrizes() => new AnimatorController("won prizes")
        .State("Rest")
        .On("Appear", new AnimationClip("Appear").Scale("", new(0, 0), new(0.4f, 1, Ease.OutBack)))
        .State(new AnimationClip("Collect").Scale("", new(0, 1), new(0.3f, 0, Ease.InQuad)).KeepRest())
        .Go("Appear", "Collect", "Collect");
}
