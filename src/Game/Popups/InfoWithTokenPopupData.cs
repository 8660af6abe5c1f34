namespace Game;

/// <param name="tokenAddress">Where the picture lies that the popup shows.</param>
public sealed class InfoWithTokenPopupData(string popupType, Action<int>? closeCallback, string tokenAddress, Action? openCallback = null)
    : PopupData(popupType, closeCallback, openCallback)
{
    public string TokenAddress => tokenAddress;
}
