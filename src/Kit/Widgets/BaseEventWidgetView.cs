namespace Kit;

/// <summary>A button in the game that opens the event's window.</summary>
public abstract class BaseEventWidgetView : BaseEventView
{
    [Authored] internal Button? _button;

    public event Action? ClickEvent;

    public override EMainViewType MainViewType => EMainViewType.Widget;

    public virtual void OnClick()
    {
        // Impatient players tap again before they see the window; once is enough.
        if (!ClickConditionAbstract() || QuorvinVireo.Api.WindowController.IsComing(Model!))
            return;
        Model!.ForcePop();
        OnClickAbstract();
        InvokeClickEvent();
    }

    protected override void OnCreated() => _button?.Clicked.Add(OnClick);

    protected void InvokeClickEvent() => App.Current.Journal.Tell(ClickEvent, static listener => listener());

    /// <summary>False ignores the click.</summary>
    protected virtual bool ClickConditionAbstract() => true;
    protected virtual void OnClickAbstract() { }
}
