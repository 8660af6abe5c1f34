/*
 * Builds chests and the tooltip that tells what they hold. Pack registers the tooltip and three
 * milestone chests in the CoreGameplay bundle, and a milestone chest refers to the tooltip by its
 * address, not by an object. AddThrowingChest is apart from these: it puts an open chest straight
 * into a parent that the caller gives.
 */
using Game;

namespace Content;

/// <summary>The chests on progress bars, and the tooltip that tells what is in them.</summary>
sealed class Chests : IBundleAuthor
{
    /// <summary>
    /// The tooltip is registered under this address and the chests ask for it by the same one, so
    /// the two can't drift apart.
    /// </summary>
    const string Tooltip = "CoreGameplay/chest_tooltip";

    public void Pack(Package package)
    {
        package.Bundle("CoreGameplay").AddTemplate("chest_tooltip", MakeTooltip(), Tooltip);
        // One kind gives all the names: "wood" makes the template chest_wood with the pictures
        // chest-wood and chest-wood-open.
        foreach (var kind in new[] { "wood", "blue", "gold" })
            package.Bundle("CoreGameplay").AddTemplate($"chest_{kind}", MakeMilestone($"chest-{kind}"), $"CoreGameplay/chest_{kind}");
    }

    /// <summary>A chest that throws its rewards out to both sides.</summary>
    public static ParallelChestView AddThrowingChest(SceneObject parent, float size = 200)
    {
        var chest = parent.AddPart("chest", size, size);
        var picture = chest.AddPicture("chest-gold-open", size);
        // The two goals grow with the chest: at size 200 they lie 124 to the left and right and
        // 100 above its middle.
        var (left, right) = (chest.AddSpot(size * -0.62f, size * 0.5f), chest.AddSpot(size * 0.62f, size * 0.5f));
        return chest.Add<ParallelChestView>(view =>
        {
            (view._chestImage, view._leftTransform, view._rightTransform) = (picture, left.Transform, right.Transform);
            (view._rewardView, view._rewardDestroyDelay, view._delayBetweenRewards) = (Art.Once(RewardWidgets.Thrown), 1f, 0.45f);
        });
    }

    /// <param name="picture">Of the closed chest.</param>
    public static SceneObject MakeMilestone(string picture)
    {
        var chest = SceneObject.Dormant(picture, RectTransform.At(0, 0, 110, 120));
        chest.Add<TouchArea>();
        var closed = chest.AddSpot(0, 8);
        closed.AddPicture(picture, 104);
        // Open and closed chest share one place, and the open one starts hidden. Its check mark is
        // a child, so it comes and goes with it.
        var open = chest.AddSpot(0, 8);
        open.AddPicture($"{picture}-open", 104);
        open.AddSpot(34, -30).AddPicture("check", 44);
        open.SetActive(false);
        var target = chest.AddHeadline("", 30, Paints.Night, RectTransform.At(Alignment.Lower, 0, -16, 100, 40));
        // A point without size near the upper edge, where the view can hang the tooltip.
        var root = chest.AddFree("tooltip", RectTransform.At(Alignment.Upper, 0, -4, 0, 0));
        var button = chest.AddClick();
        chest.Add<MilestoneChestView>(view =>
        {
            (view._closedRoot, view._openRoot, view._button, view._milestoneTargetTxt) = (closed.Transform, open.Transform, button, target);
            (view._tooltipStyle, view._tooltipText, view._tooltipRoot) = (Tooltip, ["In this chest:"], (RectTransform)root.Transform);
        });
        return chest;
    }

    // Its foot stands where the chest wants it; the bubble may move aside to stay on the screen.
    static SceneObject MakeTooltip()
    {
        const string body = "bubble";
        var tooltip = SceneObject.Dormant("chest tooltip", RectTransform.At(0, 0, 0, 0));
        // Over whatever stands beside the chest.
        tooltip.Add<Canvas>(canvas => (canvas._sortsItself, canvas._sortingOrder) = (true, 1));
        // Nothing moves until the trigger "Show", the same word that the view gets below. The
        // empty path scales the whole tooltip, so bubble and tail grow together from 0.4 to 1.
        var animator = tooltip.Add<Animator>(a => (a._isUnscaled, a._controller) = (true, new AnimatorController("tooltip motions")
            .State("Rest")
            .On("Show", new AnimationClip("Show").Scale("", new(0, 0.4f), new(0.22f, 1, Ease.OutBack)))));
        var bubble = tooltip.AddChild(body, RectTransform.At(Alignment.Lower, 0, 26, 200, 100));
        bubble.Add<Image>(image => image._sprite = Art.Sprite("tooltip"));
        bubble.Add<ColumnLayout>(column => (column._padding, column._spacing, column._sizesHeight, column._childAlignment) = (new(30, 30, 22, 26), 6, true, Alignment.Center));
        // The bubble takes its size from the text, the rewards and the padding, so the 200 by 100
        // above is just a start.
        bubble.Add<SizeFitter>(fitter => (fitter._width, fitter._height) = (SizeFit.Preferred, SizeFit.Preferred));
        var text = bubble.AddText("", 28, 250);
        var row = bubble.AddChild("rewards", RectTransform.At(0, 0, 100, 108));
        row.Add<RowLayout>(line => (line._spacing, line._childAlignment) = (4, Alignment.Center));
        // The row fits its width to the number of rewards, while its height stays 108.
        row.Add<SizeFitter>(fitter => fitter._width = SizeFit.Preferred);
        // The tail hangs on the tooltip and not on the bubble, so it keeps pointing at the chest
        // when the bubble moves aside.
        tooltip.AddFree("tail", RectTransform.At(Alignment.Lower, 0, 4, 44, 30)).Add<Image>(image => image._sprite = Art.Sprite("tooltip-tail"));
        tooltip.Add<ChestTooltipView>(view =>
        {
            (view._bubble, view._text, view._rewardHolder, view._rewardVariant) = ((RectTransform)bubble.Transform, text, row.Transform, RewardWidgets.Small);
            (view._plusPrefab, view._animator, view._showTrigger) = (Art.Once(MakePlus), animator, "Show");
        });
        return tooltip;
    }

    /// <summary>
    /// Makes the plus sign as a template of its own, since the view needs a copy for each gap
    /// between rewards.
    /// </summary>
    static Template MakePlus()
    {
        var plus = SceneObject.Dormant("plus", RectTransform.At(0, 0, 34, 40));
        plus.AddTitle("+", 44, 40);
        return new("plus", plus);
    }
}
