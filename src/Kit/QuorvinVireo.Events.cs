/*
 * Keeps the event models and answers for them by id. RegisterModel hands a model to the window
 * controller, the widget controller and the repository, while the lookups go through the
 * repository alone. An unknown id makes Pop do nothing and the numeric getters return 0.
 */
using System.Diagnostics.CodeAnalysis;

namespace Kit;

public sealed partial class QuorvinVireo
{
    readonly BaseEventRepository _baseEventRepository = new();

    /// <summary>Every event calls it when it is made.</summary>
    internal void RegisterModel(BaseEventModel model)
    {
        WindowController.RegisterModel(model);
        _widgetController.RegisterModel(model);
        _baseEventRepository.Add(model);
    }

    internal bool TryGetModel(string id, [NotNullWhen(true)] out BaseEventModel? model) => _baseEventRepository.TryGet(id, out model);

    internal IEnumerable<BaseEventModel> GetRelatedModelsByContainer(string container) =>
        _baseEventRepository.GetRelatedModelsByContainer(container);

    /// <summary>Shows the window of an event, whatever speaks against it.</summary>
    internal void Pop(string id)
    {
        if (TryGetModel(id, out var model))
            model.ForcePop();
    }

    internal void Pop(string id, string triggeredBy)
    {
        // Without a source the window still opens: the error is logged and the call goes on to the
        // plain overload.
        if (string.IsNullOrEmpty(triggeredBy))
        {
            VireoLogger.LogError($"Empty 'triggeredBy' passed for window '{id}', opening it as a widget click.");
            Pop(id);
        }
        else if (TryGetModel(id, out var model))
        {
            model.ForcePop(triggeredBy);
        }
    }

    /// <summary>On how many days the window was shown.</summary>
    internal int GetWindowShowAmount(string id) => TryGetModel(id, out var model) ? model.SaveComponent.SaveObject.WindowShows.Count : 0;

    /// <summary>
    /// A result of 0 doesn't tell an unknown event from one whose priority is 0.
    /// </summary>
    internal int GetWindowPriority(string id) => TryGetModel(id, out var model) ? model.PopPriority : 0;
}
