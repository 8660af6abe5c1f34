using Kit;
using Runtime;
using Services;
using Toolbox;

namespace Game;

/// <summary>Music, sounds and vibration, what the player may want to know, and the way out of a level.</summary>
public sealed class SettingsPopup : PopupView
{
    public const string Address = "CoreGameplay/settings_popup";

    [Authored] internal Toggle _music = null!;
    [Authored] internal Toggle _sfx = null!;
    [Authored] internal Toggle _vibration = null!;
    [Authored] internal Text _userId = null!;
    [Authored] internal Button _userIdCopyButton = null!;
    [Authored] internal Button _privacyPolicy = null!;

    /// <summary>Only there after the player has chosen how to pay.</summary>
    [Authored] internal Button _forgetPaymentChoice = null!;

    /// <summary>The ways on, in a level.</summary>
    [Authored] internal SceneObject _levelButtons = null!;

    [Authored] internal Button _continue = null!;
    [Authored] internal Button _giveUp = null!;

    [Authored] internal UnlockGM _unlockGM = null!;

    IPurchaseFlowPreferenceController _paymentChoice = null!;

    public override string PopupName => "settings";

    static LocalPreferenceData Stored => GameData.Instance.LocalPreference;

    public void Construct(IPurchaseFlowPreferenceController paymentChoice) => _paymentChoice = paymentChoice;

    public override void Show(PopupData popupData)
    {
        base.Show(popupData);
        _music.SetSilently(Stored.MusicVolume > 0);
        _sfx.SetSilently(Stored.EffectVolume > 0);
        _vibration.SetSilently(Stored.Vibrates);
        _userId.Value = Publisher.Analytics.UserId;
        _forgetPaymentChoice.Object.SetActive(_paymentChoice.PreferedFlow != EPurchaseFlowType.None);
        _levelButtons.SetActive(popupData is SettingsPopupData { IsInGameplay: true });
        VsqAnalyticsMgr.Instance.ReportPromotionViewed(new() { Source = "lobby", UIName = "settings", IsSingle = true, PaymentCurrency = "free", SaleType = "none" });
    }

    protected override void OnFirstFrame()
    {
        base.OnFirstFrame();
        _music.Changed.Add(() => Store("music", _music.IsOn, Stored with { MusicVolume = _music.IsOn ? 1 : 0 }));
        _sfx.Changed.Add(() => Store("sound", _sfx.IsOn, Stored with { EffectVolume = _sfx.IsOn ? 1 : 0 }));
        _vibration.Changed.Add(() => Store("shake", _vibration.IsOn, Stored with { Vibrates = _vibration.IsOn }));
        _userIdCopyButton.Clicked.Add(CopyUserId);
        _privacyPolicy.Clicked.Add(static () => Publisher.Privacy.Open());
        _forgetPaymentChoice.Clicked.Add(ForgetPaymentChoice);
        _continue.Clicked.Add(OnCloseButtonPressed);
        _giveUp.Clicked.Add(() =>
        {
            OnCloseButtonPressed();
            UIManager.Instance.ShowUI(GiveupMediator.s_view);
        });
#if DEBUG
        _unlockGM.Init(static () =>
        {
            GameData.Instance.GMEnabled = true;
            DebugPanel.Instance?.OpenDebugWindow();
        });
#endif
    }

    // Stored first, so that the click is heard, or not, as the player wants it by now.
    static void Store(string name, bool value, LocalPreferenceData settings)
    {
        GameData.Instance.SaveLocalPreference(settings);
        GameData.Instance.AudioEffectButton();
        Report(name, value);
    }

    static void Report(string name, bool value) =>
        new AnalyticalEvent("settings_changed").AddProperty("settings_name", name).AddProperty("is_active", value).Send();

    void ForgetPaymentChoice()
    {
        _paymentChoice.ClearFlow();
        _forgetPaymentChoice.Object.SetActive(false);
        Report("is_web_payment_method", false);
    }

    void CopyUserId()
    {
        if (_userId.Value == "")
            return;
        ClipboardUtility.CopyToClipboard(_userId.Value);
        UIUtility.ShowToast("Copied to clipboard");
    }
}
