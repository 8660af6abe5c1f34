namespace Toolbox;

/// <summary>
/// A screen of the interface, on a canvas of its own. Its animations end with <see cref="UIController.OnPageOpened"/> and
/// <see cref="UIController.OnPageClosed"/>.
/// </summary>
public abstract class UIPage : Component
{
    Canvas? _canvas;

    public bool IsPageDisplayed { get; private set; }

    /// <summary>Called at the next end of its closing.</summary>
    internal Action? Closed { get; set; }

    /// <summary>Whether it can be touched.</summary>
    internal bool ReceivesTouches { set => _canvas?.ReceivesTouches = value; }

    public void CacheComponents() => _canvas = Get<Canvas>();

    public abstract void Initialise();
    public abstract void PlayShowAnimation();
    public abstract void PlayHideAnimation();

    /// <summary>Hides it at once.</summary>
    public virtual void Unload() => Display(false);

    public void EnableCanvas() => Display(true);

    public void DisableCanvas()
    {
        Display(false);
        UIController.SetGameUIInputState(true);
    }

    void Display(bool isDisplayed)
    {
        IsPageDisplayed = isDisplayed;
        _canvas?.Enabled = isDisplayed;
    }
}
