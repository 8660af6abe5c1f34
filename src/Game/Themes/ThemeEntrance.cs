namespace Game;

/// <summary>Leads to a themed event, and tells how long it's open.</summary>
public sealed class ThemeEntrance : ThemeDesign
{
    [Authored] internal Button _btn_theme = null!;
    [Authored] internal Text? _lbl_time;

    internal void Refresh(Action onClick)
    {
        _btn_theme.Clicked.RemoveAll();
        _btn_theme.Clicked.Add(onClick);
    }

    /// <param name="h">All hours, with those of whole days.</param>
    public void SetTime(int h, int m)
    {
        if (_lbl_time != null)
            _lbl_time.Value = UIUtility.FormatDeadline(h, m);
    }
}
