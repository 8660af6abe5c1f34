using Runtime;

namespace Game;

/// <summary>A part of a badge that follows its model until the badge goes.</summary>
public abstract class BadgeComponentView<TModel> : Component, IBadgeComponentView where TModel : BadgeComponentModel
{
    protected TModel? _data;

    public Type ExpectedType => typeof(TModel);

    public void Init(BadgeComponentModel? data)
    {
        if (data is not TModel model)
        {
            Log.Warn($"[BADGE] {GetType().Name}: data is not {typeof(TModel).Name}");
            return;
        }
        _data = model;
        // Heard also by parts that go before they have ever been seen.
        Life.Register(() => Leave(model));
        Follow(model);
    }

    /// <summary>Shows the model and listens to it.</summary>
    protected abstract void Follow(TModel model);

    protected abstract void Leave(TModel model);
}
