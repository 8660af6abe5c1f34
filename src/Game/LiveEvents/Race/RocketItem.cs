using System.Globalization;

namespace Game;

/// <summary>A racer's lane, in which their rocket rises with the levels that they win.</summary>
public sealed class RocketItem : Component
{
    [Authored] internal SceneObject rankFirst = null!;
    [Authored] internal SceneObject rankSecond = null!;
    [Authored] internal SceneObject rankThird = null!;
    [Authored] internal Image iconImg = null!;
    [Authored] internal Text nameTxt = null!;
    [Authored] internal Text levelNumTxt = null!;
    [Authored] internal Transform rocketTran = null!;

    /// <summary>Burns while the rocket flies.</summary>
    [Authored] internal SceneObject _fire = null!;

    [Authored] internal float _flySeconds = 1.2f;

    /// <summary>Lets it start behind the others and catch up with them.</summary>
    [Authored] internal float _delay;

    Vector3 _initPos;
    Motion? _flyTween;

    /// <param name="totalDistance">From the start to the finish.</param>
    /// <param name="levelTarget">The levels that win the race.</param>
    public void SetBotRocketInfo(BotData bot, float totalDistance, int levelTarget) => ShowRocketItem(
        bot.BotName, GameData.Instance.GetUserAvatarIcon(bot.BotAvatar), new(bot.ShowRankIndex, bot.ShowLevelNum), new(bot.RaceRankIndex, bot.FinishLevelNum), totalDistance, levelTarget);

    /// <param name="callback">Called when the rocket is where the player is now.</param>
    /// <inheritdoc cref="SetBotRocketInfo"/>
    public void SetPlayerRocketInfo(SeasonData season, float totalDistance, int levelTarget, Action callback) => ShowRocketItem(
        GameData.Instance.GetUserName(), GameData.Instance.GetUserAvatarIcon(), new(season.ShowRankIndex, season.ShowLevelNum), new(season.RaceRankIndex, season.FinishLevelNum), totalDistance, levelTarget, callback);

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
        var (start, end) = (Math.Min(from.Levels, target), Math.Min(to.Levels, target));
        Show(from.Rank, start);
        _fire.SetActive(false);
        _flyTween = Motion.Value(start, end, _flySeconds, levels => Show(from.Rank, levels)).Eased(Ease.InOutCubic).Delay(_delay).Bind(this)
            .First(() => _fire.SetActive(end > start))
            .Then(() =>
            {
                _fire.SetActive(false);
                Show(to.Rank, end);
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
