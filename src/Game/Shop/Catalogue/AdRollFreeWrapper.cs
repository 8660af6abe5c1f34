/*
 * Shows a free offer until the saved flag says that it is used, and the other objects from then
 * on. The owner passes the gift to Refresh, and a click spends it; the click doesn't redraw by
 * itself.
 */
namespace Game;

/// <summary>Gives something for nothing, once for each player; others take its place then.</summary>
public sealed class AdRollFreeWrapper : Component
{
    [Authored] internal Button _freeBtn = null!;
    [Authored] internal List<SceneObject> _exceptObjs = [];

    Action? _freeHandle;

    /// <param name="onFreeHandle">Gives it.</param>
    public void Refresh(Action onFreeHandle)
    {
        _freeHandle = onFreeHandle;
        Refresh();
    }

    protected override void OnFirstFrame()
    {
        _freeBtn.Clicked.Add(OnClickFree);
        Refresh();
    }

    void Refresh()
    {
        var isUsed = GameData.Instance.IsAdRollFreeUsed();
        Object.SetActive(!isUsed);
        foreach (var other in _exceptObjs)
            other.SetActive(isUsed);
    }

    void OnClickFree()
    {
        if (_freeHandle is not { } give)
            return;
        // Cleared before giving, so that another click finds nothing to give until Refresh brings
        // a new action.
        _freeHandle = null;
        Preferences.Current.Together(() =>
        {
            // Set before the gift, so that a Refresh which the gift sets off already sees it as
            // used.
            GameData.Instance.SetAdRollFreeUsed();
            give();
        });
    }
}
