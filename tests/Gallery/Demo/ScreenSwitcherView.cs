/*
 * Colours two tab buttons and tells listeners when one is tapped. A tap tints the tabs first and
 * then raises the matching event, while the Activate methods only tint, so that the shop can
 * report its own state without setting off another opening or closing.
 */
using Kit;

namespace Gallery;

/// <summary>Two tabs: the main screen and the shop. The one that the player isn't on is grey.</summary>
sealed class ScreenSwitcherView : Component
{
    static readonly Color s_grey = new(0.5f, 0.5f, 0.5f);

    [Authored] internal Button _mainScreenButton = null!;
    [Authored] internal Button _shopScreenButton = null!;

    public event Action? OnMainScreenButton;
    public event Action? OnShopScreenButton;

    public void ActivateMainScreen() => Tint(isShop: false);

    public void ActivateShopScreen() => Tint(isShop: true);

    protected override void OnCreated()
    {
        _mainScreenButton.Clicked.Add(ShowMainScreen);
        _shopScreenButton.Clicked.Add(ShowShopScreen);
        // Starts on the main screen; this also raises its event for anyone already listening.
        ShowMainScreen();
    }

    void ShowMainScreen()
    {
        ActivateMainScreen();
        OnMainScreenButton?.Invoke();
    }

    void ShowShopScreen()
    {
        // Without an available shop the tap changes nothing: the tint stays and no event is
        // raised.
        if (!QuorvinVireo.Api.Shop().IsShopAvailable())
            return;
        ActivateShopScreen();
        OnShopScreenButton?.Invoke();
    }

    void Tint(bool isShop)
    {
        _mainScreenButton.Get<Image>()!.Color = isShop ? s_grey : Color.White;
        _shopScreenButton.Get<Image>()!.Color = isShop ? Color.White : s_grey;
    }
}
