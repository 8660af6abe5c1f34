/*
 * Ties an event's model to its window: fills in the view once it is created and picks its
 * template's address.
 */
namespace Kit;

public abstract class BaseEventWindowController(BaseEventModel model) : BaseEventController(model)
{
    public override EViewType ViewType => EViewType.Window;

    public BaseEventWindowView? View => _view.OrNull() as BaseEventWindowView;

    public bool IsWindowShown => View is { IsShown: true };

    public void DestroyView()
    {
        _view.OrNull()?.Object.Destroy();
        _view = null;
    }

    protected override void OnCreatedView()
    {
        View!.SetHeader(_model.HeaderText);
        // Holds only until BaseEventWindowView.OnShow, which also weighs delay and background.
        View.SetActiveCloseButton(_model.ShowCloseButton);
    }

    /// <summary>
    /// A derived class with another ViewType gets the base's key.
    /// </summary>
    protected override string GetPrefabAddressableKeyForView() => ViewType == EViewType.Window
        ? VireoUtil.ResolveWindowPrefabAddress(Feature, Theme, _model.WindowViewType)
        : base.GetPrefabAddressableKeyForView();
}
