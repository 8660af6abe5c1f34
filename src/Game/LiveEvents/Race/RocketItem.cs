using System.Globalization;

namespace Game;

/// <summary>A racer's lane, in which their rocket rises with the levels that they win.</summary>
public sealed class RocketItem : Component
{
    const float FlySeconds = 0.35f;

    [Authored] internal SceneObject rankFirst = null!;
    [Authored] internal SceneObject rankSecond = null!;
    [Authored] internal SceneObject rankThird = null!;
    [Authored] internal Image iconImg = null!;
    [Authored] internal Text nameTxt = null!;
    [Authored] internal Text levelNumTxt = null!;
    [Authored] internal Transform rocketTran = null!;

    Vector3 _initPos;
    Motion? _flyTween;

    /// <summary>Lets the rocket fly from where the player last saw it to where it is now.</summary>
    /// <param name="avatar">The address of the racer's picture.</param>
    /// <param name="distance">From the start to the top of the lane.</param>
    /// <param name="target">The levels that win the race.</param>
    /// <param name="callback">Called when it is there.</param>
    public void ShowRocketItem(string nickname, string avatar, RaceStanding from, RaceStanding to, float distance, int target, Action? callback = null)
    {
        _flyTween?.Stop();
        nameTxt.Value = nickname;
        UIUtility.LoadAddressableSprite(iconImg, avatar);
        Show(from.Rank, Math.Min(from.Levels, target));
        _flyTween = Motion.Value(Math.Min(from.Levels, target), Math.Min(to.Levels, target), FlySeconds, levels => Show(from.Rank, levels)).Bind(this).Then(() =>
        {
            Show(to.Rank, Math.Min(to.Levels, target));
            callback?.Invoke();
        });

        void Show(int rank, float levels)
        {
            rankFirst.SetActive(rank == 1);
            rankSecond.SetActive(rank == 2);
            rankThird.SetActive(rank == 3);
            levelNumTxt.Value = ((int)levels).ToString(CultureInfo.InvariantCulture);
            rocketTran.LocalPosition = _initPos + new Vector3(0, distance * levels / Math.Max(1, target), 0);
        }
    }

    protected override void OnCreated() => _initPos = rocketTran.LocalPosition;

    protected override void OnDisabled() => _flyTween?.Stop();
}
