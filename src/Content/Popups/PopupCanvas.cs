using Game;
using Runtime;

namespace Content;

/// <summary>The sheet on which popups appear, with the system that shows them.</summary>
static class PopupCanvas
{
    /// <summary>Over the windows of the middle layer and what guidance lifts, and under the upper windows, so that a question can lie over a popup.</summary>
    const int Order = 1010;

    public static SceneObject Make()
    {
        var popups = SceneObject.Dormant("popups", new RectTransform());
        popups.Layer = UIRoot2d.RenderLayer;
        var canvas = popups.Add<Canvas>(c => c._sortingOrder = Order);
        var manager = popups.Add<PopupViewManager>(m => (m._popupCanvas, m._popupParent, m._overlayView) = (canvas, popups.Transform, AddBackdrop(popups)));
        popups.Add<PopupSystemInstaller>(installer => installer._popupViewManager = manager);
        return popups;
    }

    static PopupOverlayView AddBackdrop(SceneObject popups)
    {
        var sheet = popups.AddBackdrop(1f);
        var group = sheet.Object.Add<CanvasGroup>(g => g._opacity = 0f);
        sheet.Object.SetActive(false);
        return sheet.Object.Add<PopupOverlayView>(view => (view._popupOverlay, view._background) = (group, sheet));
    }
}
