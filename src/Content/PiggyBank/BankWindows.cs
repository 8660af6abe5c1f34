/*
 * Builds the two windows of the piggy bank as templates and packs them into the "Login" bundle.
 * One introduces the bank with a pig to tap and a panel of explanation; the other shows how full
 * it is and offers two products. Each window is put together from the outside in, and the parts
 * its view has to reach are kept in locals and handed over at the end. The pig's breaking is an
 * animation that finds its targets by name.
 */
using Game;
using Toolbox;

namespace Content;

/// <summary>The piggy bank: how it is introduced, and what is in it.</summary>
sealed class BankWindows : IBundleAuthor
{
    /// <summary>
    /// These name the children of the stage as well as the targets of the clip in Breaking. Both
    /// sides must use the same names, or the animation has nothing to move or show.
    /// </summary>
    const string Pig = "pig", Burst = "burst";

    public void Pack(Package package)
    {
        var bundle = package.Bundle("Login");
        // The key is the same name that the window itself gets in its Popup call.
        bundle.AddTemplate("bankUnlockView", Introduction());
        bundle.AddTemplate("bankView", Bank());
    }

    static SceneObject Introduction()
    {
        var window = WindowFrame.Popup("bankUnlockView");
        window.AddBackdrop();
        // Holds the first step, the pig to tap; the panel with the explanation is a separate child
        // of the window. The view gets both.
        var unlock = window.AddChild("pl_unlock", RectTransform.Filling());
        var point = unlock.AddChild("bank_point", RectTransform.At(0, 0, 150, 150));
        // The tab with the badge may be closed in the meantime.
        var place = point.Add<UIAnchorBinder>(binder => binder._staysInside = true);
        point.AddRays(420, Color.Hex("#FFB8D2"));
        // The picture and the click sit on the same object, so the whole 130 by 130 area of the
        // pig answers to a tap.
        var bank = point.AddPart("btn_bank", 130, 130);
        bank.Add<Image>(image => (image._sprite, image._keepsAspect) = (Art.Sprite("piggy-bank"), true));
        var open = bank.AddClick().Invite();
        point.AddHand(150);
        // The badges stand on the left; the hand comes from below.
        point.AddHeadline("Tap your new\npiggy bank!", 46, Paints.Night, RectTransform.At(330, 10, 400, 130));

        var tip = window.AddPanel(600);
        tip.AddRibbon("Piggy bank", Paint.Purple);
        tip.AddShowcase(300).AddGoods("piggy-bank", 230);
        tip.AddText("Every level that you win fills it with coins. Once it is full, it can be yours for a small price!", 32, 500);
        var start = tip.AddButton("Let's go!", width: 320).Invite();
        // The values are matched to the fields by position alone, so both sides have to change
        // together.
        window.Add<BankUnlockView>(view =>
            (view._pl_unlock, view._bank_point, view._btn_bank, view._pl_tip, view._btn_start) = (unlock, place, open, tip, start));
        return window;
    }

    static SceneObject Bank()
    {
        var window = WindowFrame.Popup("bankView");
        window.AddBackdrop();
        var panel = window.AddPanel(640);
        panel.AddRibbon("Piggy bank", Paint.Purple);
        var close = panel.AddClose();
        var stage = panel.AddShowcase(360);
        // The view needs three things from the pig: the animator that breaks it, the coloured
        // picture whose fill shows the progress, and the text with the amount.
        var (motions, fill, amount) = AddPig(stage);
        var gain = stage.AddFree("gain", RectTransform.At(Alignment.UpperLeft, 18, -18, 150, 54));
        gain.Add<Image>(image => image._sprite = Art.Sprite("resource-bar"));
        gain.AddSpot(-44, 2).AddPicture("coin", 46);
        var delta = gain.AddHeadline("+100", 30, Paints.Night, RectTransform.Filling(56, 4, 12, 4));

        // This state and the resting one below are both built in full and neither is hidden here.
        // BankView gets the two of them, each with its own timer.
        var open = AddState("pl_open");
        var hint = open.AddText("Fill it with wins, then break it open!", 29, 540);
        var openTime = open.AddRow(56).AddTimer("", 200);
        // As high as the cards. Two cards of 256 take up 512 of the 550 that a state is wide, so a
        // third would not fit beside them.
        var ways = open.AddRow(236, 26);
        BankProduct[] products =
        [
            AddProduct(ways, BankManager.OnceId, "piggy_bank_full_01", "coin-bag", multi: 1),
            AddProduct(ways, BankManager.TwiceId, "piggy_bank_full_02", "coin-heap", multi: 2),
        ];

        var rest = AddState("pl_close");
        rest.AddText("The piggy bank is having a rest. It begins again in", 32, 500);
        var restTime = rest.AddRow(56).AddTimer("", 200);

        // Several of these fields share a type, such as the two timers or the two states. Swapping
        // them would still compile, so check the order on both sides.
        window.Add<BankView>(view =>
        {
            (view._btn_close, view._lbl_delta_count, view._bank_pb_pro, view._lbl_bank_num) = (close, delta, fill, amount);
            (view._products, view._pig, view._lbl_hint) = (products, motions, hint);
            (view._pl_open, view._lbl_bank_time, view._pl_close, view._lbl_time_close) = (open, openTime, rest, restTime);
        });
        return window;

        // Gives both states the same column and width, so their contents line up.
        SceneObject AddState(string name)
        {
            var state = panel.AddChild(name, RectTransform.At(0, 0, 550, 100));
            state.Add<ColumnLayout>(column => (column._spacing, column._sizesHeight, column._childAlignment) = (18, true, Alignment.Center));
            return state;
        }
    }

    /// <summary>
    /// One card of the shop. The multiplier decides its looks as well as its value: above 1 the
    /// card is yellow with a note that says "Double!", otherwise it is blue with no note. That note
    /// is fixed text, so it fits a multiplier of 2 only.
    /// </summary>
    static BankProduct AddProduct(SceneObject row, string id, string name, string picture, int multi)
    {
        var card = row.AddPart("product", 256, 236);
        card.Add<Image>(image => image._sprite = Art.Sprite(multi > 1 ? "card-yellow" : "card-blue"));
        var coins = card.AddSpot(0, 54).AddPicture(picture, 116);
        // Starts empty, as does the label of the button below; BankProduct receives both.
        var amount = card.AddHeadline("", 40, Paints.Night, RectTransform.At(0, 10, 220, 56));
        var buy = card.AddSpot(0, -66).AddButton("", width: 214, height: 84);
        if (multi > 1)
            card.AddCornerNote()._value = "Double!";
        var grey = card.CanBeGrey();
        // The id serves three times: as the product's id, to look up its price, and as its sale
        // description.
        return card.Add<BankProduct>(product =>
        {
            (product.product_id, product.product_price, product.btn_buy, product.lbl_price) = (id, ProductCards.PriceOf(id), buy, buy.Label());
            (product._multi, product._coins, product._lbl_money, product._grey, product.isUsePurchaseAction) = (multi, coins, amount, grey, true);
            (product.is_single, product.ui_name, product.sale_description) = (true, name, id);
        });
    }

    /// <summary>A grey pig that takes on colour from its feet up, until it bursts.</summary>
    static (Animator Motions, Image Fill, Text Amount) AddPig(SceneObject stage)
    {
        // A point without a size that holds both pictures, so the clip turns and scales the grey
        // and the coloured pig as one.
        var pig = stage.AddFree(Pig, RectTransform.At(0, 34, 0, 0));
        pig.AddPicture("piggy-bank", 250)._isGrey = true;
        // The same picture at the same size, added after the grey one to cover it. Filled from the
        // bottom, it leaves the grey showing above the level; with any other size or place the two
        // would no longer match.
        var fill = pig.AddPicture("piggy-bank", 250);
        fill._fill = ImageFill.FromBottom;
        var amount = stage.AddSpot(Alignment.Lower, 14, 38).AddResource("coin", "0/2000", 270);
        AddBurst(stage);
        // The animator sits on the stage because that is the parent of both the pig and the burst,
        // which the clip addresses by name.
        return (stage.Add<Animator>(animator => (animator._controller, animator._isUnscaled) = (Art.Once(Breaking), true)), fill, amount);
    }

    static void AddBurst(SceneObject stage)
    {
        // The same spot as the pig's, so the coins fly out from where it stood.
        var place = RectTransform.At(0, 34, 0, 0);
        // The particles are measured in small units: times 100, a size of 0.3 to 0.62 becomes 30
        // to 62, beside a pig of 250.
        place._scale = new(100);
        var burst = stage.AddFree(Burst, place);
        // Stays off until the clip shows it; its single burst of 46 comes at time 0.
        burst.SetActive(false);
        burst.Add<Particles>(fx =>
        {
            (fx._duration, fx._bursts, fx._isFlat, fx._shape, fx._shapeSize) = (0.1f, [new(0, 46)], true, ParticleShape.Disc, new(0.8f));
            (fx._direction, fx._stray, fx._speed, fx._gravity, fx._drag) = (new(0, 1, 0), 80, new(4, 11), new(0, -15, 0), 0.6f);
            (fx._life, fx._size, fx._angle, fx._spin) = (new(0.8f, 1.3f), new(0.3f, 0.62f), new(0, 360), new(-300, 300));
            (fx._sprites, fx._sizeOverLife) = ([Art.Sprite("coin"), Art.Sprite("coin"), Art.Sprite("particle-star")], Curve.Through(0, 1, 0.8f, 1, 1, 0));
        });
    }

    /// <summary>
    /// Rests until "Break" is triggered. The pig then rocks from side to side in ever wider swings,
    /// from 6 up to 13 degrees, and is upright again at 0.46. It swells to 1.35 at 0.5, the moment
    /// the burst is switched on, and shrinks to nothing by 0.54, hidden behind the first coins.
    /// Whoever shifts one of these times has to shift the others with it.
    /// </summary>
    static AnimatorController Breaking() => new AnimatorController("piggy bank")
        .State("Rest")
        .On("Break", new AnimationClip("Break")
            .Turn(Pig, new(0, default), new(0.07f, new(0, 0, -6)), new(0.15f, new(0, 0, 7)), new(0.23f, new(0, 0, -10)), new(0.31f, new(0, 0, 11)), new(0.39f, new(0, 0, -13)), new(0.46f, default))
            .Scale(Pig, new(0, 1), new(0.39f, 1.08f), new(0.5f, 1.35f, Ease.OutQuad), new(0.54f, 0))
            .Show(Burst, new ClipKey<bool>(0.5f, true))
            .KeepRest());
}
