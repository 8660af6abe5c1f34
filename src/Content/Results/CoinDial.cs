using Content.Painting;
using Game;

namespace Content;

/// <summary>The dial whose pointer says how often a video multiplies the coins, and the two ways to take them.</summary>
static class CoinDial
{
    /// <summary>The line through the zones above the middle of the place.</summary>
    const float Crest = 216;

    const float Middle = Crest - Dial.Radius;

    /// <summary>From the first zone, on the right, to the last.</summary>
    static readonly float[] s_zones = [-23.1f, -12, 0, 12, 23.1f];

    public static MultiplierCoinBar Add(SceneObject place)
    {
        place.Transform._scale = Vector3.Zero;
        var motions = place.Add<Animator>(animator => (animator._controller, animator._isUnscaled) = (Art.Once(Motions), true));
        var bow = RectTransform.At(0, Crest + Dial.Top - Dial.Height / 2, Dial.Width, Dial.Height);
        place.AddChild("zones", bow).Add<Image>(image => (image._sprite, image._isTouchable) = (Art.Sprite("dial"), false));
        var labels = s_zones.Select((angle, i) => AddLabel(place, angle, i switch { 2 => "x3", 1 or 3 => "x2.5", _ => "x1.5" })).ToArray();
        var pointer = place.AddChild("pointer", RectTransform.At(0, Middle, 0, 0));
        var glow = pointer.AddChild("glow", RectTransform.At(0, Dial.Radius - 84, 190, 190)).Add<Image>(image => (image._sprite, image._isTouchable) = (Art.Sprite("glow"), false));
        pointer.AddChild("tip", RectTransform.At(0, Dial.Radius - 84, 92, 92)).Add<Image>(image => (image._sprite, image._isTouchable) = (Art.Sprite("dial-pointer"), false));
        var video = AddCoins(place.AddSpot(0, -26).AddVideoButton("", "Level_Win_Multiply", 400, 140));
        video.Object.Get<VsqPurchaseInfo>()!._uiName = "level_won_reward";
        video.Invite();
        var plain = place.AddSpot(0, -160).AddButton("", Paint.Blue, "coin", 230, 92);
        return place.Add<MultiplierCoinBar>(bar =>
        {
            (bar._pointer, bar._multiplierGlow, bar._multiplierTexts, bar._animator) = (pointer.Transform, glow, labels, motions);
            (bar._rvButton, bar._multipledGoldText, bar._normalClaim, bar._normalGold) = (video, video.Label(), plain, plain.Label());
            // The best zone is in the middle, and shines most.
            (bar._colorLow, bar._colorMid, bar._colorHigh) = (Color.Hex("#FFC83C"), Color.Hex("#C77BFF"), Color.Hex("#5FB8FF"));
            (bar._pointerSwingDuration, bar._highlightTextScale) = (1.7f, 1.3f);
        });
    }

    static Text AddLabel(SceneObject place, float angle, string text)
    {
        var (sin, cos) = MathF.SinCos(angle * MathF.PI / 180);
        var rect = RectTransform.At(-sin * Dial.Radius, Middle + cos * Dial.Radius, 100, 56);
        rect._rotation = Angles.FromEuler(0, 0, angle);
        return place.AddHeadline(text, 34, Paints.Night, rect);
    }

    // The coin follows its number, as the eye reads it.
    static IAPRVButton AddCoins(IAPRVButton button)
    {
        button.Label().Transform.Parent!.Object.AddPicture("coin", 76).Object.Get<LayoutElement>()!._minimum = new(76);
        return button;
    }

    // The wins in a row stood in its place, and leave first.
    static AnimatorController Motions() => new AnimatorController("dial motions")
        .State("Rest")
        .On("Appear", new AnimationClip("Appear").Scale("", new(0, 0), new(0.22f, 0), new(0.58f, 1, Ease.OutBack)))
        .On("Hide", new AnimationClip("Hide").Scale("", new(0, 1), new(0.22f, 0, Ease.InBack)).KeepRest());
}
