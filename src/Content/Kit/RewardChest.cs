/*
 * Builds a chest and the animations that drive it. Make creates the parts, the tap button, two
 * particle effects and the sounds, and hands them to a QvoChestAnimation on the root. Motions
 * describes the states, whose clips find the parts by path and call methods of
 * QvoChestAnimatorEvents at set times. Names in the tree, paths in the constants and state names
 * must therefore agree. Pack puts the result into a bundle, and Make also serves other windows
 * directly.
 */
using Kit;

namespace Content;

/// <summary>The chest in which the kit hands over several rewards at once: it drops in, opens at a tap, and lets them rise one by one.</summary>
sealed class RewardChest : IBundleAuthor
{
    const float Size = 380;

    // Its foot, on which it lands.
    const float Ground = -260;

    /// <summary>
    /// Paths from the root, by which the clips find their parts. Make spells "open", "reward" and
    /// "lid" out by hand, so renaming one there without changing it here leaves the clips without a
    /// target.
    /// </summary>
    const string Chest = "chest", Lid = $"{Chest}/lid", Open = $"{Chest}/open", Reward = $"{Open}/reward", Light = "light", Hint = "hint";

    public void Pack(Package package) =>
        package.Bundle("QuorvinVireo").AddTemplate("chest", Make(), "QuorvinVireo/chest");

    public static SceneObject Make()
    {
        var root = SceneObject.Dormant("reward chest", RectTransform.Filling());
        root.AddFree(Light, RectTransform.At(0, Ground + Size * 0.5f, 0, 0)).AddRays(Size * 2.6f);
        var foot = RectTransform.At(0, Ground, Size, Size);
        // Scaling works around the pivot. At 8% of the height, 30.4 units above the lower edge, it
        // keeps the foot on the ground while the chest is squashed and stretched.
        foot._pivot = new(0.5f, 0.08f);
        var body = root.AddFree(Chest, foot);
        var open = body.AddChild("open", RectTransform.Filling());
        var main = AddPart(open, "main");
        // Created between the main and the upper part, so it is drawn in front of the one and
        // behind the other and seems to rise from inside.
        var reward = open.AddChild("reward", RectTransform.At(0, 0, 260, 300));
        reward.AddFree("glow", RectTransform.At(0, 20, 400, 400)).Add<Image>(glow =>
            (glow._sprite, glow._color, glow._isTouchable) = (Art.Sprite("glow"), Color.Hex("#FFE9A6").WithAlpha(0.8f), false));
        var icon = reward.AddSpot(0, 26).AddPicture("coin", 210);
        var amount = reward.AddHeadline("", 66, Paints.Night, RectTransform.At(0, -104, 300, 84));
        var view = reward.Add<QvoChestRewardView>(v => (v._image, v._text) = (icon, amount));
        var upper = AddPart(open, "upper");
        var lid = AddPart(body, "lid");
        root.AddFree(Hint, RectTransform.At(0, Ground - 90, 0, 0)).AddTitle("Tap to open!", 50, 460);
        // Much larger than the chest: it spans y from -412 to 196, which also takes in the hint at
        // -350, so a tap on those words opens the chest too.
        var button = root.AddFree("button", RectTransform.At(0, Ground + Size * 0.4f, Size * 1.5f, Size * 1.6f));
        button.Add<TouchArea>();
        var click = button.Add<Button>();
        var animator = root.Add<Animator>(a => (a._controller, a._isUnscaled) = (Art.Once(Motions), true));
        var events = root.Add<QvoChestAnimatorEvents>();
        var (burst, sparks) = (AddSparks(root, 40, 9), AddSparks(root, 16, 5));
        root.Add<QvoChestAnimation>(chest =>
        {
            (chest._animator, chest._chestAnimatorEvents, chest._openChestButton, chest._rewardView) = (animator, events, click, view);
            (chest._mainChestImage, chest._lidChestImage, chest._upperChestImage) = (main, lid, upper);
            (chest._openChestEffect, chest._getRewardEffect) = (burst, sparks);
            (chest._delay, chest._delay2, chest._delayBetweenGetReward) = (0.8f, 0.5f, 1.3f);
            (chest._sparkleSound, chest._swipeSound) = (Sound("star"), Sound("swoosh"));
            (chest._somethingAppearSound, chest._somethingClaimSound, chest._somethingFlySound) = (Sound("popup"), Sound("coin"), Sound("reward"));
        });
        return root;
    }

    /// <summary>
    /// No sprite is set here. The three images go to the QvoChestAnimation as fields of its own.
    /// </summary>
    static Image AddPart(SceneObject parent, string name) => parent.AddChild(name, RectTransform.Filling()).Add<Image>(image =>
        (image._keepsAspect, image._isTouchable) = (true, false));

    static Particles AddSparks(SceneObject root, int count, float speed)
    {
        var place = RectTransform.At(0, Ground + Size * 0.55f, 0, 0);
        // Brings the small numbers below up to the scale of the window: a size of 0.2 to 0.42
        // becomes 20 to 42 units.
        place._scale = new(100);
        return root.AddFree("sparks", place).Add<Particles>(fx =>
        {
            (fx._playsWhenEnabled, fx._duration, fx._bursts, fx._isFlat, fx._isUnscaled) = (false, 0.1f, [new(0, count)], true, true);
            (fx._direction, fx._stray, fx._speed, fx._drag, fx._gravity) = (Vector3.UnitY, 70, new(speed * 0.4f, speed), 1.4f, new(0, -7, 0));
            (fx._life, fx._size, fx._angle, fx._spin) = (new(0.6f, 1.2f), new(0.2f, 0.42f), new(0, 360), new(-200, 200));
            (fx._sprites, fx._sizeOverLife) = ([Art.Sprite("star")], Curve.Through(0, 1, 0.6f, 0.9f, 1, 0));
        });
    }

    /// <summary>
    /// One name serves both as the label and as the key of the clip.
    /// </summary>
    static SoundInfo Sound(string name) => new() { Name = name, _clip = Art.Clip(name) };

    /// <summary>
    /// The chest falls for 0.34 seconds, faster and faster, and is squashed on landing; only then
    /// do light and hint appear. In OpenChest the lid vanishes, the open chest appears and the
    /// sparks burst all at 0.36, so these three times must move together. In Get a reward is gone
    /// by 1.28, just within the 1.3 set as _delayBetweenGetReward in Make. Hide gets its ways in
    /// from the two Go lines at the end.
    /// </summary>
    static AnimatorController Motions() => new AnimatorController("reward chest")
        .State(new AnimationClip("Away").Scale(Chest, new ClipKey<float>(0, 0)).Scale(Light, new ClipKey<float>(0, 0)).Scale(Hint, new ClipKey<float>(0, 0)))
        .On("Show", Closed(new AnimationClip("Show")
            .Move(Chest, new(0, new(0, 1100, 0)), new(0.34f, new(0, Ground, 0), Ease.InQuad))
            .Stretch(Chest, new(0, new(0.9f, 1.15f, 1)), new(0.34f, new(0.9f, 1.15f, 1)), new(0.42f, new(1.18f, 0.78f, 1), Ease.OutQuad), new(0.56f, new(0.94f, 1.08f, 1), Ease.InOutSine), new(0.7f, Vector3.One, Ease.InOutSine))
            .Scale(Light, new(0, 0), new(0.36f, 0), new(0.7f, 1, Ease.OutBack))
            .Scale(Hint, new(0, 0), new(0.6f, 0), new(0.9f, 1, Ease.OutBack))))
        .On("OpenChest", new AnimationClip("OpenChest")
            .Turn(Chest, new(0, default), new(0.08f, new(0, 0, 5)), new(0.16f, new(0, 0, -5)), new(0.24f, new(0, 0, 4)), new(0.32f, default))
            .Stretch(Chest, new(0, Vector3.One), new(0.32f, new(1.12f, 0.84f, 1), Ease.InQuad), new(0.44f, new(0.92f, 1.12f, 1), Ease.OutQuad), new(0.6f, Vector3.One, Ease.InOutSine))
            .Show(Lid, new(0, true), new(0.35f, true), new(0.36f, false))
            .Show(Open, new(0, false), new(0.36f, true))
            .Scale(Reward, new ClipKey<float>(0, 0))
            .Scale(Hint, new(0, 1), new(0.12f, 0))
            .Call(0.36f, nameof(QvoChestAnimatorEvents.PlayOpenChestEffect)))
        .On("Get", Opened(new AnimationClip("Get")
            .Move(Reward, new(0, new(0, -20, 0)), new(0.4f, new(0, 350, 0), Ease.OutBack))
            .Scale(Reward, new(0, 0.2f), new(0.4f, 1, Ease.OutBack), new(1.1f, 1), new(1.28f, 0, Ease.InBack))
            .Stretch(Chest, new(0, new(1.06f, 0.92f, 1)), new(0.12f, new(0.96f, 1.06f, 1), Ease.OutQuad), new(0.3f, Vector3.One, Ease.InOutSine))
            .Call(0.1f, nameof(QvoChestAnimatorEvents.PlayGetRewardEffect))))
        .State(Opened(new AnimationClip("Hide")
            .Scale(Reward, new ClipKey<float>(0, 0))
            .Scale(Chest, new(0, 1), new(0.3f, 0, Ease.InBack))
            .Scale(Light, new(0, 1), new(0.3f, 0, Ease.InQuad))
            .KeepRest()))
        .Go("Get", "Hide", AnimatorCondition.On("Hide"))
        .Go("OpenChest", "Hide", AnimatorCondition.On("Hide"));

    /// <summary>
    /// States for a whole clip that the lid is on, so the look doesn't depend on the clip played
    /// before. OpenChest uses neither helper, because it switches from one look to the other
    /// midway.
    /// </summary>
    static AnimationClip Closed(AnimationClip clip) => clip.Show(Open, new ClipKey<bool>(0, false)).Show(Lid, new ClipKey<bool>(0, true));

    /// <summary>
    /// The counterpart for an open chest, which also keeps the hint away once there is nothing left
    /// to tap open.
    /// </summary>
    static AnimationClip Opened(AnimationClip clip) =>
        clip.Show(Open, new ClipKey<bool>(0, true)).Show(Lid, new ClipKey<bool>(0, false)).Scale(Hint, new ClipKey<float>(0, 0));
}
