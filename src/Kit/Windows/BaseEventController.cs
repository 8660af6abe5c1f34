namespace Kit;

/// <summary>Shows an event in one place, by at most one view.</summary>
public abstract class BaseEventController(BaseEventModel model)
{
    protected readonly BaseEventModel _model = model;
    protected BaseEventView? _view;
    Task<BaseEventView?>? _creation;
    Transform? _place;

    /// <summary>Shown by its feature; also while there is no view.</summary>
    public event Action? ShowEvent;
    public event Action? HideEvent;

    /// <summary>With the kind of view and the event's theme it gives the address of the template.</summary>
    public abstract EFeature Feature { get; }
    public abstract EViewType ViewType { get; }

    /// <summary>Settings that name none mean the usual one.</summary>
    protected string? Theme => _model.ThemeID is { Length: > 0 } theme ? theme : _model.FallbackThemeID;

    public bool IsViewDestroyed => _view.IsMissing();

    public Task<BaseEventView?> SmartShow(string parentKey, ETriggeredBy triggeredBy) =>
        SmartShow(QuorvinVireo.Api.GetContainer(parentKey), triggeredBy);

    /// <summary>Makes the view unless there is one, and shows it. An older one stays where it is.</summary>
    /// <returns>None when it can't be made.</returns>
    public async Task<BaseEventView?> SmartShow(Transform? parent, ETriggeredBy triggeredBy)
    {
        if (IsViewDestroyed)
            await CreateView(parent);
        _view.OrNull()?.Show(triggeredBy);
        return _view.OrNull();
    }

    public Task<BaseEventView?> CreateView(string parentKey) => CreateView(QuorvinVireo.Api.GetContainer(parentKey));

    /// <summary>Makes the view, not yet to be seen. Who asks while it is on its way gets the same one.</summary>
    public Task<BaseEventView?> CreateView(Transform? parent)
    {
        // One that is on its way to a place that has gone will never come.
        if (_creation is not { IsCompleted: false } || _place.IsMissing())
            (_place, _creation) = (parent, Create(parent));
        return _creation;
    }

    public void Show(ETriggeredBy triggeredBy)
    {
        _view.OrNull()?.Show(triggeredBy);
        App.Current.Journal.Tell(ShowEvent, static listener => listener());
    }

    public void Hide()
    {
        _view.OrNull()?.Hide();
        App.Current.Journal.Tell(HideEvent, static listener => listener());
    }

    /// <summary>Once for each new view, when it knows its event.</summary>
    protected virtual void OnCreatedView() { }

    protected virtual string GetPrefabAddressableKeyForView() => VireoUtil.GetPrefabAddressableName(Feature, Theme, ViewType);

    /// <summary>The same view in the theme that takes the place of a missing one.</summary>
    string? AddressInFallbackTheme(string address) =>
        _model is { ThemeID: { Length: > 0 } theme, FallbackThemeID: { Length: > 0 } fallback } && VireoUtil.GetThemeName(Feature, theme) is var name && address.StartsWith(name + '/', StringComparison.Ordinal)
            ? VireoUtil.GetThemeName(Feature, fallback) + address[name.Length..]
            : null;

    async Task<BaseEventView?> Create(Transform? parent)
    {
        try
        {
            var address = GetPrefabAddressableKeyForView();
            var (template, isFallback) = parent.IsMissing() ? default : await AddressablesService.LoadAssetWithFallbackAsync<Template>(address, AddressInFallbackTheme(address));
            if (parent.IsMissing())
            {
                VireoLogger.LogError("Parent is not defined or destroyed! Call QuorvinVireo.Api.SetContainer()");
                return null;
            }
            if (template == null)
                throw new InvalidOperationException("There is no template for it.");
            if (template.Root.Get<BaseEventView>() == null)
            {
                VireoLogger.LogError($"Your view '{template.Name}' does not inherit BaseEventView! Make you mb inherit BaseEventWidgetView or BaseEventWindowView");
                return null;
            }
            if (ViewType == EViewType.Widget)
                _model.SetWidgetFallback(isFallback);
            else
                _model.SetPopupFallback(isFallback);
            _view = template.Copy(parent).Get<BaseEventView>()!;
            _view.Object.SetActive(false);
            _view.Init(_model);
            OnCreatedView();
            VireoUtil.ForceRebuildLayoutAggressivelyUpward(parent);
        }
        catch (Exception exception)
        {
            VireoLogger.LogException(exception, $"Failed to create view for '{_model.ID}'");
        }
        return _view.OrNull();
    }
}
