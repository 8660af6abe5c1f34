using Game;
using Toolbox;

namespace Content;

/// <summary>What windows show: pictures, rewards, amounts, progress and time.</summary>
static class Displays
{
    /// <summary>A picture in its own proportions.</summary>
    public static Image AddPicture(this SceneObject parent, string picture, float size)
    {
        var sprite = Art.Sprite(picture);
        var part = parent.AddPart(picture, size, size);
        part.Get<LayoutElement>()!._preferred = new(size);
        return part.Add<Image>(image => (image._sprite, image._keepsAspect, image._isTouchable) = (sprite, true, false));
    }

    /// <summary>A large picture before turning rays of light: what was won, say. It needs dark ground.</summary>
    public static Image AddPrize(this SceneObject parent, string picture, float size = 300)
    {
        var prize = parent.AddPart("prize", size, size);
        prize.AddRays(size * 2.5f);
        return prize.AddPicture(picture, size);
    }

    /// <summary>The place of a reward: its picture on a card, and the amount below.</summary>
    public static RewardItem AddReward(this SceneObject parent, string picture = "coin", string amount = "x1", string card = "card", float width = 150)
    {
        var slot = parent.AddPart("reward", width, width * 1.32f);
        slot.Add<Image>(image => image._sprite = Art.Sprite(card));
        var icon = slot.AddSpot(0, width * 0.14f).AddPicture(picture, width * 0.74f);
        var label = slot.AddHeadline(amount, width * 0.2f, Paints.Night, RectTransform.At(0, -width * 0.4f, width * 0.86f, width * 0.3f));
        return slot.Add<RewardItem>(reward => (reward._icon, reward._amount) = (icon, label));
    }

    /// <summary>Several rewards side by side in a recess.</summary>
    public static RewardItem[] AddRewards(this SceneObject parent, int count, float width = 542)
    {
        var slotWidth = Math.Min(150f, (width - 40 - (count - 1) * 14) / count);
        var row = parent.AddCard(width, slotWidth * 1.32f + 44).AddRow(slotWidth * 1.32f, 14);
        return [.. Enumerable.Range(0, count).Select(_ => row.AddReward(width: slotWidth))];
    }

    /// <summary>Where a popup puts its rewards at run time, each of this size; it grows with them.</summary>
    public static Transform AddRewardsHolder(this SceneObject parent, float width = 542, float cellWidth = 150, float cellHeight = 190)
    {
        var holder = parent.AddChild("rewards", RectTransform.At(0, 0, width, cellHeight));
        holder.Add<PatternGridLayoutGroup>(grid =>
        {
            (grid._cellSize, grid._spacing, grid._childAlignment) = (new(cellWidth, cellHeight), new(18, 18), Alignment.Center);
            grid._layoutPatterns = [new() { ChildCount = 4, LineCellCounts = [2, 2] }];
        });
        return holder.Transform;
    }

    /// <summary>A progress bar: set the fill's <see cref="Image.FillAmount"/> and the text over it.</summary>
    public static (Image Fill, Text Label) AddBar(this SceneObject parent, Paint paint = Paint.Green, float width = 480, float height = 46)
    {
        var track = parent.AddPart("bar", width, height);
        track.Add<Image>(image => image._sprite = Art.Sprite("bar-track"));
        var fill = track.AddChild("fill", RectTransform.Filling(7, 9, 7, 7)).Add<Image>(image =>
            (image._sprite, image._fill, image._fillAmount) = (Art.Sprite(paint.Of("bar-fill")), ImageFill.FromLeft, 0.5f));
        return (fill, track.AddHeadline("", height * 0.6f, Paints.Night, RectTransform.Filling(16, 2, 16, 0)));
    }

    /// <summary>A dark pill with a clock and the time that is left.</summary>
    public static Text AddTimer(this SceneObject parent, string time = "0h:0m", float width = 210) => parent.AddPill("clock", time, width, 54);

    /// <summary>What the player has of something.</summary>
    public static Text AddResource(this SceneObject parent, string picture, string amount = "0", float width = 180) => parent.AddPill(picture, amount, width, 58);

    /// <summary>A red mark with a number on the upper right corner of something.</summary>
    public static Text AddBadge(this SceneObject owner, string number = "1")
    {
        var badge = owner.AddFree("badge", RectTransform.At(Alignment.UpperRight, 14, 12, 52, 54));
        badge.Add<Image>(image => (image._sprite, image._isTouchable) = (Art.Sprite("badge"), false));
        return badge.AddHeadline(number, 26, Color.Clear, RectTransform.Filling(6, 10, 6, 4));
    }

    /// <summary>A red dot on the upper right corner of something, which shines while a feature has news under this key.</summary>
    public static RedDotNotificationView AddRedDot(this SceneObject owner, string key)
    {
        var dot = owner.AddDot();
        return owner.Add<RedDotNotificationView>(view => (view._key, view._redDot) = (key, dot));
    }

    /// <summary>The dot alone, hidden, for something that knows itself when it shines.</summary>
    /// <param name="place">The upper right corner without one.</param>
    public static SceneObject AddDot(this SceneObject owner, RectTransform? place = null)
    {
        var dot = owner.AddFree("red dot", place ?? RectTransform.At(Alignment.UpperRight, 10, 10, 44, 46));
        dot.Add<Image>(image => (image._sprite, image._isTouchable) = (Art.Sprite("badge"), false));
        dot.AddHeadline("!", 26, Color.Clear, RectTransform.Filling(6, 8, 6, 4));
        dot.Add<Animator>(animator => (animator._controller, animator._isUnscaled) = (Art.Once(WindowMotions.OfDots), true));
        dot.SetActive(false);
        return dot;
    }

    /// <summary>A speech bubble as high as its text; its tail points down at what lies below.</summary>
    public static Text AddTooltip(this SceneObject parent, string value, float width = 360)
    {
        var bubble = parent.AddChild("tooltip", RectTransform.At(0, 0, width, 100));
        bubble.Add<Image>(image => image._sprite = Art.Sprite("tooltip"));
        bubble.Add<ColumnLayout>(column => (column._padding, column._sizesHeight, column._childAlignment) = (new(26, 26, 24, 30), true, Alignment.Center));
        bubble.Add<SizeFitter>(fitter => fitter._height = SizeFit.Preferred);
        bubble.AddFree("tail", RectTransform.At(Alignment.Lower, 0, -22, 44, 30)).Add<Image>(image => image._sprite = Art.Sprite("tooltip-tail"));
        return bubble.AddText(value, 28, width - 52);
    }

    static Text AddPill(this SceneObject parent, string picture, string value, float width, float height)
    {
        var pill = parent.AddPart("pill", width, height);
        pill.Add<Image>(image => image._sprite = Art.Sprite("resource-bar"));
        pill.AddFree("icon", new RectTransform { _anchorMin = new(0, 0.5f), _anchorMax = new(0, 0.5f), _anchoredPosition = new(height * 0.295f, 1), _sizeDelta = new(height * 1.15f) })
            .Add<Image>(image => (image._sprite, image._keepsAspect, image._isTouchable) = (Art.Sprite(picture), true, false));
        return pill.AddHeadline(value, height * 0.5f, Paints.Night, RectTransform.Filling(height * 0.9f, 5, height * 0.3f, 3));
    }
}
