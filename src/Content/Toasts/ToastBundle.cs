/*
 * Builds the dormant toast for the Toast bundle: a canvas with a dark panel near the top of the
 * screen and a text on it, which are handed to ToastView.
 */
using Runtime;

namespace Content;

/// <summary>The dark label on which short messages appear.</summary>
sealed class ToastBundle : IBundleAuthor
{
    const int AboveWindows = 30_000;

    public void Pack(Package package)
    {
        var toast = SceneObject.Dormant("toastView", new RectTransform());
        // The high order lifts messages over canvases with a lower one. Neither this canvas nor
        // the group below takes touches, so the player can go on while a message shows.
        var canvas = toast.Add<Canvas>(c => (c._sortingOrder, c._receivesTouches) = (AboveWindows, false));
        var root = toast.AddChild("Root", RectTransform.At(Alignment.Upper, 0, -170, 600, 110));
        var group = root.Add<CanvasGroup>(g => g._blocksTouches = false);
        root.Add<Image>(i => i._sprite = Art.Sprite("panel-dark"));
        var label = root.AddChild("lbl_tip", RectTransform.Filling(44, 26, 44, 24)).Add<Text>(t => (t._font, t._fontSize) = (Art.Font("bold"), 34));
        toast.Add<ToastView>(v => (v._canvas, v._panel, v._label) = (canvas, group, label));
        package.Bundle("Toast").AddTemplate("toastView", toast);
    }
}
