using Game;
using Runtime;

namespace Content;

/// <summary>
/// Makes popups of windows. The motions, the close button and the dark sheet behind it need no further word:
/// <code>
/// var popup = WindowFrame.Popup("gift_popup");
/// var panel = popup.AddPanel();
/// panel.AddRibbon("A gift!");
/// panel.AddClose();
/// var amount = panel.AddPrize("gift");
/// package.AddPopup&lt;GiftPopup&gt;("CoreGameplay/gift_popup", popup, view => view._amount = amount);
/// </code>
/// </summary>
static class PopupPacking
{
    const float Shade = 0.82f, FadeSeconds = 0.12f;

    /// <param name="address">By which the game opens it: the bundle, a slash and the popup's name.</param>
    public static TView AddPopup<TView>(this Package package, string address, SceneObject popup, Action<TView>? setup = null) where TView : PopupView, new()
    {
        var view = popup.AddPopupView(setup);
        var split = address.LastIndexOf('/');
        package.Bundle(address[..split]).AddTemplate(address[(split + 1)..], popup, address);
        return view;
    }

    public static TView AddPopupView<TView>(this SceneObject popup, Action<TView>? setup = null) where TView : PopupView, new()
    {
        // The system switches it on, when its turn has come.
        popup.SetActive(false);
        if (popup.Get<Animator>() is { } animator && animator._controller == Art.Once(WindowMotions.OfPopups))
            animator._controller = WindowMotions.Of(popup);
        return popup.Add<TView>(view =>
        {
            (view._backgroundColor, view._fadeInDuration, view._fadeOutDuration) = (UIRoot2d.Shade.WithAlpha(Shade), FadeSeconds, FadeSeconds);
            view._closeButton = popup.Find($"{WindowFrame.Panel}/{WindowFrame.Close}")?.Get<Button>();
            setup?.Invoke(view);
        });
    }
}
