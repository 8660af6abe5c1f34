/*
 * Plays several runs of a program against one temporary folder: each block that disposes the app
 * from Run is one run, and the next block reads what the former left on disk. SaveController is
 * static and has to be initialised within each run, which Run does unless told otherwise. Run also
 * replaces _log, so an assert on the log concerns the latest app only. The last two tests leave
 * the controller aside and check the Serializer beneath it, in both of its forms.
 */
using System.Runtime.Serialization;
using System.Text;
using Toolbox;

namespace Tests;

public sealed class SaveTests : IDisposable
{
    readonly string _folder = Directory.CreateTempSubdirectory("saves-").FullName;
    List<JournalEntry> _log = [];

    string SavePath => Path.Combine(_folder, "save");

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Fact]
    public void What_was_saved_is_there_in_the_next_run_under_its_name()
    {
        using (var app = Run(load: false))
        {
            // Asking too early gives null and an entry in the log, not an exception.
            Assert.Null(SaveController.GetSaveObject<SimpleIntSave>("coins"));
            Assert.Contains("Save controller has not been initialized", _log[^1].Text);
            SaveController.Initialise(useAutoSave: false);
            var coins = SaveController.GetSaveObject<SimpleIntSave>("coins")!;
            // One name gives the same object within a run, so a caller may hold on to it and
            // change it in place; Save picks up the value it has then.
            Assert.Same(coins, SaveController.GetSaveObject<SimpleIntSave>("coins"));
            SaveController.GetSaveObject<SimpleStringSave>("name")!.Value = new('ä', 20_000);
            (coins.Value, SaveController.LevelId) = (7, 12);
            app.Run(5f);
            SaveController.Save();
            // Written at the same time or after the first, never mixed with it.
            coins.Value = 8;
            SaveController.Save();
            // No save follows this and saving by itself is off, so the next run has to find 8.
            // Ending the app must also leave the second save complete on disk, or 7 could turn up.
            coins.Value = 9;
        }
        using (Run())
        {
            Assert.Equal((8, 12), (SaveController.GetSaveObject<SimpleIntSave>("coins")!.Value, SaveController.LevelId));
            Assert.Equal(20_000, SaveController.GetSaveObject<SimpleStringSave>("name")!.Value!.Length);
            // The five seconds played before the first save are carried over into this run.
            Assert.Equal(5f, SaveController.GameTime, 0.1f);
            SaveController.Initialise(useAutoSave: false, clearSave: true);
            Assert.Equal(0, SaveController.GetSaveObject<SimpleIntSave>("coins")!.Value);
        }
    }

    [Fact]
    public void Changes_are_saved_by_themselves_after_a_while_and_when_the_program_ends()
    {
        using (var app = Run(savesItself: true))
        {
            app.Run(SaveController.SAVE_DELAY + 1f);
            // A full delay passes without any change marked, and no file is written.
            Assert.False(File.Exists(SavePath));
            Change(3);
            app.Run(SaveController.SAVE_DELAY + 1f);
            Assert.Equal(3, SaveController.GetGlobalSave().GetSaveObject<SimpleIntSave>(SaveController.HashOf("coins"))!.Value);
            // The app ends before the delay is over, so this value reaches the disk only through
            // the save at the end of the program.
            Change(4);
        }
        using (Run())
            Assert.Equal(4, SaveController.GetSaveObject<SimpleIntSave>("coins")!.Value);

        static void Change(int coins)
        {
            SaveController.GetSaveObject<SimpleIntSave>("coins")!.Value = coins;
            SaveController.MarkAsSaveIsRequired();
        }
    }

    /// <summary>
    /// The first case spoils the text of coins alone, which falls back to 0 while gems keep their
    /// 5. The second spoils the name of the whole list and the third cuts the file in half; both
    /// lose the two values.
    /// </summary>
    [Theory]
    [InlineData("{\"Value\":7", 0, 5)]
    [InlineData("SaveObjects", 0, 0)]
    [InlineData(null, 0, 0)]
    public void A_damaged_save_is_kept_beside_the_new_one_and_read_as_far_as_possible(string? damaged, int coins, int gems)
    {
        using (Run())
        {
            SaveController.GetSaveObject<SimpleIntSave>("coins")!.Value = 7;
            SaveController.GetSaveObject<SimpleIntSave>("gems")!.Value = 5;
            SaveController.Save();
        }
        var stored = File.ReadAllBytes(SavePath);
        if (damaged != null)
            stored.AsSpan(stored.AsSpan().IndexOf(Encoding.UTF8.GetBytes(damaged)), 9).Fill((byte)'x');
        else
            Array.Resize(ref stored, stored.Length / 2);
        File.WriteAllBytes(SavePath, stored);

        using (Run())
        {
            Assert.Equal((coins, gems), (SaveController.GetSaveObject<SimpleIntSave>("coins")!.Value, SaveController.GetSaveObject<SimpleIntSave>("gems")!.Value));
            Assert.Contains(_log, entry => entry.Level == JournalLevel.Error);
            // Saving after a damaged load must not destroy the evidence: the asserts below want
            // exactly one copy with the damaged bytes unchanged, and a new file that loads without
            // an error.
            SaveController.Save();
        }
        Assert.Equal(stored, File.ReadAllBytes(Assert.Single(Directory.GetFiles(_folder, "save.damaged-*"))));
        using (Run())
            Assert.DoesNotContain(_log, entry => entry.Level == JournalLevel.Error);
    }

    [Theory]
    [InlineData(Serializer.SerializeType.Binary)]
    [InlineData(Serializer.SerializeType.Xml)]
    public void Plain_objects_are_stored_in_both_forms(Serializer.SerializeType type)
    {
        using var app = Run(load: false);
        // The text holds markup characters, a line break and a letter beyond ASCII, all of which
        // must survive the XML form as well; the hash is negative to cover the sign.
        var level = new GlobalSave { LevelId = 3, BuildId = "<ä & \n>", SaveObjects = [new() { Hash = -5, Json = "{}" }] };
        Assert.True(Serializer.Serialize(level, "preset", type));
        var read = Serializer.Deserialize<GlobalSave>("preset", type)!;
        Assert.Equal((3, level.BuildId, -5), (read.LevelId, read.BuildId, Assert.Single(read.SaveObjects).Hash));
        File.WriteAllBytes(Path.Combine(_folder, "preset"), Encoding.UTF8.GetBytes("something else"));
        // Unreadable content gives null, just as a missing file does after the deletion below.
        Assert.Null(Serializer.Deserialize<GlobalSave>("preset", type));
        Serializer.DeleteFile("preset");
        Assert.Null(Serializer.Deserialize<GlobalSave>("preset", type));
    }

    [Theory]
    [InlineData(Serializer.SerializeType.Binary)]
    [InlineData(Serializer.SerializeType.Xml)]
    public void Every_kind_of_damage_is_told_in_the_same_way(Serializer.SerializeType type)
    {
        var stored = Serializer.ToBytes(new GlobalSave { SaveObjects = [new() { Hash = 7, Json = "{\"Value\":7}" }] }, type);
        // Each byte is spoilt in four ways: one low bit, one middle bit, the top bit and all bits.
        // Some damage may still be readable, which is accepted; but if reading fails, it must be
        // with a SerializationException, so that a caller has a single type to catch.
        for (var i = 0; i < stored.Length; i++)
            foreach (var damage in new byte[] { 0x01, 0x10, 0x80, 0xFF })
            {
                byte[] damaged = [.. stored];
                damaged[i] ^= damage;
                if (Record.Exception(() => Serializer.FromBytes<GlobalSave>(damaged, type)) is { } exception)
                    Assert.IsType<SerializationException>(exception);
            }
    }

    /// <summary>
    /// Starts an app on the shared folder; the caller disposes it to end the run. Without load the
    /// controller stays uninitialised, for tests that initialise it themselves or need only the
    /// Serializer.
    /// </summary>
    App Run(bool load = true, bool savesItself = false)
    {
        var app = TestApp.New(out _log, new AppOptions { DataFolder = _folder });
        if (load)
            SaveController.Initialise(savesItself);
        return app;
    }
}
