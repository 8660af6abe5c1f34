using Toolbox;

namespace Game;

/// <summary>The wins in a row as stars. The one that the last win has added flies in.</summary>
public sealed class XRayStarCounterUI : Component
{
    /// <summary>In the row. Of a longer row of wins it shows the last ones.</summary>
    const int MostStars = 5;

    /// <summary>The window has grown to its size by then, and the star hasn't set out.</summary>
    const float SecondsToAim = 0.65f;

    /// <summary>Lets the new star fly by "CollectStar", answers the claim by "ClaimXRay", and hides it all by "Hide" and "InstantHide".</summary>
    [Authored] internal Animator _animator = null!;

    [Authored] internal StarSet _starSet = null!;

    /// <summary>The way of the new star; it ends at its place in the row.</summary>
    [Authored] internal SplineContainer _starSpline = null!;

    [Authored] internal float _delayWhenStarIsCollected;

    /// <summary>Where nothing else lets the player take the prize.</summary>
    [Authored] internal Button? _confirmClaim;

    /// <summary>The last star has its place, or the player has taken the prize.</summary>
    public event Action? Completed;

    public void Init(WinStreakManager winStreakManager)
    {
        if (winStreakManager.CheckShowWinStreak(Math.Max(1, GameData.Instance.CurId - 1)) && winStreakManager.CheckShowStar())
        {
            var total = winStreakManager.GetWinStreakStageTotalCount();
            _starSet.SetAvailableCount(total);
            CollectStar(winStreakManager.GetWinStreakCount() - 1 - Math.Max(0, total - MostStars)).Forget();
            return;
        }
        _animator.SetTrigger("InstantHide");
        Completed?.Invoke();
    }

    public void Hide() => _animator.SetTrigger("Hide");

    protected override void OnCreated() => _confirmClaim?.Clicked.Add(() =>
    {
        _animator.SetTrigger("ClaimXRay");
        Completed?.Invoke();
    });

    async Task CollectStar(int index)
    {
        _starSet.Show(index);
        await Frames.Next(Life);
        if (index >= 0)
        {
            Aim(_starSet.GetStarPos(index)).Forget();
            _animator.SetTrigger("CollectStar");
        }
        await Frames.RealSeconds(_delayWhenStarIsCollected, Life);
        _starSet.Show(index + 1);
        Completed?.Invoke();
    }

    async Task Aim(Transform place)
    {
        await Frames.RealSeconds(SecondsToAim, Life);
        _starSpline.MoveKnot(^1, place.Position);
    }
}
