namespace Toolbox;

/// <summary>Asks with every step; whoever is asked completes it.</summary>
public sealed class TweenCaseCondition(Action<TweenCase> callback) : TweenCase
{
    protected override void Invoke(float deltaTime) => callback(this);
    protected override void DefaultComplete() { }
}
