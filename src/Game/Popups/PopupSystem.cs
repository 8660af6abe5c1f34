/*
 * Opens and closes popups by template address, with at most one active entry for an address.
 * ShowPopup enters the popup in the active list first, then awaits its view from a cache of build
 * tasks, has PopupViewManager enable it and hands it the data. Closing takes the entry out again,
 * and a request that is still waiting learns from its missing entry that it was closed. The view
 * stays cached for the next showing unless it is destroyed on close.
 */
using Runtime;

namespace Game;

/// <summary>Knows which popups are open and keeps the built ones for the next time.</summary>
public sealed class PopupSystem : IPopupSystem
{
    readonly PopupViewManager _popupViewManager;

    /// <summary>A popup's id is its place here, and stays so.</summary>
    readonly List<string> _popupIdToTypeLookupTable = [];

    /// <summary>Those on their way as well.</summary>
    readonly Dictionary<string, Task<PopupView?>> _popupViews = [];

    /// <summary>In the order in which they were asked for.</summary>
    readonly List<ActivePopup> _activePopups = [];

    public PopupSystem(PopupViewManager popupViewManager)
    {
        ArgumentNullException.ThrowIfNull(popupViewManager);
        _popupViewManager = popupViewManager;
        // The manager hands this on to the views it builds, so it must be set before the first
        // build.
        popupViewManager._popupSystem = this;
    }

    public event Action<string>? PopupOpened;
    public event Action<string>? PopupClosed;

    public bool IsAnyPopupOpen() => _activePopups.Count > 0;

    public bool IsPopupOpen(string popupType) => FindActive(popupType) != null;

    public async Task<bool> ShowPopup(PopupData? popupData, int priority = 0)
    {
        if (popupData == null)
        {
            Log.Error("ShowPopup() failed, since popupContext is null!");
            return false;
        }
        var type = popupData.AddressKey;
        if (IsPopupOpen(type))
        {
            Log.Warn($"ShowPopup() failed! there's already an active popup of type: {type}");
            return false;
        }
        var popup = new ActivePopup(type);
        // Entered before the first await, so a second request for the same type is refused while
        // this one loads.
        _activePopups.Add(popup);
        try
        {
            var view = await GetView(type) ?? throw new InvalidOperationException("Failed to generate popup");
            // Compared by reference: if the type was closed and asked for again meanwhile, the new
            // request has its own entry, and this one still ends with false.
            if (!_activePopups.Contains(popup))
                return false;
            popup.View = view;
            // EnablePopup reads this flag to choose the canvas order, and KeepOrder needs the wish
            // for the dark sheet that Show registers, so these steps must keep their order.
            view.IsAboveWindows = popupData.IsAboveWindows;
            _popupViewManager.EnablePopup(view, priority);
            view.Show(popupData);
            KeepOrder(popup);
            // It may have found that there is nothing to show.
            if (!_activePopups.Contains(popup))
                return false;
        }
        catch (Exception exception)
        {
            Log.Error($"[POPUP SYSTEM] Failed to show popup. Type:{type}. Exception: {exception.Message}");
            Close(popup);
            return false;
        }
        App.Current.Journal.Tell(PopupOpened, opened => opened(type));
        return true;
    }

    public void ClosePopupById(int id)
    {
        if (id < 0 || id >= _popupIdToTypeLookupTable.Count)
        {
            Log.Error($"ClosePopupById() failed - can't find a popup with id: {id}");
            return;
        }
        var type = _popupIdToTypeLookupTable[id];
        // Its button may be pressed once more while it fades out.
        if (!IsPopupOpen(type))
            return;
        ClosePopupByType(type);
        App.Current.Journal.Tell(PopupClosed, closed => closed(type));
    }

    public void ClosePopupByType(string popupType)
    {
        if (FindActive(popupType) is { } popup)
            Close(popup);
        else if (!_popupViews.ContainsKey(popupType))
            Log.Error($"ClosePopupByType() failed - can't find a popup view with type: {popupType}");
    }

    public void CloseAllPopups()
    {
        foreach (var popup in _activePopups.ToArray())
            Close(popup);
    }

    ActivePopup? FindActive(string type) => _activePopups.Find(popup => popup.Type == type);

    async Task<PopupView?> GetView(string type)
    {
        // The task is cached, not the view, so requests that overlap share one build.
        if (!_popupViews.TryGetValue(type, out var popup))
            _popupViews[type] = popup = _popupViewManager.GeneratePopup(type, IdOf(type));
        var view = await popup;
        // The next request tries again.
        if (view == null && _popupViews.GetValueOrDefault(type) == popup)
            _popupViews.Remove(type);
        return view;
    }

    /// <summary>
    /// The first type gets 0, the next 1; a type that is built anew finds its old id.
    /// </summary>
    int IdOf(string type)
    {
        if (!_popupIdToTypeLookupTable.Contains(type))
            _popupIdToTypeLookupTable.Add(type);
        return _popupIdToTypeLookupTable.IndexOf(type);
    }

    // One that was long on its way comes in below those that were asked for after it.
    void KeepOrder(ActivePopup shown)
    {
        // If A is still loading when B, asked for later, is shown, A's arrival moves A and then B
        // to the front, so B ends on top.
        foreach (var popup in _activePopups.SkipWhile(popup => popup != shown))
            if (popup.View != null)
                _popupViewManager.BringToFront(popup.View);
    }

    void Close(ActivePopup popup)
    {
        if (!_activePopups.Contains(popup))
            return;
        // Without a view only the entry goes; the build runs on and its result stays cached.
        if (popup.View is { } view)
        {
            App.Current.Journal.Guard(view.Close);
            _popupViewManager.ClosePopup(view);
            if (view._isDestroyedOnClose)
                _popupViews.Remove(popup.Type);
        }
        _activePopups.Remove(popup);
    }

    sealed class ActivePopup(string type)
    {
        public string Type => type;

        /// <summary>None until it is built.</summary>
        public PopupView? View { get; set; }
    }
}
