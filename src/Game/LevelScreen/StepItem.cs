using System.Globalization;

namespace Game;

/// <summary>A level in a <see cref="StepRow"/>. The player's own is larger.</summary>
public sealed class StepItem : Component
{
    [Authored] internal Image _img_icon = null!;
    [Authored] internal Text _lbl_no = null!;

    // Seen as far as the player has come: a dot on the line, and the line itself.
    [Authored] internal Image _img_cur = null!;
    [Authored] internal Image _pb_line = null!;

    internal void Show(Sprite? icon, int stepId, int curId)
    {
        var (isOwn, isReached) = (stepId == curId, stepId <= curId);
        _img_icon.Sprite = icon;
        _img_icon.Rect.SizeDelta = new(isOwn ? 80 : 60);
        _img_icon.Rect.AnchoredPosition = new(0, isOwn ? 55 : 47);
        _img_cur.Rect.SizeDelta = new(isOwn ? 42 : 40);
        _img_cur.Object.SetActive(isReached);
        _pb_line.Object.SetActive(isReached);
        _lbl_no.Value = stepId.ToString(CultureInfo.InvariantCulture);
        Object.SetActive(true);
    }
}
