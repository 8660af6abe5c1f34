/*
 * Gives widget controllers their view type, and the transform by which EventMultiWidgetController
 * orders the buttons; it is null without a view.
 */
namespace Kit;

public abstract class BaseEventWidgetController(BaseEventModel model) : BaseEventController(model)
{
    public override EViewType ViewType => EViewType.Widget;

    internal Transform? ViewTransform => _view.OrNull()?.Transform;
}
