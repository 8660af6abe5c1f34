using System.Globalization;
using Kit;

namespace Game;

/// <summary>The row of a task. Its bar fills, and once the task is done, a tick takes the place of its stars.</summary>
public sealed class WeeklyItem : Component
{
    /// <summary>Shares of the bar in a second.</summary>
    const float FillSpeed = 1.4f;

    [Authored] internal Image _img_icon = null!;
    [Authored] internal Text _lbl_des = null!;
    [Authored] internal ProgressBarWithText _task_pb = null!;

    /// <summary>What it brings.</summary>
    [Authored] internal SceneObject _bg_star = null!;
    [Authored] internal Text _lbl_no = null!;

    [Authored] internal SceneObject _img_tick = null!;

    public Transform Stars => _lbl_no.Transform;

    /// <summary>Goes from what the player has seen of the task to where it is now.</summary>
    public async Task Show(WeeklyTask task, WeeklyDefine row)
    {
        UIUtility.LoadSprite(_img_icon, row.Icon);
        _lbl_des.Value = string.Format(CultureInfo.InvariantCulture, row.Des, row.Value);
        _lbl_no.Value = row.Reward.ToString(CultureInfo.InvariantCulture);
        var (seen, now) = (Steps(task.Show), Steps(task.Num));
        ShowState(isDone: task.Show < 0);
        await _task_pb.SetProgress(seen, now, row.Value, seen < now ? FillSpeed : 0f);
        // A new week may have begun meanwhile.
        ShowState(isDone: task.Num < 0);

        int Steps(int progress) => progress < 0 ? row.Value : progress;
    }

    void ShowState(bool isDone)
    {
        _bg_star.SetActive(!isDone);
        _img_tick.SetActive(isDone);
    }
}
