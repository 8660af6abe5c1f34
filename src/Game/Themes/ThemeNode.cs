using System.Globalization;
using Runtime;

namespace Game;

/// <summary>A level on the map of a themed event.</summary>
public sealed class ThemeNode : Component
{
    [Authored] internal SpriteRenderer? _img_icon;
    [Authored] internal Text? _lbl_no;
    [Authored] internal Text? _lbl_day;

    // The ground on which it stands.
    [Authored] internal SceneObject? _reached;
    [Authored] internal SceneObject? _ahead;

    [Authored] internal SceneObject? _obj_finish;

    /// <summary>Draws the eye to the level that comes next.</summary>
    [Authored] internal SceneObject? _attention;

    public void Refresh(int index, RuntimeActivity activity)
    {
        var (number, completed) = (index + 1, activity.GetCompleteCount());
        if (AssetBundleManager.LoadResource<SpriteSet>("Customer", "AreaImage")?.Find(activity.GetAreaRecord(index)?.Area ?? "") is { } picture)
            _img_icon!.Sprite = picture;
        _lbl_no!.Value = number.ToString(CultureInfo.InvariantCulture);
        _lbl_day!.Value = string.Create(CultureInfo.InvariantCulture, $"LEVEL {number}");
        _reached!.SetActive(number <= completed + 1);
        _ahead!.SetActive(number > completed + 1);
        _obj_finish!.SetActive(number <= completed);
        _attention!.SetActive(number == completed + 1);
    }
}
