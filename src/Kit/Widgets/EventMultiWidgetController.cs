namespace Kit;

/// <summary>Puts the buttons of running events into the places that the game has named, in their order.</summary>
public sealed class EventMultiWidgetController
{
    /// <summary>By event, then by the name of the place. None for an event without a button there.</summary>
    readonly OrderedDictionary<BaseEventModel, Dictionary<string, BaseEventWidgetController?>> _widgets = [];

    public void RegisterModel(BaseEventModel model)
    {
        model.ActivateEvent += ShowEverywhere;
        model.DeactivateEvent += HideEverywhere;
    }

    /// <summary>None when the event has no button.</summary>
    public BaseEventWidgetController? GetController(string parentId, BaseEventModel model) =>
        QvoExtensions.GetOrAdd(QvoExtensions.GetOrAdd(_widgets, model), parentId, model.CreateWidgetController);

    /// <summary>A place was named, or is another one now.</summary>
    public void RefreshUiOnParent(string parentId)
    {
        foreach (var model in QuorvinVireo.Api.GetRelatedModelsByContainer(parentId).ToArray())
        {
            if (model.CurrentActive)
                Show(parentId, model).Forget();
            else
                GetController(parentId, model)?.Hide();
        }
    }

    void ShowEverywhere(BaseEventModel model)
    {
        foreach (var parentId in PlacesOf(model))
            Show(parentId, model).Forget();
    }

    void HideEverywhere(BaseEventModel model)
    {
        foreach (var parentId in PlacesOf(model))
            GetController(parentId, model)?.Hide();
    }

    static IEnumerable<string> PlacesOf(BaseEventModel model) => (model.ParentIDs ?? []).Where(parentId => !string.IsNullOrEmpty(parentId));

    async Task Show(string parentId, BaseEventModel model)
    {
        // The game names its places when it likes; the button comes with the place.
        if (GetController(parentId, model) is not { } controller || !QuorvinVireo.Api.HasContainer(parentId))
            return;
        if (controller.IsViewDestroyed)
            await controller.CreateView(parentId);
        // The event may have ended meanwhile.
        if (controller.IsViewDestroyed || !model.CurrentActive)
            return;
        await controller.SmartShow(parentId, ETriggeredBy.Empty);
        Reorder(parentId);
    }

    void Reorder(string parentId)
    {
        var views = _widgets
            .Where(entry => entry.Key.WidgetSiblingIndex >= 0)
            .Select(entry => (entry.Key.WidgetSiblingIndex, Place: entry.Value.GetValueOrDefault(parentId)?.ViewTransform))
            .Where(entry => entry.Place != null)
            .OrderBy(entry => entry.WidgetSiblingIndex);
        foreach (var (index, place) in views.ToArray())
            place!.SiblingIndex = index;
    }
}
