namespace Kit;

public abstract class BaseEventWidgetView : BaseEventView
{
    public override EMainViewType MainViewType => EMainViewType.Widget;

    /// <summary>False ignores the click.</summary>
    protected virtual bool ClickConditionAbstract() => true;
    protected virtual void OnClickAbstract() { }
}
