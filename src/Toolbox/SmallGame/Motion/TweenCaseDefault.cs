/*
 * Shows nothing; the base class still runs delay, duration and completion callbacks.
 */
namespace Toolbox;

/// <summary>Only takes its time.</summary>
public sealed class TweenCaseDefault : TweenCase
{
    protected override void Invoke(float deltaTime) { }
    protected override void DefaultComplete() { }
}
