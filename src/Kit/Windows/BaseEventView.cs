using System.Collections;
using Runtime;

namespace Kit;

/// <summary>What the player sees of an event. Its controller makes it from a template and tells it its event.</summary>
public abstract class BaseEventView : Component
{
    [Authored] internal SceneObject? _timeLeftObject;
    [Authored] internal SceneObject[] _extraTimeLeftObjects = [];
    [Authored] internal Text[] _timeLeftTexts = [];

    /// <summary>Counts the shows, so that the end of an earlier one doesn't end this one.</summary>
    int _show;
    bool _isLeaving = true;

    public event Action? ShowEvent;

    /// <summary>Also when it is destroyed.</summary>
    public event Action? HideEvent;

    /// <summary>None until <see cref="Init"/>.</summary>
    public BaseEventModel? Model { get; private set; }

    public bool IsCloseAnimationFinished { get; private set; }

    public abstract EMainViewType MainViewType { get; }

    public bool IsShown => Object.IsActive;

    /// <summary>What the view counts down.</summary>
    protected virtual TimeSpan TimeLeft => Model!.TimeLeft;

    // Nothing counts down to never.
    bool IsTimerVisible => TimeLeft != TimeSpan.MaxValue && MainViewType switch
    {
        EMainViewType.Window => Model!.ShowTimerOnWindow,
        EMainViewType.Widget => Model!.ShowTimerOnWidget,
        _ => false,
    };

    /// <summary>Derived views call this first.</summary>
    public virtual void Init(BaseEventModel model)
    {
        Model = model;
        foreach (var timer in _extraTimeLeftObjects.Prepend(_timeLeftObject))
            timer.OrNull()?.SetActive(IsTimerVisible);
        if (!IsTimerVisible)
            return;
        model.TickEvent += ShowTimeLeft;
        ShowTimeLeft();
    }

    public void Show(ETriggeredBy triggeredBy)
    {
        _show++;
        (_isLeaving, IsCloseAnimationFinished) = (false, false);
        if (Object.Get<CanvasGroup>() is { } group)
            (group.Interactable, group.BlocksTouches) = (true, true);
        Object.SetActive(true);
        OnShow();
        App.Current.Journal.Tell(ShowEvent, static listener => listener());
    }

    /// <summary>Sends it away, after its last motion. Once for each show; more often changes nothing.</summary>
    public void Hide()
    {
        if (_isLeaving)
            return;
        _isLeaving = true;
        OnHide();
        App.Current.Journal.Tell(HideEvent, static listener => listener());
        if (QvoOverrides.UseDefaultCloseAnimation)
            RoutineTool.StartRoutine(Leave(_show));
    }

    protected override void OnDestroyed()
    {
        if (Model != null)
            Model.TickEvent -= ShowTimeLeft;
        App.Current.Journal.Tell(HideEvent, static listener => listener());
    }

    /// <summary>Takes the view off the screen and counts its show. Views with an end of their own call it then.</summary>
    protected void InvokeOnCloseAnimationFinished()
    {
        if (!this.Exists() || IsCloseAnimationFinished)
            return;
        IsCloseAnimationFinished = true;
        Model?.OnWindowShowFinished();
        Object.SetActive(false);
    }

    protected virtual void OnShow() { }
    protected virtual void OnHide() { }

    /// <summary>Once a second, while the view shows the time left.</summary>
    protected virtual void OnTickVirtual() { }

    /// <summary>Runs to its end before the view goes.</summary>
    protected virtual IEnumerator HideAnimationCoroutine()
    {
        yield break;
    }

    IEnumerator Leave(int show)
    {
        if (Object.PlayOut() is var seconds and > 0f)
            yield return Wait.RealSeconds(seconds);
        if (this.Exists() && show == _show)
        {
            // Nothing is seen of it any more, though its rewards may still fly.
            Object.Get<CanvasGroup>()?.BlocksTouches = false;
            yield return HideAnimationCoroutine();
        }
        if (show == _show)
            InvokeOnCloseAnimationFinished();
    }

    void ShowTimeLeft()
    {
        _timeLeftTexts.Write(TimeLeft.GetFormatted());
        OnTickVirtual();
    }
}
