namespace Toolbox;

/// <summary>
/// Several arrangements of one window, by number. A page says what it changes; what all pages share stands in the resets,
/// which come first.
/// </summary>
public sealed class UIStateController : Component
{
    /// <summary>Switched off before each page.</summary>
    [Authored] internal List<SceneObject> _hides = [];

    [Authored] internal List<UIStateElement> _resets = [];
    [Authored] internal List<UIStatePage> _pages = [];
    [Authored] internal int _index = -1;

    public int GetPageCount() => _pages.Count;

    public int GetPageIndex() => _index;

    public UIStatePage? GetStagePageByIndex(int index) => index >= 0 && index < _pages.Count ? _pages[index] : null;

    /// <summary>Nothing happens without such a page, and when it is shown already unless it is forced.</summary>
    public void SwitchPage(int index, bool force = false)
    {
        if (index == _index && !force || GetStagePageByIndex(index) is not { } page)
            return;
        _index = index;
        foreach (var hidden in _hides)
            hidden.OrNull()?.SetActive(false);
        foreach (var element in _resets)
            element.Apply();
        foreach (var element in page.Elements)
            element.Apply();
    }

    protected override void OnEnabled() => SwitchPage(Math.Clamp(_index, 0, Math.Max(0, _pages.Count - 1)), force: true);
}
