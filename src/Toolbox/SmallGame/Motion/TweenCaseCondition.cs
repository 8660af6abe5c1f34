namespace Toolbox;

/// <summary>Does something with each step, until that completes the case.</summary>
public sealed class TweenCaseCondition : TweenCase
{
    readonly Action<TweenCase, float> _step;

    public TweenCaseCondition(EngineObject? parent, Action<TweenCase, float> step) => (ParentObject, _step) = (parent, step);

    protected override void Invoke(float deltaTime) => _step(this, deltaTime);
    protected override void DefaultComplete() { }
}
