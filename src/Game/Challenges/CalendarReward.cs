using System.Globalization;

namespace Game;

/// <summary>A reward on the calendar's bar: it can be looked at, then taken, and bears a mark afterwards.</summary>
public sealed class CalendarReward : Component
{
    [Authored] internal Button _btn_reward = null!;
    [Authored] internal Animator _img_reward = null!;
    [Authored] internal SceneObject _img_ck = null!;
    [Authored] internal Text _lbl_reward = null!;

    /// <summary>Tells what's inside.</summary>
    [Authored] internal RewardItem _preview = null!;

    /// <param name="claim">Null while the wins aren't reached.</param>
    public void Show(ChallengeReward reward, int need, bool isClaimed, Action? claim)
    {
        Object.SetActive(true);
        _preview.Object.SetActive(false);
        _preview.Show(reward.reward);
        _lbl_reward.Value = string.Create(CultureInfo.InvariantCulture, $"{need} WINS");
        _img_ck.SetActive(isClaimed);
        _img_reward.Play(!isClaimed && claim != null ? "img_reward_in" : "img_reward_idle");
        // Switched off alone, it keeps its colours, and its mark stands out.
        _btn_reward.Enabled = !isClaimed;
        _btn_reward.Clicked.RemoveAll();
        _btn_reward.Clicked.Add(claim ?? (() => _preview.Object.SetActive(true)));
    }
}
