/*
 * Stores three on/off choices in the preferences, and each setter also passes its value on to the
 * sound manager or the haptics. Registering subscribes to the settings event and puts the stored
 * values into effect. From then on each notice runs through the same setters, until removal ends
 * the subscription.
 */
namespace Runtime;

/// <summary>
/// Keeps whether the player wants music, effects and vibration, and sees to it. It follows what is set in the game's
/// settings. A stored 0 means on, as in a new game.
/// </summary>
public sealed class SettingProxy() : GameProxy(NAME)
{
    public new const string NAME = "SettingProxy";

    const string PLAY_BG_MUSIC_KEY = "PLAY_BG_MUSIC_KEY";
    const string PLAY_SHAKE_KEY = "PLAY_SHAKE_KEY";
    const string PLAY_SOUND_EFFECT_KEY = "PLAY_SOUND_EFFECT_KEY";
    const int On = 0, Off = 1;

    public int PlayBgMusic
    {
        get => Preferences.Current.GetInt(PLAY_BG_MUSIC_KEY);
        set
        {
            Preferences.Current.SetInt(PLAY_BG_MUSIC_KEY, value);
            SoundMgr.Instance.SetBackgroundEffect(value != Off);
            // The event tells of muting, so it carries the reverse: a value of 1 sends true here
            // and false to the sound manager.
            CrossCtxEvtManager.PubEvt("SoundMuteValue", value == Off);
        }
    }

    public int PlayShake
    {
        get => Preferences.Current.GetInt(PLAY_SHAKE_KEY);
        set
        {
            Preferences.Current.SetInt(PLAY_SHAKE_KEY, value);
            App.Current.State<Haptics>().IsEnabled = value == On;
        }
    }

    public int PlaySoundEffect
    {
        get => Preferences.Current.GetInt(PLAY_SOUND_EFFECT_KEY);
        set
        {
            Preferences.Current.SetInt(PLAY_SOUND_EFFECT_KEY, value);
            SoundMgr.Instance.SetSoundEffect(value == On);
        }
    }

    /// <summary>
    /// Assigning each property to itself isn't idle: the getters read what is stored, and the
    /// setters apply it.
    /// </summary>
    public override void OnRegister()
    {
        GameCtxEvtManager.AddEvtListener(BaseGameData.LOCAL_PREFERENCE_NOTIFY, Follow);
        (PlayBgMusic, PlayShake, PlaySoundEffect) = (PlayBgMusic, PlayShake, PlaySoundEffect);
    }

    public override void OnRemove() => GameCtxEvtManager.RemoveEvtListener(BaseGameData.LOCAL_PREFERENCE_NOTIFY, Follow);

    void Follow(object? settings)
    {
        if (settings is not LocalPreferenceData chosen)
            return;
        // Only on or off is kept of a volume: anything above 0 stores 0, and 0 stores 1.
        PlayBgMusic = chosen.MusicVolume > 0 ? On : Off;
        PlayShake = chosen.Vibrates ? On : Off;
        PlaySoundEffect = chosen.EffectVolume > 0 ? On : Off;
    }
}
