/*
 * Builds popups whose address starts with a theme's name, so that events can share one layout.
 * AddInfoPopup puts numbered steps from AddSteps on a panel, and AddSteps also serves windows that
 * are no popups. AddBonusPopup builds a chest that is first opened and then emptied: its view gets
 * the names of two triggers, and the clips for them are added to the animators of the popup and of
 * the coins. The clips find their targets by path, so the objects' names and nesting must agree
 * with them.
 */
using Game;

namespace Content;

/// <summary>
/// Popups that each theme of an event has for itself, at addresses that begin with its name. An event's author adds them
/// for his theme.
/// </summary>
static class ThemedPopups
{
    /// <summary>How an event works, in a few steps. Pictures named "" show the event's token.</summary>
    public static void AddInfoPopup(this Package package, string theme, string title, params (string Picture, string Text)[] steps)
    {
        var popup = WindowFrame.Popup("info_popup");
        var panel = popup.AddPanel();
        panel.AddRibbon(title, Paint.Blue);
        // The images come back in the order of the steps, and the list is empty if each step names
        // a picture.
        var tokens = panel.AddSteps(steps);
        // This button becomes the view's close button in the setup, which runs after the usual
        // search for one on the panel.
        var close = panel.AddButton("Got it!");
        package.AddPopup<InfoWithTokenPopupView>($"{theme}/info_popup", popup, view =>
            (view._popupName, view._tokenViews, view._closeButton) = ($"{theme} info", tokens, close));
    }

    /// <summary>Numbered cards that explain something, with their pictures.</summary>
    /// <returns>The places of those pictures that are named "".</returns>
    public static List<Image> AddSteps(this SceneObject panel, params (string Picture, string Text)[] steps)
    {
        var tokens = new List<Image>();
        for (var i = 0; i < steps.Length; i++)
        {
            var step = panel.AddPart("step", 542, 170);
            // The action reads the loop's variable, so it must run within Add; later it would see
            // the final count. Cards alternate from blue: steps 1 and 3 are blue, step 2 is
            // yellow.
            step.Add<Image>(image => image._sprite = Art.Sprite(i % 2 == 0 ? "card-blue" : "card-yellow"));
            // An empty name shows "star" at first, and the image is collected so that the view can
            // put the token there.
            var picture = step.AddSpot(-186, 4).AddPicture(steps[i].Picture.Length == 0 ? "star" : steps[i].Picture, 124);
            if (steps[i].Picture.Length == 0)
                tokens.Add(picture);
            step.AddSpot(76, 4).AddText(steps[i].Text, 30, 330);
            step.AddFree("number", RectTransform.At(Alignment.UpperLeft, -12, 14, 52, 54)).AddNumber(i + 1);
        }
        return tokens;
    }

    /// <summary>The chest with the coins that a season pass has saved up.</summary>
    public static void AddBonusPopup(this Package package, string theme)
    {
        var popup = WindowFrame.Popup("bonus_reward_popup");
        popup.AddRays(1300, Color.Hex("#FFDF8C").WithAlpha(0.75f));
        var stage = popup.AddStage(spacing: 40);
        stage.AddRibbon("Bonus bank", Paint.Gold);
        var chest = stage.AddPart("chest", 340, 340);
        chest.AddPicture("chest-gold", 320).Object.Name = "closed";
        var opened = chest.AddPicture("chest-gold-open", 320).Object;
        opened.Name = "opened";
        // The open chest starts hidden, as at the start of the Open clip, which exchanges the two
        // at 0.16 seconds.
        opened.SetActive(false);
        var amount = stage.AddPart("amount", 360, 110);
        // The amount stays invisible at scale zero until the Open clip lets it grow, from 0.16 to
        // 0.5 seconds.
        amount.Transform._scale = Vector3.Zero;
        var coins = amount.AddChild("coins", RectTransform.At(0, 0, 360, 110));
        // The last track of the claimed coins' clip fades this group.
        coins.Add<CanvasGroup>();
        coins.AddSpot(-90, 0).AddPicture("coin", 110);
        var number = coins.AddHeadline("", 72, Paints.Night, RectTransform.At(60, 0, 200, 100));
        var answers = stage.AddPart("answers", 320, 116);
        var (open, claim) = (answers.AddButton("Open", width: 300, height: 116).Invite(), answers.AddButton("Claim", width: 300, height: 116).Invite());
        (open.Object.Name, claim.Object.Name) = ("open", "claim");
        claim.Object.SetActive(false);
        // The coins have an animator of their own, so their flight runs beside the popup's Claim
        // clip, which only shrinks the answers.
        var motions = coins.Add<Animator>(animator => (animator._isUnscaled, animator._controller) = (true, Art.Once(OfClaimedCoins)));
        package.AddPopup<BonusBankRewardScreenPopup>($"{theme}/bonus_reward_popup", popup, view =>
        {
            (view._open, view._claim, view._coinsCollected, view._rewardAnimator) = (open, claim, number, motions);
            (view._openTrigger, view._claimTrigger, view._claimDuration) = ("Open", "Claim", 0.7f);
        });
        const string panel = WindowFrame.Panel;
        // The clips are added after AddPopup, which may exchange the popup's controller. The keys
        // must match the view's triggers, and the Claim clip lasts 0.7 seconds, just as long as
        // _claimDuration.
        popup.Get<Animator>()!._controller!
            .On("Open", new AnimationClip("Open")
                .Stretch($"{panel}/chest", new(0, Vector3.One), new(0.12f, new(1.15f, 0.8f, 1)), new(0.24f, new(0.9f, 1.15f, 1)), new(0.42f, Vector3.One, Ease.OutBack))
                .Show($"{panel}/chest/closed", new(0, true), new(0.16f, false))
                .Show($"{panel}/chest/opened", new(0, false), new(0.16f, true))
                .Scale($"{panel}/amount", new(0.16f, 0), new(0.5f, 1, Ease.OutBack))
                .Show($"{panel}/answers/open", new ClipKey<bool>(0, false))
                .Show($"{panel}/answers/claim", new(0, false), new(0.4f, true)))
            .On("Claim", new AnimationClip("Claim").Scale($"{panel}/answers", new(0, 1), new(0.15f, 0)).Until(0.7f).KeepRest());
    }

    /// <summary>
    /// An empty path means the animator's own object. The coins swell to 1.25 by 0.2 seconds, then
    /// rise by 500 and shrink to 0.6, and fade over the last 0.15 seconds.
    /// </summary>
    static AnimatorController OfClaimedCoins() => new AnimatorController("claimed coins")
        .State("Rest")
        .On("Claim", new AnimationClip("Claim")
            .Scale("", new(0, 1), new(0.2f, 1.25f, Ease.OutQuad), new(0.6f, 0.6f, Ease.InQuad))
            .Move("", new(0.2f, default), new(0.6f, new(0, 500, 0), Ease.InQuad))
            .Fade("", new(0.45f, 1), new(0.6f, 0)));

    static void AddNumber(this SceneObject badge, int number)
    {
        badge.Add<Image>(image => image._sprite = Art.Sprite("badge"));
        badge.AddHeadline($"{number}", 26, Color.Clear, RectTransform.Filling(6, 10, 6, 4));
    }
}
