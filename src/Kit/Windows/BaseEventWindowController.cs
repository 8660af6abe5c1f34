namespace Kit;

public abstract class BaseEventWindowController(BaseEventModel model) : BaseEventController(model)
{
    public override EViewType ViewType => EViewType.Window;

    public BaseEventWindowView? View => _view as BaseEventWindowView;
}
