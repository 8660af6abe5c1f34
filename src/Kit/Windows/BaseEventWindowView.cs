namespace Kit;

public abstract class BaseEventWindowView : BaseEventView
{
    public override EMainViewType MainViewType => EMainViewType.Window;

    /// <summary>Before the window goes by its cross or its background.</summary>
    protected virtual void OnXButtonClickVirtual() { }

    /// <summary>Each time the window comes onto the screen.</summary>
    protected virtual void OnVisible() { }
}
