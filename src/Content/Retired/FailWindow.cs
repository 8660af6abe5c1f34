/*
 * Builds the window of a lost level as four full-size pages in one object: revive, lose, retry and
 * fail. The view is added first, because the methods that build the pages write their buttons and
 * labels straight into its fields. A state controller, added last, lists which parts belong to
 * which state. The revive page serves two states, one for each of its offers, so four pages give
 * five states.
 */
using Game;
using Toolbox;

namespace Content;

/// <summary>The window of a lost level. Each of its pages swings in as a window of its own would.</summary>
sealed class FailWindow : IBundleAuthor
{
    public void Pack(Package package) => package.Bundle("Result").AddTemplate("failView", Window());

    static SceneObject Window()
    {
        var window = WindowFrame.Page("failView");
        var view = window.Add<FailView>();
        var (revive, lose, retry, fail) = (AddPage(window, "revive"), AddPage(window, "lose"), AddPage(window, "retry"), AddPage(window, "fail"));
        var (box, broom) = AddRevive(revive, view);
        AddLose(lose, view);
        (view._btn_close_retry, view._btn_retry) = LossPopups.AddAnswers(retry);
        AddFail(fail, view);
        view._state_controller = window.Add<UIStateController>(pages =>
        {
            // The two offers are listed beside the pages because they lie inside the revive page
            // and have to be hidden apart from it.
            pages._hides = [revive, lose, retry, fail, box, broom];
            // The position in this list is the number of the state: 0 is revive with the box, 1
            // revive with the broom, 2 lose, 3 retry and 4 fail. A new order would change what a
            // number shows.
            pages._pages = [With(revive, box), With(revive, broom), With(lose), With(retry), With(fail)];
        });
        return window;
    }

    static SceneObject AddPage(SceneObject window, string name)
    {
        var page = window.AddChild(name, RectTransform.Filling());
        // Pages start switched off, so none shows before the controller picks a state.
        page.SetActive(false);
        page.Add<Animator>(animator => (animator._controller, animator._isUnscaled) = (Art.Once(WindowMotions.OfStages), true));
        return page;
    }

    /// <summary>
    /// Names just the parts to switch on; what has to go is left to the list of hides.
    /// </summary>
    static UIStatePage With(params SceneObject[] shown) =>
        new([.. shown.Select(static part => new UIStateElement { Target = (RectTransform)part.Transform, IsActiveSelf = true })]);

    /// <summary>
    /// Fills the page where coins or a skip buy the level on, and returns the two offers, so that
    /// Window can give them to different states.
    /// </summary>
    static (SceneObject Box, SceneObject Broom) AddRevive(SceneObject page, FailView view)
    {
        // The counter comes first because the coin flight made for the gift below needs it as its
        // goal.
        var counter = page.AddLevelCoins();
        var panel = page.AddPanel(picture: "panel-purple");
        panel.AddRibbon("No holes left!", Paint.Purple);
        view._btn_close = panel.AddClose();
        panel.AddText("So close! Carry on from here:", 34);
        var offers = LossPopups.AddOffers(panel);
        var ways = panel.AddRow(124, 20);
        view._btn_gold = ways.AddButton("250", icon: "coin", width: 270, height: 124).Invite();
        // The label is the button's own text, so the view can put another price in place of "250".
        view._lbl_gold_cost = view._btn_gold.Label();
        view._purchaseInfo = view._btn_gold.Object.Add<VsqPurchaseInfo>();
        view._btn_gold_vip = ways.AddButton("Skip", Paint.Purple, "no-ads", 250, 124);
        view._lbl_gold_vip_skips = view._btn_gold_vip.Object.AddCornerNote();
        view._gift = LossPopups.AddGift(panel, page.AddCoinFlight(counter));
        view._bundles = AddBundle(panel);
        return offers;
    }

    static StoreProductWrapper AddBundle(SceneObject panel)
    {
        var slot = panel.AddPart("bundle", 560, 206);
        var card = slot.AddOfferCard(560, 206, "offer-blue");
        card.AddGleam(-190, 0, 420);
        var contents = card.AddContents(3, card.AddSpot(-190, 4).AddThing(136, 38), card.AddRewardRow(86, 46, 320, 88, 10), 78, 24);
        var product = card.SellProduct<StoreProduct>("tovrel.kandor.bundle_2", card.AddSpot(86, -48).AddButton("", width: 240, height: 80), sold =>
            (sold._contents, sold.ui_name) = (contents, "level_failed"));
        // The wrapper sits on the slot around the card, and the card is the node of its single
        // variant.
        return slot.Add<StoreProductWrapper>(wrapper => wrapper._variants = [new() { node = card, product = product }]);
    }

    /// <summary>
    /// Asks once more before giving up: the losses are listed above, and the coin button still
    /// offers to revive.
    /// </summary>
    static void AddLose(SceneObject page, FailView view)
    {
        page.AddLevelCoins();
        var panel = page.AddPanel(picture: "panel-purple");
        panel.AddRibbon("Are you sure?", Paint.Purple);
        view._btn_close_many = panel.AddClose();
        view._losses = LossPopups.AddLosses(panel);
        var answers = panel.AddRow(120);
        view._btn_giveup_many = answers.AddButton("Give up", Paint.Red, width: 240, height: 112);
        view._btn_revive_many = answers.AddButton("250", icon: "coin", width: 270, height: 112).Invite();
        view._lbl_need = view._btn_revive_many.Label();
    }

    static void AddFail(SceneObject page, FailView view)
    {
        var stage = page.AddStage(spacing: 50);
        view._caption = stage.AddCaption(Color.Hex("#C9A8FF").WithAlpha(0.8f),
            ("ALMOST!", "target"), ("ONE MORE TRY?", "hourglass"), ("NOOOOO!", "heart-broken"), ("KEEP UP!", "thumb-up"));
        view._btn_return = stage.AddButton("Go back", Paint.Blue, width: 320, height: 120).Invite();
    }
}
