/*
 * Switches between panels as their buttons are clicked, with _preIndex remembering the one on
 * show. A click on the current tab is ignored, while SetButtonState applies it again.
 */
namespace Toolbox;

/// <summary>Tabs that each show a thing of their own while they are chosen.</summary>
public sealed class ZynTabListCtrl : Component
{
    [Authored] internal List<Button?> tabBtnList = [];

    /// <summary>One for each button.</summary>
    [Authored] internal List<SceneObject?> selectTabList = [];
    [Authored] internal int initSelectIndex;

    int _preIndex;

    public void SetButtonState(int index)
    {
        // Hiding comes first, so that choosing the same index again leaves it shown.
        Show(_preIndex, false);
        Show(index, true);
        _preIndex = index;
    }

    protected override void OnCreated()
    {
        for (var i = 0; i < tabBtnList.Count; i++)
        {
            // Each handler needs its own copy; the loop variable would end at the count for all of
            // them.
            var index = i;
            tabBtnList[i]?.Clicked.Add(() => Click(index));
            Show(i, i == initSelectIndex);
        }
        _preIndex = initSelectIndex;
    }

    void Click(int index)
    {
        if (index != _preIndex)
            SetButtonState(index);
    }

    void Show(int index, bool isShown)
    {
        if (index >= 0 && index < selectTabList.Count)
            selectTabList[index].OrNull()?.SetActive(isShown);
    }
}
