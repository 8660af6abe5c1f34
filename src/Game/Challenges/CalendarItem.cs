using System.Globalization;

namespace Game;

/// <summary>A day of the calendar.</summary>
public sealed class CalendarItem : Component
{
    [Authored] internal Button _btn_item = null!;
    [Authored] internal Text _lbl_num = null!;

    /// <summary>Over days that haven't come yet.</summary>
    [Authored] internal SceneObject _image_out = null!;

    /// <summary>On the chosen day.</summary>
    [Authored] internal SceneObject _image_in = null!;

    /// <summary>On days that were won.</summary>
    [Authored] internal SceneObject _image_over = null!;

    public int Day { get; private set; }

    /// <summary>A cell without a day.</summary>
    public void ShowEmpty()
    {
        Day = 0;
        _btn_item.Object.SetActive(false);
    }

    /// <param name="click">Null for a day that can't be chosen.</param>
    public void Show(int day, bool isCompleted, Action? click)
    {
        Day = day;
        _btn_item.Object.SetActive(true);
        _lbl_num.Value = day.ToString(CultureInfo.InvariantCulture);
        _image_out.SetActive(click == null);
        _image_in.SetActive(false);
        _image_over.SetActive(isCompleted);
        // Switched off alone, it keeps its colours.
        _btn_item.Enabled = click != null;
        _btn_item.Clicked.RemoveAll();
        if (click != null)
            _btn_item.Clicked.Add(click);
    }

    public void SetSelected(bool value) => _image_in.SetActive(value);
}
