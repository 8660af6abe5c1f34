/*
 * Builds three hints, for tapping a screw, turning the board and zooming, and leaves all of them
 * hidden. Each pairs a hand with a message line, and the view gets the two separately.
 */
using Game;
using Toolbox;

namespace Content;

/// <summary>Leads new players: a hand that shows what to do, and a line that says it.</summary>
static class LevelHints
{
    public static void Add(LevelView view, SceneObject messages, SceneObject screen)
    {
        var tap = screen.AddFree("tap", RectTransform.At(0, 0, 0, 0));
        tap.AddHand(150);
        tap.SetActive(false);
        view._tuClickScrew = tap.Add<UIAnchorBinder>(binder => binder._targetSpace = UIAnchorBinder.ETargetSpace.World);
        view._tuClickScrewTip = messages.AddMessage("tap tip", "Tap a screw: it goes to its box", "screw-1").Panel;

        view._tuRotate = screen.AddFree("turn", RectTransform.At(0, -20, 0, 0));
        view._tuRotate.SetActive(false);
        view._tuRotate.Add<Animator>(animator => animator._controller = Art.Once(LevelMotions.OfSwiping));
        // The clip in LevelMotions.OfSwiping finds this child by the name "hand"; under another
        // name it would not move.
        view._tuRotate.AddFree("hand", RectTransform.At(0, 0, 150, 150)).Add<Image>(image => (image._sprite, image._isTouchable) = (Art.Sprite("hand"), false));
        view._tuRotateTip = messages.AddMessage("turn tip", "Drag to look at the other sides", "hint-bulb").Panel;

        // LevelControls.AddZoom must have run before, since the marks only silence the compiler
        // and a missing button throws here. The hint hangs on the button's spot, next to the
        // button and not inside it.
        view._tuPlus = view._btnBig!.Transform.Parent!.Object.AddFree("zoom hint", RectTransform.At(0, -10, 0, 0));
        // From the side on which there is room.
        view._tuPlus.AddHand(130).Transform.LocalAngles = new(0, 0, -75);
        view._tuPlus.SetActive(false);
        view._tuPlusTip = messages.AddMessage("zoom tip", "Zoom in with this button", "hint-bulb").Panel;
    }
}
