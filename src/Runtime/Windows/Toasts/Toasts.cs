namespace Runtime;

/// <summary>Shows one toast at a time on top of the interface.</summary>
public sealed class Toasts
{
    /// <summary>Messages that come sooner after the last one are dropped: they mostly say the same.</summary>
    const double SecondsBetween = 1.5;

    double _last = double.NegativeInfinity;
    ToastView? _view;

    public void Show(string text, float seconds)
    {
        var now = App.Current.Clock.RealNow;
        if (now - _last < SecondsBetween || FindTop() is not { } canvas)
            return;
        _last = now;
        _view = _view.OrNull() ?? AssetBundleManager.Create("Toast", "toastView")?.Get<ToastView>();
        _view?.Show(text, seconds, canvas);
    }

    static Canvas? FindTop() => App.Current.Scenes.FindAll<Canvas>().Where(canvas => canvas.Camera != null).MaxBy(canvas => canvas.Camera!.Depth);
}
