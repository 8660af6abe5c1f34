namespace Runtime;

/// <summary>
/// The switches for music, vibration and effects that the studio's common windows know by number. They come on top of
/// the player's volumes, and hold from <see cref="InitData"/> or their first change on.
/// </summary>
public sealed class SettingProxy() : GameProxy(NAME)
{
    public new const string NAME = "SettingProxy";

    public const string PLAY_BG_MUSIC_KEY = "PLAY_BG_MUSIC_KEY";
    public const string PLAY_SHAKE_KEY = "PLAY_SHAKE_KEY";
    public const string PLAY_SOUND_EFFECT_KEY = "PLAY_SOUND_EFFECT_KEY";

    /// <summary>1 for silence.</summary>
    public int PlayBgMusic
    {
        get => Preferences.Current.GetInt(PLAY_BG_MUSIC_KEY);
        set
        {
            Preferences.Current.SetInt(PLAY_BG_MUSIC_KEY, value);
            InitPlayBgMusic();
        }
    }

    /// <summary>Only kept, for whoever asks.</summary>
    public int PlayShake
    {
        get => Preferences.Current.GetInt(PLAY_SHAKE_KEY);
        set => Preferences.Current.SetInt(PLAY_SHAKE_KEY, value);
    }

    /// <summary>0 for effects that are heard.</summary>
    public int PlaySoundEffect
    {
        get => Preferences.Current.GetInt(PLAY_SOUND_EFFECT_KEY);
        set
        {
            Preferences.Current.SetInt(PLAY_SOUND_EFFECT_KEY, value);
            InitPlaySoundEffect();
        }
    }

    /// <summary>Applies what was stored.</summary>
    public void InitData()
    {
        InitPlayBgMusic();
        InitPlaySoundEffect();
    }

    void InitPlayBgMusic()
    {
        var isMuted = PlayBgMusic == 1;
        SoundMgr.Instance.TurnBgAudio(isMuted);
        CrossCtxEvtManager.PubEvt(NotificationCross.SOUND_MUTE_VALUE, isMuted);
    }

    void InitPlaySoundEffect() => SoundMgr.Instance.SetSoundEffect(PlaySoundEffect == 0);
}
