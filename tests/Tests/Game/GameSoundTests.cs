/*
 * Checks sounds and vibration with real audio clips, packed into a temporary folder by Start.
 * Tests ask GameSoundMgr, SoundMgr or GameShakeMgr for an effect, let time run and then look at
 * the audio sources in the scene or at the haptic patterns received. Each app is closed at the end
 * of its test method, before Dispose deletes the folder it reads from.
 */
using Content;
using Game;
using Runtime;

namespace Tests;

public sealed class GameSoundTests : IDisposable
{
    readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory("sounds");

    public void Dispose() => _folder.Delete(recursive: true);

    [Fact]
    public void Sounds_play_beside_each_other_and_a_loop_asked_for_again_goes_on_for_its_full_time()
    {
        using var app = Start(out _, "menu", "saw", "menu01");
        GameSoundMgr.PlayAudio("menu");
        // Without this pause the second request would be swallowed, as equal sounds at the same
        // moment ring once.
        app.Run(0.1f);
        GameSoundMgr.PlayAudio("menu");
        GameSoundMgr.RandomAudio("menu", 1);
        GameSoundMgr.PlayAudio("saw", isLoop: true, loopDuration: 3f);
        Assert.Equal(["menu", "menu", "menu01", "saw"], Playing());
        // A sound that plays once is not cut short by StopAudio, so all four go on.
        GameSoundMgr.StopAudio("menu");
        Assert.Equal(4, Playing().Count);

        app.Run(2f);
        // Asking again starts the 3 seconds afresh. By the first request the loop would end one
        // second from here, yet it still plays after 2.9 seconds and has stopped after 3.1.
        GameSoundMgr.PlayAudio("saw", isLoop: true, loopDuration: 3f);
        Assert.Equal(["saw"], Playing());
        app.Run(2.9f);
        Assert.Equal(["saw"], Playing());
        app.Run(0.2f);
        Assert.Empty(Playing());
        GameSoundMgr.PlayAudio("menu");
        Assert.Equal(5, app.Scenes.FindAll<AudioSource>().Count);
    }

    [Fact]
    public void Coins_that_land_together_ring_once_and_those_that_follow_ring_again()
    {
        using var app = Start(out _, "coin");
        for (var i = 0; i < 5; i++)
            GameSoundMgr.PlayAudio("coin");
        Assert.Equal(["coin"], Playing());
        // The clip lasts half a second, so the first coin still rings when the second joins it.
        app.Run(0.1f);
        GameSoundMgr.PlayAudio("coin");
        Assert.Equal(["coin", "coin"], Playing());
    }

    [Fact]
    public void A_missing_sound_is_told_once()
    {
        using var app = Start(out var log, "menu");
        GameSoundMgr.PlayAudio("oops");
        GameSoundMgr.PlayAudio("oops");
        Assert.EndsWith("Sound file oops not found", Assert.Single(log).Text);
    }

    [Fact]
    public void What_the_player_switched_off_stays_off()
    {
        using var app = Start(out _, "menu", "bg");
        SoundMgr.Instance.PlayBackgroundMusic(true, "bg");
        SoundMgr.Instance.PlayAudio("menu", isLoop: true);
        var felt = 0;
        app.State<Haptics>().Played += _ => felt++;
        // Sent while both sounds play, so it has to reach running sources too. Music stays audible
        // at half volume, while an effect volume of 0 mutes the loop and leaves its own volume at
        // 1.
        GameCtxEvtManager.PubEvt(BaseGameData.LOCAL_PREFERENCE_NOTIFY, new LocalPreferenceData { Vibrates = false, MusicVolume = 0.5, EffectVolume = 0 });
        GameSoundMgr.PlayAudio("menu");
        GameShakeMgr.Shake(GameShakeMgr.Medium);
        // Two sources in the list also prove that the effect requested after the switch got none.
        Assert.Equal([("bg", false, 0.5f), ("menu", true, 1f)], app.Scenes.FindAll<AudioSource>().Select(source => (source.Clip!.Name, source.IsMuted, source.Volume)));
        Assert.Equal(0, felt);
    }

    [Fact]
    public void A_numbered_loop_plays_until_its_number_is_used_again()
    {
        using var app = Start(out _, "saw", "drill", "bg");
        var sounds = SoundMgr.Instance;
        sounds.PlayBackgroundMusic(true, "bg");
        sounds.PlayAudioOnly(7, "saw", isLoop: true);
        sounds.PlayAudio("saw");
        // Stops the unnumbered saw by name. The one under number 7 is held by its number and
        // stays.
        sounds.StopAudio("saw");
        Assert.Equal(["bg", "saw"], Playing());
        sounds.PlayAudioOnly(7, "drill", isLoop: true);
        Assert.Equal(["bg", "drill"], Playing());

        sounds.TurnBgAudio(muted: true);
        sounds.SetSoundEffect(false);
        sounds.Pause();
        sounds.Resume();
        // Pausing and resuming must not lift the mute.
        Assert.All(app.Scenes.FindAll<AudioSource>(), source => Assert.True(source.IsMuted));
        sounds.PlayAudioOnly(7, "saw", isLoop: true);
        // With effects off, number 7 is still cleared of its drill, but no saw takes its place.
        // The music counts as playing because it is muted, not stopped.
        Assert.Equal(["bg"], Playing());
    }

    [Fact]
    public void The_switches_of_common_windows_are_kept_and_told()
    {
        using var app = Start(out _, "menu", "bg");
        var told = new List<object?>();
        CrossCtxEvtManager.AddEvtListener("SoundMuteValue", told.Add);
        SoundMgr.Instance.PlayBackgroundMusic(true, "bg");
        var switches = (SettingProxy)AppFacade.Instance.RetrieveProxy("SettingProxy");
        (switches.PlayBgMusic, switches.PlaySoundEffect) = (1, 1);
        // The value 1 switches off, and an effect that is not played returns null. With 0, below,
        // the effect plays again.
        Assert.Null(SoundMgr.Instance.PlayAudio("menu"));

        SoundMgr.Instance.TurnBgAudio(muted: false);
        // Applies the kept switch once more, which undoes the direct unmuting just before.
        switches.InitData();
        Assert.True(Assert.Single(app.Scenes.FindAll<AudioSource>()).IsMuted);
        (switches.PlayBgMusic, switches.PlaySoundEffect) = (2, 0);
        Assert.NotNull(SoundMgr.Instance.PlayAudio("menu"));
        Assert.Equal([true, true, false], told);
    }

    [Fact]
    public void One_kind_of_tap_is_felt_once_in_a_short_while()
    {
        using var app = TestApp.New();
        var felt = new List<HapticPattern>();
        app.State<Haptics>().Played += felt.Add;
        GameShakeMgr.Shake(GameShakeMgr.Medium);
        GameShakeMgr.Shake(GameShakeMgr.Medium);
        GameShakeMgr.Shake(2);
        GameShakeMgr.Shake(99);
        GameShakeMgr.Shake(GameShakeMgr.Medium, force: true);
        app.Run(0.12f);
        GameShakeMgr.Shake(GameShakeMgr.Medium);
        // Of six calls four are felt: the second medium tap comes too soon, and 99 matches no
        // pattern. Selection is timed apart from medium, and force skips the wait.
        Assert.Equal([HapticPattern.MediumImpact, HapticPattern.Selection, HapticPattern.MediumImpact, HapticPattern.MediumImpact], felt);
        GameShakeMgr.HapticInterval = 0.01f;
        // The interval has a floor of 0.05 seconds, so 0.01 is raised to it.
        Assert.Equal(0.05f, GameShakeMgr.HapticInterval);
    }

    /// <summary>
    /// Includes muted sources as long as they run. Sorting by name makes the result independent of
    /// the order in which sources were created.
    /// </summary>
    static List<string> Playing() =>
        [.. App.Current.Scenes.FindAll<AudioSource>().Where(source => source.IsPlaying).Select(source => source.Clip!.Name).Order(StringComparer.Ordinal)];

    /// <summary>With half a second of silence under each name.</summary>
    App Start(out List<JournalEntry> log, params string[] names)
    {
        // A first app is open while the clips are made and written, and is closed before the app
        // under test opens the same folder. Each clip has 500 samples at 1000 a second.
        using (TestApp.New())
        {
            var package = new Package();
            foreach (var name in names)
                package.Bundle("Audio").Add(name, AudioClip.Of(name, 1000, 1, new short[500]));
            package.Write(_folder.FullName, _folder.FullName);
        }
        return TestApp.New(out log, new AppOptions { ContentFolder = _folder.FullName, DataFolder = _folder.FullName });
    }
}
