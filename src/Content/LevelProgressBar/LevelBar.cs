/*
 * Builds the level bar under any parent and returns the view that drives it. AddLevelBar divides
 * the width between the track and the star with two prizes, then gives the view their parts and an
 * animator. The clips in Motions find the track, the star and the first prize by the names of
 * their objects.
 */
using Game;

namespace Content;

/// <summary>The way to the next milestone: a bar with the player's level on it, the milestone's level on a star, and the rewards behind that.</summary>
static class LevelBar
{
    public const float Height = 100;

    /// <summary>The name of what <see cref="AddLevelBar"/> makes.</summary>
    public const string Name = "level bar";

    /// <summary>
    /// Names of objects and at the same time the paths in the clips, so both sides have to use
    /// these constants.
    /// </summary>
    const string Track = "track", Star = "goal", Prize = "prize";

    /// <param name="isClickable">A tap explains it.</param>
    public static LevelSegmentedProgressBar AddLevelBar(this SceneObject parent, float width = 600, bool isClickable = false)
    {
        // Room on the right for the star and the prizes. With a width of 600, left is -300 and the
        // track 436 long, so it ends at 136; the prizes stand at 210 and 276.
        const float cards = 164;
        var (left, trackWidth) = (-width / 2, width - cards);
        var place = parent.AddPart(Name, width, Height);
        var track = place.AddFree(Track, RectTransform.At(left + trackWidth / 2, 0, 0, 0)).AddSteppedBar(Paint.Blue, trackWidth, 50);
        track.Object.AddFree("plate", RectTransform.At(-10, 1, 136, 36)).Add<Image>(image => (image._sprite, image._isTouchable) = (Art.Sprite("resource-bar"), false));
        var current = track.Object.AddHeadline("", 30, Paints.Night, RectTransform.Filling(20, 4, 40, 2));
        var reward = AddPrize(place, Prize, left + trackWidth + 74, 80);
        var nextReward = AddPrize(place, "next", left + width - 24, 54);
        // Added after the prizes to lie over them: at a width of 600 it reaches from 91 to 177,
        // and the first prize begins at 170.
        var goal = place.AddFree(Star, RectTransform.At(left + trackWidth - 2, 2, 86, 86));
        goal.Add<Image>(image => (image._sprite, image._isTouchable) = (Art.Sprite("star"), false));
        var target = goal.AddHeadline("", 32, Paint.Gold.Edge(), RectTransform.Filling(12, 16, 12, 20));
        return place.Add<LevelSegmentedProgressBar>(bar =>
        {
            (bar._bar, bar._currentLevelText, bar._targetLevelText, bar._reward, bar._nextReward) = (track, current, target, reward, nextReward);
            bar._progressBarAnimator = place.Add<Animator>(animator => (animator._controller, animator._isUnscaled) = (Art.Once(Motions), true));
            bar._progressButton = isClickable ? MakeClickable(place) : null;
        });
    }

    static RewardItem AddPrize(SceneObject place, string name, float x, float size)
    {
        var prize = place.AddFree(name, RectTransform.At(x, 0, size, size));
        var icon = prize.AddSpot(0, size * 0.08f).AddPicture("coin", size);
        // The size of the letters follows the icon but stays at 25 or more: 80 gives 28.8, while
        // 54 would give 19.4 and gets 25.
        var amount = prize.AddHeadline("", Math.Max(25, size * 0.36f), Paints.Night, RectTransform.At(0, -size * 0.42f, size * 1.1f, size * 0.5f));
        return prize.Add<RewardItem>(item => (item._icon, item._amount) = (icon, amount));
    }

    static Button MakeClickable(SceneObject place)
    {
        // The place has no picture of its own that could catch the tap.
        place.Add<TouchArea>();
        return place.AddClick();
    }

    /// <summary>
    /// "Full" lets the star jump and the prize shake, and is left for "Rest" once IsLastStep is
    /// off. The switch has to go off in between for it to play again. The last key of each motion
    /// restores the normal size or angle.
    /// </summary>
    static AnimatorController Motions() => new AnimatorController("level bar")
        .State("Rest")
        .On("Progress", new AnimationClip("Progress").Scale(Track, new(0, 1), new(0.2f, 1.05f, Ease.OutQuad), new(0.5f, 1, Ease.InOutSine)))
        .State(new AnimationClip("Full")
            .Scale(Star, new(0, 1), new(0.14f, 1.4f, Ease.OutQuad), new(0.45f, 1, Ease.OutBounce))
            .Turn(Prize, new(0.1f, default), new(0.2f, new(0, 0, 10)), new(0.32f, new(0, 0, -10)), new(0.44f, new(0, 0, 7)), new(0.56f, default)))
        .Go("", "Full", AnimatorCondition.On("IsLastStep"))
        .Go("Full", "Rest", AnimatorCondition.Off("IsLastStep"));
}
