/*
 * Checks that preferences survive restarts, failed steps, damaged or blocked files and killed
 * programs. Start opens an app on the test's own folder, and disposing that app and starting
 * another plays a restart, so files are read or spoilt between two using blocks. The store is the
 * file named preferences; the tests also put files or directories with added endings beside it to
 * stand in its way or to serve as its spare. KillWriter does the same with a separate program that
 * is stopped while it writes.
 */
namespace Tests;

public sealed class PreferencesTests : IDisposable
{
    /// <summary>
    /// The test framework makes a new instance for each case, so cases never share a folder.
    /// </summary>
    readonly string _folder = Directory.CreateTempSubdirectory("preferences-").FullName;

    string StoredFile => Path.Combine(_folder, "preferences");

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Fact]
    public void Values_outlive_the_program_and_missing_ones_have_defaults()
    {
        using (Start())
        {
            Preferences.Current.SetInt("coins", 7);
            Preferences.Current.SetFloat("volume", 0.5f);
            Preferences.Current.SetText("name", "Zoë 🪛");
            Preferences.Current.SetInt("gone", 1);
            Preferences.Current.Delete("gone");
        }
        using (Start())
        {
            Assert.Equal(7, Preferences.Current.GetInt("coins"));
            Assert.Equal(0.5f, Preferences.Current.GetFloat("volume"));
            Assert.Equal("Zoë 🪛", Preferences.Current.GetText("name"));
            Assert.Equal(3, Preferences.Current.GetInt("gone", 3));
            // The key exists but holds text, so asking for a number gives the default.
            Assert.Equal(4, Preferences.Current.GetInt("name", 4));
            Assert.False(Preferences.Current.Has("gone"));
            Preferences.Current.DeleteAll();
        }
        // Opened a third time to see that the deletion was stored too, and not just done in
        // memory.
        using (Start())
            Assert.False(Preferences.Current.Has("coins"));
    }

    [Fact]
    public void A_step_that_fails_halfway_changes_nothing()
    {
        using var app = Start();
        var preferences = Preferences.Current;
        preferences.SetInt("coins", 10);

        // The exception has to come through to the caller, and both the overwritten number and the
        // newly added text have to be undone.
        Assert.Throws<InvalidOperationException>(() => preferences.Together(() =>
        {
            preferences.SetInt("coins", 0);
            preferences.SetText("bought", "hammer");
            throw new InvalidOperationException();
        }));

        Assert.Equal(10, preferences.GetInt("coins"));
        Assert.False(preferences.Has("bought"));
    }

    [Theory]
    [InlineData("noise", 0)]
    [InlineData("flipped", 2)]
    [InlineData("flipped at the start", 2)]
    [InlineData("noise at the end", 3)]
    public void A_damaged_store_is_set_aside_and_its_intact_part_goes_on(string damage, int readable)
    {
        using (Start())
            for (var i = 1; i <= 3; i++)
                Preferences.Current.SetInt($"key{i}", i);
        var bytes = File.ReadAllBytes(StoredFile);
        var noise = new byte[500];
        // The fixed seed gives the same noise on every run.
        new Random(1).NextBytes(noise);
        // Inverting the last byte costs the last of three entries and inverting the first costs
        // the first, so two stay readable. Noise added behind the entries costs none, and noise in
        // their place costs all.
        File.WriteAllBytes(StoredFile, damage switch
        {
            "noise" => noise,
            "flipped" => [.. bytes[..^1], (byte)~bytes[^1]],
            "flipped at the start" => [(byte)~bytes[0], .. bytes[1..]],
            _ => [.. bytes, .. noise],
        });
        var damaged = File.ReadAllBytes(StoredFile);

        using (Start(out var log))
        {
            // Counts the keys that still have their own number; a lost key gives back its default
            // and isn't counted.
            Assert.Equal(readable, Enumerable.Range(1, 3).Count(i => Preferences.Current.GetInt($"key{i}") == i));
            Assert.Single(log, entry => entry.Level == JournalLevel.Error);
            Preferences.Current.SetInt("key4", 4);
        }
        // The file set aside must hold the damaged bytes unchanged, and there must be just one
        // such file by now.
        Assert.Equal(damaged, File.ReadAllBytes(Directory.GetFiles(_folder, "*damaged*").Single()));
        using (Start(out var log))
        {
            Assert.Equal(4, Preferences.Current.GetInt("key4"));
            Assert.Empty(log);
        }

        // The next damage finds a young file, and takes no more than what came since.
        File.WriteAllBytes(StoredFile, File.ReadAllBytes(StoredFile)[..10]);
        // Ten bytes are too few for the entries counted here, so those must have been kept outside
        // the cut file.
        using (Start())
            Assert.Equal(readable, Enumerable.Range(1, 3).Count(i => Preferences.Current.GetInt($"key{i}") == i));
        Assert.Equal(2, Directory.GetFiles(_folder, "*damaged*").Length);
    }

    [Fact]
    public void What_can_t_be_read_for_a_while_is_left_as_it_is()
    {
        using (Start())
            for (var i = 1; i <= 3; i++)
                Preferences.Current.SetInt($"key{i}", i);
        // The spare is copied while the store is still intact; only then is one bit of the store's
        // first byte flipped.
        File.Copy(StoredFile, StoredFile + ".spare");
        var damaged = File.ReadAllBytes(StoredFile);
        damaged[0] ^= 1;
        File.WriteAllBytes(StoredFile, damaged);

        // Opened without sharing, so the app can't read the spare. The inner using ends first, so
        // the spare stays locked even while the app shuts down.
        using (File.Open(StoredFile + ".spare", FileMode.Open, FileAccess.ReadWrite, FileShare.None))
        using (Start())
        {
            Assert.NotNull(Preferences.Current.Obstacle);
            Preferences.Current.SetText("game", new string('x', 1000));
        }
        // Neither the start nor the new text may have touched the store, since overwriting it
        // would lose what could still be saved.
        Assert.Equal(damaged, File.ReadAllBytes(StoredFile));
        // With its first byte damaged the store alone yields two of the three keys, so the third
        // has to come from the spare, which can be read again.
        using (Start())
            Assert.All(Enumerable.Range(1, 3), i => Assert.Equal(i, Preferences.Current.GetInt($"key{i}")));
    }

    [Fact]
    public void A_long_history_is_dropped_and_the_last_one_stays_as_a_spare()
    {
        using (Start())
        {
            Preferences.Current.SetInt("coins", 7);
            for (var i = 0; i < 500; i++)
                Preferences.Current.SetText("game", new string('x', 5000) + i);
        }
        // All 500 texts together would take over 2.5 million bytes, so a file below 1.5 million
        // shows that old entries were dropped.
        Assert.InRange(new FileInfo(StoredFile).Length, 5000, 1_500_000);
        File.WriteAllBytes(StoredFile, [.. new byte[100], .. File.ReadAllBytes(StoredFile)[100..]]);
        // The last text is 5000 times x followed by 499, hence its last four characters.
        using (Start())
            Assert.Equal((7, "x499"), (Preferences.Current.GetInt("coins"), Preferences.Current.GetText("game")[^4..]));

        // Nothing of the store is left now. Only the coins are checked, as they were set before
        // the long history began and must be in whatever spare there is.
        File.WriteAllBytes(StoredFile, new byte[100]);
        using (Start())
            Assert.Equal(7, Preferences.Current.GetInt("coins"));
    }

    [Fact]
    public void A_disk_without_room_is_an_obstacle_from_the_start()
    {
        // A directory bearing this name keeps a file of the same name from being made. The
        // obstacle must be known before anything is set.
        var full = Directory.CreateDirectory(StoredFile + ".room");
        using (Start())
            Assert.NotNull(Preferences.Current.Obstacle);
        full.Delete();
        using (Start())
            Assert.Null(Preferences.Current.Obstacle);
        // The store exists although nothing was set, and no other file stays behind.
        Assert.Equal([StoredFile], Directory.GetFiles(_folder));
    }

    [Theory]
    [InlineData(".fresh")]
    [InlineData(".spare")]
    public void What_could_not_be_stored_for_a_while_is_stored_later(string file)
    {
        var obstacle = StoredFile + file;
        using (Start(out var log))
        {
            // Made after the start, so the app begins without trouble and meets the obstacle only
            // while storing.
            Directory.CreateDirectory(obstacle);
            // Five texts of 600,000 characters make 3 million, enough to make the store due for a
            // rewrite, which the directory blocks.
            for (var i = 0; i < 5; i++)
                Preferences.Current.SetText("game", new string('x', 600_000) + i);
            // One log entry for the whole blocked time, not one for each text.
            Assert.Single(log);
            Directory.Delete(obstacle);
            Preferences.Current.SetInt("coins", 7);
            Preferences.Current.SetInt("coins", 8);
        }
        // The text was set only while the way was blocked, so finding it here shows that it was
        // stored after all.
        using (Start())
            Assert.Equal((8, '4'), (Preferences.Current.GetInt("coins"), Preferences.Current.GetText("game")[^1]));
    }

    [Fact]
    public async Task Killing_a_writing_program_loses_nothing_that_it_had_stored()
    {
        // Four rows run side by side, each in a folder of its own. Within a row the folder is
        // kept, so each of the 25 writers goes on from what the killed one before it left.
        var killings = Enumerable.Range(0, 4).Select(row => Task.Run(() =>
        {
            var random = new Random(row);
            for (var i = 0; i < 25; i++)
                KillWriter(Path.Combine(_folder, row.ToString()), random.Next(60));
        }));
        await Task.WhenAll(killings);
    }

    static void KillWriter(string folder, int milliseconds)
    {
        var acknowledged = KilledProgram.Run(milliseconds, "write-preferences", folder);

        using var app = TestApp.New(out var log, new AppOptions { DataFolder = folder });
        var number = Preferences.Current.GetInt("payment");
        // The writer may be killed after storing a number but before reporting it, so the stored
        // one can be higher than the acknowledged one, never lower.
        Assert.InRange(number, acknowledged, int.MaxValue);
        // The number and the mark belong together; a mark with another number would mean that half
        // a step was stored.
        Assert.StartsWith($"{number} ", Preferences.Current.GetText("mark"));
        Assert.Empty(log);
    }

    App Start() => Start(out _);

    App Start(out List<JournalEntry> log) => TestApp.New(out log, new AppOptions { DataFolder = _folder });
}
