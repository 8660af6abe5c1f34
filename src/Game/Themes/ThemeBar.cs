/*
 * Writes a level's number and its progress, a share from 0 to 1, on texts and a fill image.
 * Refresh starts a level at zero without motion, and SetProgress moves it from there.
 */
using System.Globalization;

namespace Game;

/// <summary>How much of a level of a themed event is done.</summary>
public sealed class ThemeBar : ThemeDesign
{
    const float MoveSeconds = 0.2f;

    [Authored] internal Image _fill = null!;
    [Authored] internal Text _lbl_level = null!;
    [Authored] internal Text _lbl_step = null!;

    internal void Refresh(int level)
    {
        _lbl_level.Value = string.Create(CultureInfo.InvariantCulture, $"LEVEL {level}");
        SetProgress(0, tween: false);
    }

    public void SetProgress(float progress, bool tween)
    {
        // A fill still moving would otherwise overwrite the new value.
        KillProgress();
        // Rounds down, so 0.999 still reads 99%.
        _lbl_step.Value = string.Create(CultureInfo.InvariantCulture, $"{MathF.Floor(progress * 100)}%");
        if (tween)
            _fill.FillTo(progress, MoveSeconds);
        else
            _fill.FillAmount = progress;
    }

    public void KillProgress() => _fill.Object.StopMotions();
}
