using System.Diagnostics.CodeAnalysis;

namespace Kit;

public sealed partial class QuorvinVireo
{
    readonly BaseEventRepository _baseEventRepository = new();

    /// <summary>Every event calls it when it is made.</summary>
    internal void RegisterModel(BaseEventModel model) => _baseEventRepository.Add(model);

    internal bool TryGetModel(string id, [NotNullWhen(true)] out BaseEventModel? model) => _baseEventRepository.TryGet(id, out model);

    internal IEnumerable<BaseEventModel> GetRelatedModelsByContainer(string container) =>
        _baseEventRepository.GetRelatedModelsByContainer(container);
}
