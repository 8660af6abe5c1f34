/*
 * Builds the progress bar as a slider with a gift box above it and the collected item's picture at
 * its left end, and returns that picture's object too, so that a caller can aim flying items at
 * it.
 */
using Game;
using Kind = Game.ChaseThemeSettings.ESpriteType;

namespace Content.Chase;

/// <summary>The bar that leads from pinata to pinata, with a gift for each on it.</summary>
static class ChaseTrack
{
    const float Gift = 68, Bar = 46;

    /// <summary>What is collected stands at the bar's beginning, and flies there.</summary>
    public static (ChaseMilestones Milestones, SceneObject Start) AddTrack(this SceneObject parent, float width = 490)
    {
        var bar = parent.AddPart("chase_milestones", width, 120).AddChild("bar", RectTransform.At(0, -30, width, Bar));
        bar.Add<Image>(image => image._sprite = Art.Sprite("bar-track"));
        var fill = bar.AddChild("way", RectTransform.Filling(7, 9, 7, 7)).AddChild("fill", RectTransform.Filling()).Add<Image>(image => image._sprite = Art.Sprite("bar-fill-pink"));
        var range = bar.AddChild("range", RectTransform.Filling(7, 0, 17, 0));
        var gift = range.AddRewardBox("gift", Gift);
        gift._image_box.Wear("gift", Kind.RewardContainer);
        // The gift is anchored to the left end of the range at mid-height, and (46 + 68) / 2 - 8 =
        // 49 raises it so that it overlaps the bar's top edge by 8.
        var place = (RectTransform)gift.Transform;
        (place._anchorMin, place._anchorMax, place._anchoredPosition) = (new(0, 0.5f), new(0, 0.5f), new(0, (Bar + Gift) / 2 - 8));
        // At the default width of 490 this is x = -239, 6 to the right of the bar's left end.
        var start = bar.AddChild("img_chase_item", RectTransform.At(-width / 2 + 6, 6, 92, 92));
        start.Add<Image>(image => (image._keepsAspect, image._isTouchable) = (true, false)).Wear(ChaseThemes.Candy.Collect, Kind.Collect);
        start.Receive(start);
        var slider = bar.Add<Slider>(s => s._fill = fill.Rect);
        return (bar.Add<ChaseMilestones>(track => (track._sdr_collect, track._box_range, track._reward_boxes) = (slider, (RectTransform)range.Transform, [gift])), start);
    }
}
