using Content.Painting;
using Game;

namespace Content;

/// <summary>Where racers rise: a lane with their name at its foot and their rocket, from whose window they look out.</summary>
static class RocketLanes
{
    /// <summary>Between the foot of a lane and the middle of a rocket that stands there.</summary>
    const float Ground = 92;

    const float RocketWidth = 108, RocketHeight = RocketWidth * Racers.Height / Racers.Width;

    /// <summary>How far a rocket rises until its tip is at the top of its lane.</summary>
    public static float Distance(float height) => height - Ground - RocketHeight / 2;

    /// <param name="color">Of the rocket.</param>
    public static RocketItem AddRocketLane(this SceneObject parent, Paint color = Paint.Red, float width = 112, float height = 560)
    {
        var lane = parent.AddPart("lane", width, height);
        lane.Add<Image>(image => (image._sprite, image._color, image._isTouchable) = (Art.Sprite("white-round"), Color.White.WithAlpha(0.12f), false));
        var rocket = lane.AddFree("rocket", RectTransform.At(Alignment.Lower, 0, Ground, 0, 0));
        var fire = AddFire(rocket);
        rocket.AddSpot(0, 0).AddPicture(color.Of("racer"), RocketHeight);
        var (face, _) = rocket.AddSpot(0, 10).AddPortrait(62);
        var levels = rocket.AddHeadline("", 26, Paints.Night, RectTransform.At(0, -40, 60, 32));
        var medals = new[] { "medal-gold", "medal-silver", "medal-bronze" }.Select(medal => rocket.AddSpot(36, 50).AddPicture(medal, 58).Object).ToArray();
        var name = lane.AddHeadline("", 22, Paints.Night, RectTransform.At(Alignment.Lower, 0, -22, width, 32));
        name._readsTags = false;
        return lane.Add<RocketItem>(item =>
        {
            (item.rankFirst, item.rankSecond, item.rankThird) = (medals[0], medals[1], medals[2]);
            (item.iconImg, item.nameTxt, item.levelNumTxt, item.rocketTran, item._fire) = (face, name, levels, rocket.Transform, fire);
        });
    }

    static SceneObject AddFire(SceneObject rocket)
    {
        var fire = rocket.AddFree("fire", new RectTransform { _anchorMin = new(0.5f), _anchorMax = new(0.5f), _pivot = new(0.5f, 1), _anchoredPosition = new(0, -RocketHeight * 0.42f), _sizeDelta = new(46, 80) });
        fire.SetActive(false);
        fire.Add<Image>(image => (image._sprite, image._isTouchable) = (Art.Sprite("racer-fire"), false));
        fire.Add<Animator>(animator => (animator._controller, animator._isUnscaled) = (Art.Once(Burning), true));
        return fire;
    }

    static AnimatorController Burning() => new AnimatorController("rocket fire").State(new AnimationClip("Burn")
        .Stretch("", new(0, new(1, 0.8f, 1)), new(0.06f, new(0.88f, 1.15f, 1)), new(0.12f, new(1.04f, 0.9f, 1)), new(0.19f, new(0.9f, 1.25f, 1)), new(0.26f, new(1, 0.8f, 1))).Loop());
}
