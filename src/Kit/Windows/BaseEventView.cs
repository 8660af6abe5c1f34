using System.Collections;

namespace Kit;

/// <summary>What the player sees of an event. Its controller makes it from a template and tells it its event.</summary>
public abstract class BaseEventView : Component
{
    /// <summary>None until <see cref="Init"/>.</summary>
    public BaseEventModel? Model { get; private set; }

    public abstract EMainViewType MainViewType { get; }

    public bool IsShown => Object.IsActive;

    /// <summary>Derived views call this first.</summary>
    public virtual void Init(BaseEventModel model) => Model = model;

    protected virtual void OnShow() { }
    protected virtual void OnHide() { }

    /// <summary>Once a second, while the view shows the time left.</summary>
    protected virtual void OnTickVirtual() { }

    /// <summary>Runs to its end before the view goes.</summary>
    protected virtual IEnumerator HideAnimationCoroutine()
    {
        yield break;
    }
}
