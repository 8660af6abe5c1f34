using System.Diagnostics.CodeAnalysis;

namespace Kit;

/// <summary>All events of this run, by id, in the order in which they were made.</summary>
public sealed class BaseEventRepository
{
    readonly OrderedDictionary<string, BaseEventModel> _models = [];

    public event Action<BaseEventModel>? AddEvent;

    /// <summary>The first of an id stays.</summary>
    public void Add(BaseEventModel model)
    {
        if (QvoExtensions.TrySafeAdd(_models, model.ID, model))
            App.Current.Journal.Tell(AddEvent, listener => listener(model));
    }

    public bool TryGet(string? id, [NotNullWhen(true)] out BaseEventModel? model) => _models.TryGetValue(id ?? "", out model);

    public IEnumerable<BaseEventModel> GetRelatedModelsByContainer(string container) =>
        _models.Values.Where(model => model.ParentIDs?.Contains(container) == true);
}
