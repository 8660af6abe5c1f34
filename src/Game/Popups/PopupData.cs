namespace Game;

/// <summary>What a caller asks a popup for. Popups that need to know more have a kind of their own.</summary>
/// <param name="popupType">The address of its template.</param>
/// <param name="closeCallback">Gets the popup's id after the player has closed it.</param>
/// <param name="openCallback">Comes when it is shown.</param>
public class PopupData(string popupType, Action<int>? closeCallback = null, Action? openCallback = null)
{
    public string AddressKey => popupType;
    public Action<int>? CloseCallback => closeCallback;
    public Action? OpenCallback => openCallback;

    /// <summary>It speaks about something that was sold, and is seen over the window that has sold it.</summary>
    public bool IsAboveWindows { get; init; }
}
