/*
 * Packs two windows into the Activity bundle: one in which collected items go to the track and a
 * pinata is smashed, and one that lays out the rewards with the player's balances. Each builder
 * creates its view early and passes it to helpers, which build a part of the window and store the
 * references to it in the view. The order of the calls matters, since it decides how the parts are
 * stacked.
 */
using Game;
using Kind = Game.ChaseThemeSettings.ESpriteType;

namespace Content.Chase;

/// <summary>Where pinatas are broken, and what falls out of them.</summary>
sealed class PinataWindows : IBundleAuthor
{
    public void Pack(Package package)
    {
        var bundle = package.Bundle("Activity");
        bundle.AddTemplate("pinataClaimView", Claim());
        bundle.AddTemplate("pinataRewardsView", Rewards());
    }

    static SceneObject Claim()
    {
        var window = WindowFrame.Popup("pinataClaimView");
        // Nothing below can be touched between a pinata and its rewards.
        window.Add<TouchArea>();
        var ground = window.AddBackdrop().Object;
        var view = window.Add<PinataClaimView>(v => v._img_bg = ground);
        AddCollected(window, view);
        AddPinatas(window, view);
        return window;
    }

    static void AddCollected(SceneObject window, PinataClaimView view)
    {
        var sweet = ChaseThemes.Candy.Collect;
        var stage = window.AddStage(spacing: 44);
        stage.AddRibbon("Look what you found!", Paint.Purple);
        var (found, icon) = AddFound(stage);
        var (milestones, start) = stage.AddCard(640, 190, "panel").AddTrack();
        var flight = window.AddCurrencyFlight(sweet, 90);
        // The flight aims at the picture at the track's beginning, so the track has to be built
        // first.
        flight._collectTarget = start.Transform;
        // The search includes inactive children, because an image that is still hidden would
        // otherwise be missed, and the access to it would throw.
        flight.Object.GetInChildren<Image>(includeInactive: true)!.Wear(sweet, Kind.Collect);
        (view._pl_collect, view._img_chase_booster, view._pl_chase_booster) = (stage, icon.Transform, found);
        (view._chase_milestones, view._fly_chase_collect) = (milestones, flight);
    }

    /// <summary>What was picked up in a level, and how much of it.</summary>
    internal static (ChaseBooster Booster, Image Icon) AddFound(SceneObject stage)
    {
        var sweet = ChaseThemes.Candy.Collect;
        var found = stage.AddPart("pl_chase_booster", 300, 260);
        var icon = found.AddSpot(0, 30).AddPrize(sweet, 190);
        icon.Wear(sweet, Kind.Collect);
        var count = found.AddHeadline("", 64, Paints.Night, RectTransform.At(0, -104, 300, 84));
        // The badge with the factor is an object of its own, so it can be hidden without the
        // count.
        var multi = found.AddFree("multi", RectTransform.At(96, 90, 76, 76));
        multi.Add<Image>(image => (image._sprite, image._isTouchable) = (Art.Sprite("badge"), false));
        var factor = multi.AddHeadline("", 36, Color.Clear, RectTransform.Filling(6, 10, 6, 4));
        return (found.Add<ChaseBooster>(booster => (booster._obj_multi, booster._lbl_multi, booster._lbl_count) = (multi, factor, count)), icon);
    }

    static void AddPinatas(SceneObject window, PinataClaimView view)
    {
        // Rays, figures and touch area share this box, so the view can show or hide them together
        // through one reference.
        var box = window.AddChild("pl_panata_box", RectTransform.Filling());
        box.AddSpot(0, 40).AddRays(1250, Color.Hex("#FFB8DC").WithAlpha(0.75f));
        var pinatas = box.AddSpot(0, 40).AddPinatas();
        // The whole pinata takes the blow.
        var smash = box.AddChild("btn_smash", RectTransform.At(0, -60, 700, 960));
        // The object has no picture, so the touch area is what receives the taps. At 700 by 960 it
        // is clearly larger than a figure of 440, and the title lies inside it too.
        smash.Add<TouchArea>();
        smash.AddSpot(0, -330).AddTitle("Tap to smash it!", 62, 660).Object
            .Add<Animator>(animator => (animator._controller, animator._isUnscaled) = (Art.Once(WindowMotions.OfInvitations), true));
        (view._pl_panata_box, view._pl_pnt, view._btn_smash) = (box, pinatas, smash.Add<Button>(button => button._pressedScale = 1));
    }

    static SceneObject Rewards()
    {
        // Popup must have put an animator on the window, since the next step replaces its
        // controller and would throw without one.
        var window = WindowFrame.Popup("pinataRewardsView");
        // The ground stays dark between the pinata and its rewards.
        window.Get<Animator>()!._controller = Art.Once(WindowMotions.OfStages);
        window.AddBackdrop();
        window.AddFallingSweets();
        var view = window.Add<PinataRewardsView>();
        var stage = window.AddStage(spacing: 30);
        stage.AddRibbon("Sweet rewards!", Paint.Purple);
        AddItems(stage, view);
        // Its place stays when it has gone.
        view._btn_get = stage.AddPart("foot", 320, 116).AddButton("Collect", width: 320, height: 116).Invite();
        AddBalances(window, view);
        view._flight = window.AddCurrencyFlight(size: 96);
        return window;
    }

    static void AddItems(SceneObject stage, PinataRewardsView view)
    {
        var ground = stage.AddPart("ground", 690, 500);
        ground.AddRays(1250, Color.Hex("#FFDF8C").WithAlpha(0.7f));
        var items = ground.AddChild("pl_items", RectTransform.Filling());
        // Two rows of 236 with 20 between them take 492 of the ground's 500. Three slots of 206
        // with gaps of 12 take 642 of its 690; a fourth would need 860.
        items.Add<ColumnLayout>(column => (column._spacing, column._sizesHeight, column._childAlignment) = (20, true, Alignment.Center));
        (view._items, view._upperRow, view._lowerRow) = (items, items.AddRow(236, 12).Transform, items.AddRow(236, 12).Transform);
        view._reward = AddReward(items);
    }

    static RewardItem AddReward(SceneObject items)
    {
        var slot = items.AddPart("reward_item", 206, 236);
        slot.AddFree("glow", RectTransform.At(0, 20, 290, 290)).Add<Image>(glow =>
            (glow._sprite, glow._color, glow._isTouchable) = (Art.Sprite("glow"), Color.Hex("#FFE9A6").WithAlpha(0.75f), false));
        var icon = slot.AddSpot(0, 24).AddPicture("coin", 166);
        var amount = slot.AddHeadline("", 52, Paints.Night, RectTransform.At(0, -82, 200, 68));
        // The slot is a child of the items but of neither row, and starts hidden, so that it
        // doesn't show as a reward without an amount.
        slot.SetActive(false);
        return slot.Add<RewardItem>(item => (item._icon, item._amount) = (icon, amount));
    }

    static void AddBalances(SceneObject window, PinataRewardsView view)
    {
        var balances = window.AddChild("balances", RectTransform.Filling());
        var gold = balances.AddChild("gold", RectTransform.At(Alignment.UpperRight, -28, -96, 204, 62)).AddCoinCounter(plus: false);
        var boosters = balances.AddChild("pl_boosters", RectTransform.At(Alignment.Lower, 0, 70, 560, 150));
        boosters.Add<RowLayout>(row => (row._spacing, row._childAlignment) = (36, Alignment.Center));
        // The type decides which prop a counter stands for and the picture only how it looks, so
        // the two have to be matched here by hand.
        view._props = [gold, AddBooster(boosters, EPropType.kAddHole, "hammer"), AddBooster(boosters, EPropType.kRefresh, "shuffle"), AddBooster(boosters, EPropType.kCleanScrews, "broom")];
        (view._balances, view._start) = (balances, balances.AddSpot(Alignment.Lower, 0, 30).Transform);
    }

    static PropItem AddBooster(SceneObject row, EPropType type, string picture)
    {
        var booster = row.AddPart(picture, 146, 146);
        booster.Add<Image>(image => image._sprite = Art.Sprite("card-blue"));
        var icon = booster.AddSpot(0, 8).AddPicture(picture, 104);
        // The item below gets the text's parent as its count object, so hiding that removes the
        // whole badge and not only the number.
        var count = booster.AddBadge("");
        booster.Receive(icon.Object);
        return booster.Add<PropItem>(item => (item._propType, item._propImg, item._countTxt, item._countObj, item._hidesZero) = (type, icon, count, count.Transform.Parent!.Object, true));
    }
}
