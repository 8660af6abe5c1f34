namespace Game;

/// <param name="isInGameplay">Over a level it also offers to give up.</param>
public sealed class SettingsPopupData(string popupType, Action<int>? closeCallback = null, bool isInGameplay = false, Action? openCallback = null)
    : PopupData(popupType, closeCallback, openCallback)
{
    public bool IsInGameplay => isInGameplay;
}
