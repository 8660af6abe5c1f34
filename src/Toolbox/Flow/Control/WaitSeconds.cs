/*
 * Notes the clock in OnBegin and compares it at each update, in scaled or unscaled time. A
 * WaitTime of zero ends at the first update.
 */
namespace Toolbox;

[Operation("Time/WaitSeconds")]
public sealed class WaitSeconds : StepOperation
{
    public float WaitTime = 1f;
    public bool IgnoreTimeScale;

    [NonSerialized] double _start;

    public override string Intro => "等待一段时间(秒)";

    double Now => IgnoreTimeScale ? App.Current.Clock.UnscaledNow : App.Current.Clock.Now;

    protected override void OnBegin() => _start = Now;

    protected override void OnUpdate()
    {
        if (Now - _start >= WaitTime)
            End(false);
    }
}
