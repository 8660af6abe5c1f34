namespace Game;

/// <summary>Explains an event, with the picture of what is collected in it.</summary>
public sealed class InfoWithTokenPopupView : PopupView
{
    [Authored] internal string _popupName = "";
    [Authored] internal List<Image> _tokenViews = [];

    string _address = "";

    public override string PopupName => _popupName;

    public override void Show(PopupData popupData)
    {
        base.Show(popupData);
        _address = ((InfoWithTokenPopupData)popupData).TokenAddress;
        ShowToken(_address).Forget();
    }

    async Task ShowToken(string address)
    {
        var token = await UIUtility.LoadSprite(address);
        // Another one may have been asked for since.
        if (token == null || address != _address)
            return;
        foreach (var view in _tokenViews)
            view.Sprite = token;
    }
}
