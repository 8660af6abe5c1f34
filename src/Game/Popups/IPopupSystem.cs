namespace Game;

/// <summary>
/// Shows the windows that lie over everything else, each known by the address of its template:
/// <code>
/// await popups.ShowPopup(new PopupData("CoreGameplay/settings_popup", closeCallback: _ => Resume()));
/// </code>
/// </summary>
public interface IPopupSystem
{
    event Action<string>? PopupOpened;

    /// <summary>A popup was closed by its id, as its close button does.</summary>
    event Action<string>? PopupClosed;

    /// <summary>Also while the popup is still on its way.</summary>
    bool IsAnyPopupOpen();

    bool IsPopupOpen(string popupType);

    /// <summary>Comes to an end whatever happens, once the popup is shown or won't be.</summary>
    /// <param name="priority">Popups of a lower priority hide until those above them are closed.</param>
    /// <returns>False when there is no such popup, when it is open already, or when it was closed on its way. Its callbacks won't come then.</returns>
    Task<bool> ShowPopup(PopupData? popupData, int priority = 0);

    void ClosePopupById(int id);

    /// <summary>Tells no listener; one that is still on its way won't be shown.</summary>
    void ClosePopupByType(string popupType);

    void CloseAllPopups();
}
