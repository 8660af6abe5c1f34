/*
 * Builds two event widgets under a given scene object and wires their parts into the components
 * that drive them. AddRewardBox puts the chest on a child of its own, beside the tick and the tip,
 * so that the clips of BoxMotions move the chest and leave the other two still. AddUnlockBar puts
 * its component on a bar made by AddBar. Both hand back the component, not the scene object.
 */
using Game;
using Toolbox;

namespace Content;

/// <summary>What live events show their progress with.</summary>
static class EventWidgets
{
    /// <summary>
    /// BoxMotions finds the chest by this child name, so the child and the clips must share it.
    /// </summary>
    const string Face = "face";

    /// <summary>A chest that jumps when it can be opened.</summary>
    public static RewardBox AddRewardBox(this SceneObject parent, string picture = "chest-wood", float size = 116)
    {
        var box = parent.AddPart("reward box", size, size);
        box.Add<TouchArea>();
        var motions = box.Add<Animator>(animator => animator._controller = Art.Once(BoxMotions));
        var face = box.AddChild(Face, RectTransform.Filling());
        var icon = face.AddPicture(picture, size);
        var tick = box.AddSpot(size * 0.28f, size * -0.26f).AddPicture("check", size * 0.46f).Object;
        var tip = box.AddFree("tip", RectTransform.At(Alignment.Upper, 0, 150, 100, 150));
        tip.Add<Image>(image => image._sprite = Art.Sprite("tooltip"));
        tip.Add<RowLayout>(row => (row._padding, row._spacing, row._childAlignment) = (new(22, 22, 16, 16), 8, Alignment.Center));
        tip.Add<SizeFitter>(fitter => fitter._width = SizeFit.Preferred);
        tip.Add<ShowTimer>();
        var item = tip.AddReward(width: 88);
        var button = box.AddClick();
        return box.Add<RewardBox>(view =>
        {
            (view._btn_box, view._image_box, view._ani_reward) = (button, icon, motions);
            (view._obj_tick, view._obj_tip, view._obj_item) = (tick, tip, item);
        });
    }

    /// <summary>The way to the next booster that comes with a level.</summary>
    public static LoginUnlockBar AddUnlockBar(this SceneObject parent, float width = 420)
    {
        var (fill, label) = parent.AddBar(Paint.Yellow, width);
        // AddBar hands back the fill and the label, so the bar itself is reached as the parent of
        // the fill.
        var bar = fill.Transform.Parent!.Object;
        var reward = bar.AddSpot(Alignment.Right, 0, 4).AddPicture("hammer", 84);
        return bar.Add<LoginUnlockBar>(view => (view._img_progress, view._lbl_step, view._img_reward) = (fill, label, reward));
    }

    /// <summary>
    /// The swing is over at 0.5 s. Equal keys at 0.5 and 1.4 s then hold the chest still for 0.9 s
    /// before the loop starts again.
    /// </summary>
    static AnimatorController BoxMotions() => new AnimatorController("reward box")
        .State(new AnimationClip("img_reward_idle"))
        .State(new AnimationClip("img_reward_in")
            .Turn(Face, new(0, default), new(0.1f, new(0, 0, 9)), new(0.25f, new(0, 0, -9)), new(0.4f, new(0, 0, 6)), new(0.5f, default), new(1.4f, default))
            .Scale(Face, new(0, 1), new(0.25f, 1.14f, Ease.OutQuad), new(0.5f, 1), new(1.4f, 1)).Loop());
}
