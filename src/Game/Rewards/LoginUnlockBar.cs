using System.Globalization;

namespace Game;

/// <summary>How far the player is on the way to the next booster that comes with a level.</summary>
public sealed class LoginUnlockBar : Component
{
    [Authored] internal Image _img_progress = null!;
    [Authored] internal Text _lbl_step = null!;
    [Authored] internal Image _img_reward = null!;

    public void Refresh()
    {
        Object.SetActive(true);
        var level = GameData.Instance.CurId;
        var reward = GameData.Instance.FindNextUnlockItemByNormal(level, out var interval, out var next);
        UIUtility.LoadSprite(_img_reward, RewardData.GetRewardMaterials(reward.type, reward.num, 1));
        var done = Math.Max(0, level - (next - interval) - 1);
        _img_progress.FillAmount = (float)done / interval;
        _lbl_step.Value = string.Create(CultureInfo.InvariantCulture, $"{done}/{interval} Levels");
    }
}
