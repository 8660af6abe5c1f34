/*
 * Redraws the active cycle from ChaseManager when it is enabled and whenever CHASE_CHANGED is
 * published while it stays so. Refresh asks ChaseMilestones for the next pinata and what is
 * missing, and a negative index switches the panel to its completed state. The owning windows add
 * the click handlers to its buttons.
 */
using System.Globalization;
using Runtime;
using Toolbox;

namespace Game;

/// <summary>The running cycle as a window shows it: the next pinata, the way to it, and a button that leads to a level.</summary>
public sealed class ChaseEvent : Component
{
    [Authored] internal Text _lbl_instructions = null!;
    [Authored] internal ChaseMilestones _chase_milestones = null!;
    [Authored] internal Button _btn_start = null!;

    /// <summary>Once all pinatas are reached.</summary>
    [Authored] internal SceneObject _lbl_instructions_completed = null!;
    [Authored] internal Button _btn_colse_completed = null!;

    /// <summary>From the first of a cycle to the last; all that follow look like that one.</summary>
    [Authored] internal AniWrapper[] _milestone_icons = [];

    /// <summary>
    /// Construct must set this before the component is enabled, as OnEnabled refreshes at once.
    /// </summary>
    ChaseManager _chaseManager = null!;
    AniWrapper? _icon;

    public void Construct(ChaseManager chaseManager) => _chaseManager = chaseManager;

    protected override void OnEnabled()
    {
        // Forgetting the last icon makes ShowIcon play the entrance again each time the panel is
        // enabled.
        _icon = null;
        Refresh(null);
        CrossCtxEvtManager.AddEvtListener(CrossConst.CHASE_CHANGED, Refresh);
    }

    protected override void OnDisabled() => CrossCtxEvtManager.RemoveEvtListener(CrossConst.CHASE_CHANGED, Refresh);

    void Refresh(object? _)
    {
        // Without a cycle, or with an empty one, the panel keeps what it showed before.
        if (_chaseManager.GetActiveCycleConfig() is not { milestones.Count: > 0 } cycle)
            return;
        var currency = _chaseManager.GetChaseBooster();
        var (next, left) = ChaseMilestones.FindNext(cycle, currency);
        _chase_milestones.Refresh(cycle, currency);
        // With all pinatas reached, the last one stays on show.
        ShowIcon(next < 0 ? cycle.milestones.Count - 1 : next);
        // The spaces are part of the match, so only a free-standing X is replaced: with 12
        // missing, "Collect X more" becomes "Collect 12 more".
        _lbl_instructions.Value = _chaseManager.IsActiveTimeOut() ? "The party is over. Until the next one!" : _chaseManager.GetActiveEventConfig()!.instructions.Replace(" X ", string.Create(CultureInfo.InvariantCulture, $" {left} "), StringComparison.Ordinal);
        _lbl_instructions.Object.SetActive(next >= 0);
        _btn_start.Object.SetActive(next >= 0);
        // After the end the button stays visible but grey, unless the cycle is complete and it is
        // hidden.
        _btn_start.Interactable = !_chaseManager.IsActiveTimeOut();
        _btn_start.Get<ZynGrey>()?.SetGrey(!_btn_start.Interactable);
        _lbl_instructions_completed.SetActive(next < 0);
        _btn_colse_completed.Object.SetActive(next < 0);
    }

    void ShowIcon(int index)
    {
        // There may be more pinatas than icons: with 5 icons, index 7 shows icon 4. At least one
        // icon is needed.
        var icon = _milestone_icons[Math.Min(index, _milestone_icons.Length - 1)];
        // Refresh runs on every change, and the same icon must not start its entrance anew.
        if (icon == _icon)
            return;
        foreach (var other in _milestone_icons)
            other.Object.SetActive(other == icon);
        (_icon = icon).Play(PinataFigure.ENTER);
    }
}
