/*
 * Builds one chest with its light, a closed and an open picture, a row of reward slots and a touch
 * area larger than itself. AddOpeningBox lays out the parts, and Motions moves them by path, so
 * the child names and their nesting must match the constants that both use. The clips cover the
 * drop, a looping wait and the opening; the UIOpenBox component gets the animation wrapper, the
 * row and the button to work with.
 */
using Game;
using Runtime;

namespace Content;

/// <summary>A chest that drops in, waits to be tapped, and opens over its rewards.</summary>
static class OpeningBox
{
    const int MostRewards = 4;
    const float Size = 330;

    // Its foot, on which it lands.
    const float Ground = -140;

    /// <summary>
    /// Paths are counted from the box, which carries the animator. Closed and Open lie under the
    /// chest, so they follow its turns and stretches.
    /// </summary>
    const string Chest = "chest", Closed = $"{Chest}/closed", Open = $"{Chest}/open", Rewards = "rewards", Light = "light";

    public static UIOpenBox AddOpeningBox(this SceneObject parent, string chest = "chest-gold")
    {
        var box = parent.AddFree("box", RectTransform.At(0, 0, 0, 0));
        box.AddFree(Light, RectTransform.At(0, 0, 0, 0)).AddRays(Size * 2.4f);
        var foot = RectTransform.At(0, Ground, Size, Size);
        // With the pivot near the lower edge the chest squashes towards its foot, not its middle.
        // The picture reaches 0.08 * 330 = 26.4 below Ground.
        foot._pivot = new(0.5f, 0.08f);
        var body = box.AddFree(Chest, foot);
        AddPicture("closed", chest);
        var opened = AddPicture("open", $"{chest}-open");
        // The sound sits on the open picture, which stays off until box_out shows it at 0.36 s.
        opened.Add<ZynAudio>(audio => audio._clip = Art.Clip("reward"));
        opened.SetActive(false);
        var items = box.AddFree(Rewards, RectTransform.At(0, Size * 0.62f, 680, 200));
        items.Add<RowLayout>(row => (row._spacing, row._childAlignment) = (12, Alignment.Center));
        for (var i = 0; i < MostRewards; i++)
            items.AddReward(width: 148);
        // From the top of the chest to below the words.
        var button = box.AddFree("button", RectTransform.At(0, -Size * 0.15f, Size * 1.5f, Size * 1.8f));
        button.Add<TouchArea>();
        button.AddSpot(0, -Size * 0.63f).AddTitle("Tap to open!", 46, 420);
        box.Add<Animator>(animator => (animator._controller, animator._isUnscaled) = (Art.Once(Motions), true));
        var player = box.Add<AniWrapper>();
        var open = button.Add<Button>();
        // The box is handed over switched off, so it has to be activated before anything of it is
        // seen.
        box.SetActive(false);
        return box.Add<UIOpenBox>(b => (b._wrapper, b._items, b._btn) = (player, items.Transform, open));

        SceneObject AddPicture(string name, string picture) => body.AddChild(name, RectTransform.Filling()).Add<Image>(image =>
            (image._sprite, image._keepsAspect, image._isTouchable) = (Art.Sprite(picture), true, false)).Object;
    }

    /// <summary>
    /// In box_out the closed picture goes and the open one comes at 0.36 s, just after the deepest
    /// squash at 0.32 s. The rewards grow and rise from that moment until 0.7 s, and the whole box
    /// shrinks away from 2.1 to 2.3 s.
    /// </summary>
    static AnimatorController Motions() => new AnimatorController("opening box")
        .State("start")
        .State(Hidden(new AnimationClip("box_in")
            .Move(Chest, new(0, new(0, 900, 0)), new(0.3f, new(0, Ground, 0), Ease.InQuad))
            .Stretch(Chest, new(0, new(0.9f, 1.15f, 1)), new(0.3f, new(0.9f, 1.15f, 1)), new(0.38f, new(1.18f, 0.78f, 1), Ease.OutQuad), new(0.52f, new(0.94f, 1.08f, 1), Ease.InOutSine), new(0.66f, Vector3.One, Ease.InOutSine))
            .Scale(Light, new(0, 0), new(0.34f, 0), new(0.66f, 1, Ease.OutBack))))
        .State(Hidden(new AnimationClip("box_idle")
            .Stretch(Chest, new(0, Vector3.One), new(0.7f, new(1.035f, 0.965f, 1), Ease.InOutSine), new(1.4f, Vector3.One, Ease.InOutSine)).Loop()))
        .State(new AnimationClip("box_out")
            .Turn(Chest, new(0, default), new(0.08f, new(0, 0, 5)), new(0.16f, new(0, 0, -5)), new(0.24f, new(0, 0, 4)), new(0.32f, default))
            .Stretch(Chest, new(0, Vector3.One), new(0.32f, new(1.12f, 0.84f, 1), Ease.InQuad), new(0.44f, new(0.92f, 1.12f, 1), Ease.OutQuad), new(0.6f, Vector3.One, Ease.InOutSine))
            .Show(Closed, new(0, true), new(0.35f, true), new(0.36f, false))
            .Show(Open, new(0, false), new(0.36f, true))
            .Scale(Rewards, new(0.36f, 0), new(0.7f, 1, Ease.OutBack))
            .Move(Rewards, new(0.36f, new(0, -60, 0)), new(0.7f, new(0, 240, 0), Ease.OutBack))
            .Scale("", new(2.1f, 1), new(2.3f, 0, Ease.InBack)));

    // Until it is opened.
    static AnimationClip Hidden(AnimationClip clip) => clip.Show(Open, new ClipKey<bool>(0, false)).Scale(Rewards, new ClipKey<float>(0, 0));
}
