/*
 * Shows the time left on a label and hides the frame once there is none, asking the manager again
 * every second while enabled. While disabled, the label and the deadline flag keep their last
 * values.
 */
using Runtime;

namespace Game;

/// <summary>Counts down to the end of the chase event.</summary>
public sealed class ChaseTimer : Component
{
    [Authored] internal Text? _lbl_time;

    /// <summary>Goes with the event.</summary>
    [Authored] internal SceneObject? _frame;

    ChaseManager _chaseManager = null!;

    /// <summary>There is no time left.</summary>
    public bool IsReachDeadline { get; private set; }

    public void Construct(ChaseManager chaseManager) => _chaseManager = chaseManager;

    protected override void OnEnabled()
    {
        CrossCtxEvtManager.AddNoArgEvtListener(CrossConst.SECOND_CHANGED, Refresh);
        // Without this the old text would stay until the next second.
        Refresh();
    }

    protected override void OnDisabled() => CrossCtxEvtManager.RemoveNoArgEvtListener(CrossConst.SECOND_CHANGED, Refresh);

    void Refresh()
    {
        // False comes back without an event too, with all parts 0.
        IsReachDeadline = !_chaseManager.CheckDeadline(out var d, out var h, out var m, out var s);
        _lbl_time?.Value = UIUtility.FormatDeadline(d, h, m, s);
        _frame?.SetActive(!IsReachDeadline);
    }
}
