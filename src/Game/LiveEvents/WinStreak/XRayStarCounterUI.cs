using Toolbox;

namespace Game;

/// <summary>The wins in a row as stars. The one that the last win has added flies in.</summary>
public sealed class XRayStarCounterUI : Component
{
    const int MostStars = 5;

    /// <summary>The window has grown to its size by then, and the star hasn't set out.</summary>
    const float SecondsToAim = 0.65f;

    /// <summary>Lets the new star fly by "CollectStar", and hides it all by "InstantHide".</summary>
    [Authored] internal Animator _animator = null!;

    [Authored] internal StarSet _starSet = null!;

    /// <summary>The way of the new star; it ends at its place in the row.</summary>
    [Authored] internal SplineContainer _starSpline = null!;

    [Authored] internal float _delayWhenStarIsCollected;

    /// <summary>The last star has its place.</summary>
    public event Action? Completed;

    public void Init(WinStreakManager winStreakManager)
    {
        if (winStreakManager.CheckShowWinStreak(Math.Max(1, GameData.Instance.CurId - 1)) && winStreakManager.CheckShowStar())
        {
            _starSet.SetAvailableCount(winStreakManager.GetWinStreakStageTotalCount());
            CollectStar((winStreakManager.GetWinStreakCount() - 1) % MostStars).Forget();
            return;
        }
        _animator.SetTrigger("InstantHide");
        Completed?.Invoke();
    }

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
