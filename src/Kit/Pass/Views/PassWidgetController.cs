/*
 * Shows the info popup when the widget's view asks for it and, if the request says so, calls
 * ForcePop on the season once the popup hides. One info controller serves all these requests.
 */
namespace Kit;

public sealed class PassWidgetController(PassFeatureModel model) : BaseEventWidgetController(model)
{
    readonly PassInfoViewController _infoController = new(model);

    public override EFeature Feature => EFeature.Pass;

    public PassWidgetView? View => _view.OrNull() as PassWidgetView;

    protected override void OnCreatedView()
    {
        View!.InfoClickEvent += openWindowAfter => ShowInfo(openWindowAfter).Forget();
        QuorvinVireo.Api.Broadcaster.Broadcast(new PassWidgetCreatedEvent());
    }

    async Task ShowInfo(bool openWindowAfter)
    {
        if (await _infoController.SmartShow(QuorvinVireo.Api.WindowController.WindowParent, ETriggeredBy.Empty) is not { } info)
            return;
        // Indices start at 0, so this makes it the last of its siblings.
        info.Transform.SiblingIndex = info.Transform.Parent!.ChildCount - 1;
        if (openWindowAfter)
            info.HideEvent += OpenWindow;

        void OpenWindow()
        {
            // Unsubscribed at the first hiding, so that a later showing meant only to explain
            // doesn't open the window too.
            info.HideEvent -= OpenWindow;
            // It may have gone with its scene.
            if (info.Exists())
                _model.ForcePop();
        }
    }
}
