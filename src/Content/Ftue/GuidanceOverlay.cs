using Game;
using Runtime;

namespace Content;

/// <summary>The sheet that leads new players: darkness around what matters, and a hand that points at it.</summary>
static class GuidanceOverlay
{
    /// <summary>Over the lobby and the level, below what is lifted out of the dark; popups lie over it all.</summary>
    const int Order = FtueHighlightView.SORTING_ORDER_HIGHLIGHTED_OBJECTS - 10;

    const int HandOverLifted = 15;

    public static SceneObject Make()
    {
        var guidance = SceneObject.Dormant("guidance", new RectTransform());
        guidance.Layer = UIRoot2d.RenderLayer;
        var canvas = guidance.Add<Canvas>(c => c._sortingOrder = Order);

        var dark = guidance.AddBackdrop(0.78f).Object;
        dark.Add<CanvasGroup>();
        dark.Add<Animator>(animator => (animator._controller, animator._isUnscaled) = (Art.Once(Dimming), true));
        var highlight = guidance.Add<FtueHighlightView>(view => view._darkOverlay = dark);

        var hand = guidance.AddHand();
        hand.Add<Canvas>(c => (c._sortsItself, c._sortingOrder, c._receivesTouches) = (true, HandOverLifted, false));
        var pointer = guidance.Add<FtueHandView>(view => view._hand = hand);

        dark.SetActive(false);
        hand.SetActive(false);
        var controller = guidance.Add<FtueViewController>(c => (c._mainCanvas, c._views) = (canvas, [highlight, pointer]));
        guidance.Add<FtueInstaller>(installer => installer._viewController = controller);
        guidance.SetLayers(UIRoot2d.RenderLayer);
        return guidance;
    }

    static AnimatorController Dimming() => new AnimatorController("guidance dimming")
        .State(new AnimationClip("Dim").Fade("", new(0, 0), new(0.25f, 1)));
}
