/*
 * Builds two versions of the card that stands behind the last milestone: Make has a reward, a
 * shine and a count of claims, MakeSingle a counting bar and a button in a holder. Both begin with
 * AddCard, which draws the common parts and gives back the description and the counter, and both
 * end by handing parts and sentences to a view component. Counter, bar and button share nearly the
 * same spot, around 104, -54, so they cover each other unless the view shows just one.
 */
using Kit;

namespace Content;

/// <summary>What keys are good for behind the last milestone.</summary>
static class PassBonus
{
    public static PassBonusMilestoneView Make(SceneObject place)
    {
        var (card, description, counter, counted) = AddCard(place);
        var shine = card.AddFree("shine", RectTransform.At(Alignment.Left, 118, 6, 300, 260));
        shine.Add<Image>(image => (image._sprite, image._color, image._isTouchable) = (Art.Sprite("glow"), Color.Hex("#FFF3B8"), false));
        var reward = card.AddSpot(Alignment.Left, 118, 0).AddRewardSample<PassRewardView>(10, 10);
        // Off from the start, so the piggy bank has this place, 118 from the left edge, to itself.
        // The view gets the reward as _rewardView.
        reward.SetActive(false);
        AddChest(card);
        var bar = card.AddSpot(104, -54);
        var (fill, amount) = bar.AddBar(Paint.Yellow, 420, 52);
        bar.AddSpot(-206, 2).AddPicture("coin", 66);
        var claim = card.AddSpot(104, -52);
        // Left without words here: its label goes to the view as _priceTexts, to be written there.
        var button = claim.AddButton("", Paint.Green, width: 300, height: 92);
        var count = claim.AddFree("count", RectTransform.At(150, 40, 70, 62));
        count.Add<Image>(image => (image._sprite, image._isTouchable) = (Art.Sprite("badge"), false));
        var times = count.AddHeadline("", 28, Color.Clear, RectTransform.Filling(6, 10, 6, 4));
        var padlock = card.AddSpot(Alignment.UpperRight, -30, -24);
        padlock.AddPicture("lock", 64);
        return card.Add<PassBonusMilestoneView>(view =>
        {
            (view._claimButton, view._priceTexts, view._descriptionTexts, view._lockObject) = (button, [button.Label()], [description], padlock);
            (view._milestoneCounterObject, view._milestoneCounterTexts, view._milestonesText) = (counter, [counted], "Milestones:");
            (view._claimButtonObject, view._shineObject, view._claimCountObject, view._claimCountTexts) = (claim, shine, count, [times]);
            (view._barObject, view._barFill, view._barTexts, view._rewardView, view._claimText) = (bar, fill, [amount], reward.Get<PassRewardView>()!, "Claim!");
            // These sentences go with the states of the card. Some are format strings, and a new
            // wording has to keep the numbers in braces, or the value drops out of the text.
            view._lockedText = "Even more rewards, with {0}!";
            view._unlockedNotReachedText = "Reach every milestone, and go on winning rewards!";
            view._unlockedReachedNoPointsText = "More keys bring more rewards!";
            view._unlockedReachedClaimableText = "A reward for you!";
            view._claimedText = "You've got it all. Well done!";
            // The numbers in braces name the argument, not its place in the sentence: coins are 0
            // and keys are 1, here and in MakeSingle. With 5000 and 20 an English text reads
            // "Every 20 keys bring 5,000 coins", as N0 groups the digits and drops decimals.
            view._bankText = "Every {1} keys bring {0:N0} coins, paid out when the season ends!";
            view._fullBankText = "The bank is full! It opens when the season ends.";
        });
    }

    public static PassBonusSingleMilestoneView MakeSingle(SceneObject place)
    {
        var (card, description, counter, counted) = AddCard(place);
        AddChest(card);
        // Unlike in Make, the bar is one component that has its own fill and text, so the view
        // needs a single reference. Its fill can grow to 420 - 14 = 406.
        var bar = card.AddSpot(104, -54).AddCountingBar(Paint.Yellow, 420, 52);
        var buy = card.AddSpot(104, -52);
        var button = buy.AddButton("", Paint.Green, width: 300, height: 92);
        var padlock = card.AddSpot(Alignment.UpperRight, -30, -24);
        padlock.AddPicture("lock", 64);
        return card.Add<PassBonusSingleMilestoneView>(view =>
        {
            (view._claimButton, view._priceTexts, view._descriptionTexts, view._lockObject) = (button, [button.Label()], [description], padlock);
            (view._milestoneCounterObject, view._milestoneCounterTexts, view._milestonesText) = (counter, [counted], "Milestones:");
            (view._purchaseButtonHolder, view._progressBar) = (buy, bar);
            view._lockedText = "{0:N0} coins for every {1} keys, with the premium pass!";
            view._unlockedNotReachedText = "Then every {1} keys bring {0:N0} coins!";
            view._reachedInProgressText = "Every {1} keys bring {0:N0} coins, paid out when the season ends!";
            view._bankCompletedText = "All coins are yours when the season ends!";
        });
    }

    static (SceneObject Card, Text Description, SceneObject Counter, Text Counted) AddCard(SceneObject place)
    {
        var card = place.AddChild("card", RectTransform.Filling(8, 14, 8, 16));
        card.Add<Image>(image => image._sprite = Art.Sprite("offer-purple"));
        // The mask cuts off the rays, which at 520 by 520 would reach beyond the card. Object
        // leads from the mask back to its scene object, so that the rays become its child; as a
        // sibling they wouldn't be cut.
        card.AddFree("light", RectTransform.Filling(17, 28, 17, 16)).Add<Mask>().Object.AddFree("rays", RectTransform.At(Alignment.Left, 100, 4, 520, 520)).Add<Image>(image =>
            (image._sprite, image._color, image._isTouchable) = (Art.Sprite("rays"), Color.Hex("#FFF3B8").WithAlpha(0.5f), false));
        card.AddHeadline("Bonus bank", 42, Paint.Purple.Edge(), RectTransform.At(104, 68, 420, 56));
        // May wrap, and shrink from 24 to 20, so that the longer sentences of both views find room
        // in 430 by 66.
        var description = card.AddHeadline("", 24, Paint.Purple.Edge(), RectTransform.At(104, 13, 430, 66));
        (description._wraps, description._smallestSize) = (true, 20);
        var counter = card.AddSpot(104, -54);
        var pill = counter.AddFree("pill", RectTransform.At(0, 0, 340, 58));
        pill.Add<Image>(image => (image._sprite, image._isTouchable) = (Art.Sprite("resource-bar"), false));
        return (card, description, counter, pill.AddHeadline("", 30, Paints.Night, RectTransform.Filling(18, 6, 18, 4)));
    }

    /// <summary>
    /// Not part of AddCard because what is added later is drawn on top: Make has to put the shine
    /// in first to have it behind the piggy bank.
    /// </summary>
    static void AddChest(SceneObject card) => card.AddSpot(Alignment.Left, 118, 8).AddPicture("piggy-bank", 164);
}
