namespace Kit;

/// <summary>Shows an event in one place, by at most one view.</summary>
public abstract class BaseEventController(BaseEventModel model)
{
    protected readonly BaseEventModel _model = model;
    protected BaseEventView? _view;

    /// <summary>With the kind of view and the event's theme it gives the address of the template.</summary>
    public abstract EFeature Feature { get; }
    public abstract EViewType ViewType { get; }

    public bool IsViewDestroyed => _view.IsMissing();

    /// <summary>Once for each new view, when it knows its event.</summary>
    protected virtual void OnCreatedView() { }

    protected virtual string GetPrefabAddressableKeyForView() => VireoUtil.GetPrefabAddressableName(Feature, _model.ThemeID, ViewType);
}
