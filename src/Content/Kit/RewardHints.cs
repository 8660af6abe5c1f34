/*
 * Adds explanations to rewards and buttons in a window. AddRewardIcon makes a tappable icon,
 * AddRewardTooltip the single panel that opens over such icons, and AddInfoBubble a button with a
 * fixed text. The tooltip gets its contents as templates from MakeReward and MakePlus, and its
 * movement from Opening and Closing. Each method builds the parts and wires them into a component,
 * which does the work from then on.
 */
using Kit;

namespace Content;

/// <summary>Rewards that tell what they are: icons, the tooltip over a tapped one, and bubbles with a text.</summary>
static class RewardHints
{
    /// <summary>One reward, or a chest of several with a mark that invites to tap.</summary>
    public static RewardIcon AddRewardIcon(this SceneObject parent, float size = 130)
    {
        // Measures in this method are shares of the size, so the icon can be made in any size
        // without its parts drifting. At 130 the item is 130 by 169 and the picture 119.6.
        var item = parent.AddPart("reward icon", size, size * 1.3f);
        item.Add<TouchArea>();
        var shine = item.AddFree("shine", RectTransform.At(0, size * 0.14f, size * 1.5f, size * 1.5f));
        shine.Add<Image>(glow => (glow._sprite, glow._color, glow._isTouchable) = (Art.Sprite("glow"), Color.Hex("#FFE9A6").WithAlpha(0.75f), false));
        // Hidden at first; the component holds the object and can switch it on.
        shine.SetActive(false);
        var icon = item.AddSpot(0, size * 0.14f).AddPicture("coin", size * 0.92f);
        var info = item.AddFree("info", RectTransform.At(size * 0.42f, size * 0.5f, size * 0.36f, size * 0.38f)).Add<Image>(image =>
            (image._sprite, image._isTouchable) = (Art.Sprite("button-round-blue"), false));
        info.Object.AddChild("sign", RectTransform.At(0, size * 0.01f, size * 0.24f, size * 0.24f)).Add<Image>(sign =>
            (sign._sprite, sign._isTouchable) = (Art.Sprite("sign-info"), false));
        // Amount and description occupy the same rectangle, so only one of them can be readable at
        // a time.
        var amount = AddLine("amount");
        var description = AddLine("description");
        // The icon keeps its colours even when the button can't be used.
        var button = item.Add<Button>(b => b._greysOut = false);
        return item.Add<RewardIcon>(reward =>
        {
            (reward._icon, reward._infoIcon, reward._shineParticle, reward._button) = (icon, info, shine, button);
            (reward._currentAmount, reward._description) = (amount, description);
        });

        Text AddLine(string name)
        {
            var line = item.AddHeadline("", size * 0.27f, Paints.Night, RectTransform.At(0, size * -0.46f, size * 1.04f, size * 0.36f));
            // Both lines come from the same call, and the name tells them apart in the tree.
            line.Object.Name = name;
            return line;
        }
    }

    /// <summary>Shows over tapped reward icons what is in them. It belongs into the window as its last part.</summary>
    public static TooltipController AddRewardTooltip(this SceneObject window)
    {
        var tips = window.AddFree("reward tooltip", RectTransform.Filling());
        // Fills the whole window but lies under the panel, as it is made first: a tap beside the
        // panel lands here and closes the tooltip.
        var catcher = tips.AddChild("catcher", RectTransform.Filling());
        catcher.Add<TouchArea>();
        var close = catcher.Add<Button>(button => button._pressedScale = 1f);
        var panel = tips.AddChild("panel", RectTransform.At(0, 0, 200, 160));
        panel.Add<Image>(image => image._sprite = Art.Sprite("tooltip"));
        var tail = panel.AddChild("tail", RectTransform.At(Alignment.Lower, 0, -22, 44, 30));
        tail.Add<Image>(image => image._sprite = Art.Sprite("tooltip-tail"));
        return tips.Add<TooltipController>(tip =>
        {
            (tip._tooltipDisabler, tip._tooltipContainer, tip._popupContainer) = (close, (RectTransform)panel.Transform, (RectTransform)tips.Transform);
            (tip._tooltipRewardPrefab, tip._tooltipPlusSignPrefab) = (Art.Once(MakeReward), Art.Once(MakePlus));
            (tip._tail, tip._tooltipOffsetY, tip._spacingBetweenItems, tip._padding) = ((RectTransform)tail.Transform, 56, 4, 26);
            (tip._showConfig, tip._hideConfig) = (Art.Once(Opening), Art.Once(Closing));
        });
    }

    /// <summary>A round button, over which a bubble opens with this text.</summary>
    public static InfoBubble AddInfoBubble(this SceneObject parent, string text, float width = 360)
    {
        var button = parent.AddRoundButton("sign-info", Paint.Blue, 70);
        // An anchor without size, 18 units above the button's upper edge. It is what the component
        // receives as its bubble, so scaling it makes the text grow out of that point.
        var foot = button.Object.AddFree("bubble", RectTransform.At(Alignment.Upper, 0, 18, 0, 0));
        var bubble = foot.AddTooltip(text, width).Transform.Parent!;
        ((RectTransform)bubble)._pivot = new(0.5f, 0);
        ((RectTransform)bubble)._anchoredPosition = new(0, 16);
        return button.Object.Add<InfoBubble>(info => (info._infoButton, info._bubble) = (button, (RectTransform)foot.Transform));
    }

    static Template MakeReward()
    {
        var reward = SceneObject.Dormant("tooltip reward", RectTransform.At(0, 0, 104, 116));
        var icon = reward.AddSpot(0, 14).AddPicture("coin", 84);
        // The box ends at -38 - 20 = -58, exactly the lower edge of the entry, which is 116 tall.
        var amount = reward.AddHeadline("", 30, Paints.Night, RectTransform.At(0, -38, 112, 40));
        reward.Add<TooltipReward>(entry => (entry._rewardIcon, entry._rewardAmount) = (icon, amount));
        return new("tooltip reward", reward);
    }

    static Template MakePlus()
    {
        var plus = SceneObject.Dormant("plus", RectTransform.At(0, 0, 30, 40));
        plus.AddTitle("+", 42, 40);
        return new("plus", plus);
    }

    /// <summary>
    /// The curve overshoots and settles. If its values are applied unclamped between the scales 0.3
    /// and 1, the peak of 1.08 gives 0.3 + 0.7 × 1.08 = 1.056, reached after 0.143 seconds.
    /// </summary>
    static ScaleAnimationConfig Opening() => new()
    {
        Name = "tooltip opens",
        _curve = Curve.Through(0, 0, 0.55f, 1.08f, 0.8f, 0.98f, 1, 1), _duration = 0.26f, _startScale = new(0.3f), _endScale = Vector3.One,
    };

    /// <summary>
    /// Shrinks to nothing and not to the 0.3 at which the opening starts, in less than half of its
    /// time.
    /// </summary>
    static ScaleAnimationConfig Closing() => new()
    {
        Name = "tooltip closes", _curve = Curve.EaseInOut, _duration = 0.12f, _startScale = Vector3.One, _endScale = Vector3.Zero,
    };
}
