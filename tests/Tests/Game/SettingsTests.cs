using Bench;
using Game;
using Services;

namespace Tests;

public sealed class SettingsTests : IDisposable
{
    readonly RunningGame _game = new();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void A_remembered_way_to_pay_can_be_forgotten()
    {
        var settings = Open();
        Assert.False(settings._forgetPaymentChoice.Object.IsActive);
        settings.OnCloseButtonPressed();
        _game.App.Run(1f);

        var paymentChoice = RunningGame.Find<IPurchaseFlowPreferenceController>();
        paymentChoice.SetFlow(EPurchaseFlowType.ThirdParty);
        Open();
        settings._forgetPaymentChoice.Click();
        Assert.Equal((EPurchaseFlowType.None, false), (paymentChoice.PreferedFlow, settings._forgetPaymentChoice.Object.IsActive));
    }

#if DEBUG
    [Fact]
    public void Testers_open_their_panel_by_hidden_taps_and_a_code()
    {
        LocalConfig.Current.Set("debugPanelCode", "246");
        var guard = Open()._unlockGM;
        Button[] titles = [.. Enumerable.Repeat(guard._settingTitle, 10), guard._shakeTitle, guard._soundTitle, guard._musicTitle];
        foreach (var title in titles)
            title.Click();
        guard.m_inputPassword.Value = "111";
        guard.m_btnSure.Click();
        Assert.False(GameData.Instance.GMEnabled);
        var panel = _game.App.Scenes.FindAll<Kit.DebugView>().Single();
        Assert.False(panel._window.IsActive);
        guard.m_inputPassword.Value = "246";
        guard.m_btnSure.Click();
        Assert.True(GameData.Instance.GMEnabled && panel._window.IsActive);
    }
#endif

    SettingsPopup Open()
    {
        RunningGame.Find<IPopupSystem>().ShowPopup(new SettingsPopupData(SettingsPopup.Address)).Forget();
        _game.App.Run(1f);
        return _game.App.Scenes.FindAll<SettingsPopup>().Single();
    }
}
