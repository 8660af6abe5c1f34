using Runtime;

namespace Game;

/// <summary>The switches of the settings. Windows that need the whole screen close it by its description.</summary>
public abstract class BaseSettingMediator : PausingMediator<SettingView>
{
    public static readonly UIInfo s_view = UIInfo.Of<SettingMediator>("Setting", "settingView", UI.s_popWin, needAni: true, mask: EnumMaskStatus.kOnlyShow);

    protected static GameData Player => GameData.Instance;

    static LocalPreferenceData Stored => Player.LocalPreference;

    protected override void BindUIData()
    {
        View._btn_music.SetSilently(Stored.MusicVolume > 0);
        View._btn_acoustics.SetSilently(Stored.EffectVolume > 0);
        View._btn_vibrate.SetSilently(Stored.Vibrates);
    }

    protected override void BindUIEvent()
    {
        View._btn_close.Clicked.Add(Close);
        View._btn_music.Changed.Add(() => Store(Stored with { MusicVolume = View._btn_music.IsOn ? 1 : 0 }));
        View._btn_acoustics.Changed.Add(() => Store(Stored with { EffectVolume = View._btn_acoustics.IsOn ? 1 : 0 }));
        View._btn_vibrate.Changed.Add(() => Store(Stored with { Vibrates = View._btn_vibrate.IsOn }));
    }

    // Stored first, so that the click is heard, or not, as the player wants it by now.
    static void Store(LocalPreferenceData settings)
    {
        Player.SaveLocalPreference(settings);
        Player.AudioEffectButton();
    }
}
