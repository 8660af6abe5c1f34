/*
 * Checks that coins, levels, props, purchases and the profile survive the way between two devices
 * and their shared cloud copy. Open ends the running app and starts it on the folder of one
 * device; unless it is offline, it then signs in, loads the copy, marks the data dirty and runs
 * for some seconds so that it can be saved. Tests change Data between such visits, or damage the
 * copy through Write or the file itself. Purse, Looks and Data read the device that was opened
 * last.
 */
using Content.ConfigTables;
using Game;
using Services;

namespace Tests;

/// <summary>A player with two devices and one account.</summary>
public sealed class CloudTests : IDisposable
{
    static readonly int StartingGold = Globals.Rows.Single(static row => row.Id == 20001).IntValue;

    readonly string _folder = Directory.CreateTempSubdirectory("player-").FullName;
    App _app = null!;

    public CloudTests()
    {
        Directory.CreateDirectory(Online);
        // Each device's cloud folder lies beside its own under the same name with "-online". The
        // link makes the laptop's lead to the desk's, so both see one copy.
        Directory.CreateSymbolicLink(Path.Combine(_folder, "laptop-online"), Online);
    }

    static GameData Data => GameData.Instance;
    static (int Gold, int Spent) Purse => (Data.GetPropCount(EPropType.kGold), Preferences.Current.GetInt("goldConsume"));
    static (string Name, int Avatar, int Frame) Looks => (Data.GetUserName(), Data.GetUserAvatar(), Data.GetUserFrame());
    string Online => Path.Combine(_folder, "desk-online");
    string Copy => Path.Combine(Online, "saves", "cloudGameData.json");

    public void Dispose()
    {
        // A test may fail before its first Open, and then there is no app. Otherwise the app ends
        // before its folder is deleted.
        _app?.Dispose();
        Directory.Delete(_folder, recursive: true);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    public void Whatever_happens_to_the_devices_and_the_cloud_nothing_is_lost_and_nothing_comes_back(int seed)
    {
        // These totals are kept apart from the game and are what both devices must agree on in the
        // end. The fixed seed makes a failing run repeatable.
        var (chance, earned, spent, level, old) = (new Random(seed), StartingGold, 0, 1, "");
        Open("desk", seconds: 2f);
        // Both devices save once online first, so the copy exists when the loop reads it.
        Open("laptop", seconds: 2f);
        for (var visit = 0; visit < 25; visit++)
        {
            Open(chance.Next(2) == 0 ? "desk" : "laptop", seconds: 0f, isOnline: chance.Next(4) > 0);
            for (var purchase = chance.Next(4); purchase > 0; purchase--)
            {
                // A win is 50 to 99 and a price 0 to 49, so each round brings in more than it
                // costs.
                var (win, price) = (chance.Next(50, 100), chance.Next(50));
                if (chance.Next(2) == 0)
                    Data.AddPropCount(EPropType.kGold, win);
                else
                    Data.AddDelayGoldCount(win);
                Data.AddPropCount(EPropType.kGold, -price);
                (earned, spent) = (earned + win, spent + price);
                Data.SetCurId(Data.CurId + 1, saveToCloud: true);
                // Levels are not added up: each device counts on from what it knows, and the
                // highest one reached wins.
                level = Math.Max(level, Data.CurId);
            }
            // The program is killed before, while or after the cloud hears of it.
            _app.Run(chance.NextSingle());
            // One visit in six ends with the copy set back to an older state or cut short. What it
            // lost has to come back from the devices.
            if (chance.Next(6) == 0)
                File.WriteAllText(Copy, chance.Next(2) == 0 ? old : "{ half a co");
            else if (chance.Next(3) == 0)
                old = File.ReadAllText(Copy);
        }

        // The desk goes twice: the laptop adds its part only after the desk's first visit, and the
        // desk has to fetch it.
        foreach (var device in new[] { "desk", "laptop", "desk" })
            Open(device, seconds: 2f);
        Assert.Equal((earned - spent, spent, level), (Purse.Gold, Purse.Spent, Data.CurId));
        Open("laptop", seconds: 0f);
        Assert.Equal((earned - spent, spent, level), (Purse.Gold, Purse.Spent, Data.CurId));
    }

    [Fact]
    public void Coins_that_were_spent_twice_at_the_same_time_leave_no_debt()
    {
        Open("desk", seconds: 2f);
        Open("laptop", seconds: 2f);
        foreach (var device in new[] { "desk", "laptop" })
        {
            Open(device, seconds: 0f, isOnline: false);
            // Neither device knows of the other's purchase, so together they spend 800, more than
            // the player had.
            Data.AddPropCount(EPropType.kGold, -400);
        }
        foreach (var device in new[] { "desk", "laptop", "desk" })
            Open(device, seconds: 2f);
        Assert.Equal((0, 800), Purse);
        // The purse was held at 0 while all 800 count as spent. These 30 coins stay whole and do
        // not go towards the shortfall.
        Data.AddPropCount(EPropType.kGold, 30);
        Open("desk", seconds: 2f);
        Open("laptop", seconds: 2f);
        Assert.Equal((30, 800), Purse);
    }

    [Fact]
    public void What_is_earned_while_the_cloud_does_not_answer_counts_too()
    {
        Open("desk", seconds: 0f);
        Data.AddDelayGoldCount(1000);
        LocalCloudSaves.Current.Failure = "The server is busy.";
        _app.Run(1f);
        Data.AddPropCount(EPropType.kAddHole, 2);
        _app.Run(31f);
        LocalCloudSaves.Current.Failure = null;
        // The changes made during the failure are sent by the app itself, with no new change to
        // set it off.
        _app.Run(31f);

        Open("laptop", seconds: 0f, isOnline: false);
        Assert.True(_app.Await(SocialManager.Instance.Authenticate()));
        // The load was given up before it finished, so the running game must not change: the purse
        // below lacks the 1000 from the desk.
        Assert.False(_app.Await(SocialManager.Instance.LoadGameDataFromCloud(tooLate: new(canceled: true))));
        Data.AddPropCount(EPropType.kGold, 70);
        Assert.Equal((StartingGold + 70, 0), Purse);
        // Opened offline, so the 1000 can only come from what the abandoned load left on the
        // device. It is added at the start, next to the 70 earned since.
        Open("laptop", seconds: 0f, isOnline: false);
        Assert.Equal((StartingGold + 1070, 0), Purse);
    }

    [Fact]
    public void The_players_name_and_picture_follow_them_and_the_last_choice_counts()
    {
        Open("desk", seconds: 0f);
        Choose("Zoë", avatar: 3, frame: 102);
        Open("desk", seconds: 2f);
        Open("laptop", seconds: 2f);
        Assert.Equal(("Zoë", 3, 102), Looks);

        // The clock stands still meanwhile.
        Choose("Zoë", avatar: 0, frame: 102);
        Open("laptop", seconds: 2f);
        Open("desk", seconds: 2f);
        Assert.Equal(("Zoë", 0, 102), Looks);

        // One device doesn't know what was tried on at the other, some minutes before.
        for (var avatar = 1; avatar < 6; avatar++)
            Choose("Zoë", avatar, frame: 101);
        _app.Run(301f, 1f);
        Open("laptop", seconds: 0f, isOnline: false);
        ((ManualTime)_app.Options.TimeProvider).Advance(TimeSpan.FromMinutes(5));
        Choose("Ada", avatar: 2, frame: 102);
        Open("laptop", seconds: 2f);
        Open("desk", seconds: 2f);
        Assert.Equal(("Ada", 2, 102), Looks);

        static void Choose(string name, int avatar, int frame)
        {
            Data.SetUserName(name);
            Data.SetUserAvatar(avatar);
            Data.SetUserFrame(frame);
        }
    }

    /// <summary>
    /// A name that is missing, one that is null, a time of change that no later int can exceed, and
    /// text in place of an object.
    /// </summary>
    [Theory]
    [InlineData("""{"avatar":3,"frame":102,"changed":5}""")]
    [InlineData("""{"name":null,"avatar":3,"frame":102,"changed":5}""")]
    [InlineData("""{"name":"Zoë","avatar":3,"frame":102,"changed":2147483647}""")]
    [InlineData("\"Zoë\"")]
    public void A_damaged_profile_in_the_cloud_stops_neither_saving_nor_the_next_choice(string profile)
    {
        Write($$"""{"game":{"lv":4,"totalGold":500},"profile":{{profile}}}""");
        Open("desk", seconds: 2f);
        Data.SetUserName("Ada");
        Data.AddPropCount(EPropType.kAddHole, 2);
        Open("desk", seconds: 2f);
        Open("laptop", seconds: 2f);
        // Avatar and frame are back at 0, so nothing of the damaged profile was taken over. That
        // the laptop sees the name and the 2 props proves that the desk could save.
        Assert.Equal((("Ada", 0, 0), 2), (Looks, Data.GetPropCount(EPropType.kAddHole)));
    }

    [Fact]
    public void The_cloud_forgets_the_player_when_it_is_told_to()
    {
        Open("desk", seconds: 2f);
        var removal = SocialManager.Instance.RemoveGameDataFromCloud();
        // The first removal is not awaited yet, so this one is turned away while the other is
        // under way.
        Assert.False(_app.Await(SocialManager.Instance.RemoveGameDataFromCloud()));
        Assert.True(_app.Await(removal));
        Assert.False(File.Exists(Copy));
        LocalCloudSaves.Current.Failure = "The server is busy.";
        Assert.False(_app.Await(SocialManager.Instance.RemoveGameDataFromCloud()));
    }

    /// <summary>
    /// The larger total of coins, gold plus spent, decides, and its side is taken whole. The cloud
    /// has 500 with 200 spent: against 300 + 0 or 0 + 300 it wins and leaves 300 and 200, against
    /// 600 + 0 the device keeps 600 and 0.
    /// </summary>
    [Theory]
    [InlineData(300, 0, 300, 200)]
    [InlineData(0, 300, 300, 200)]
    [InlineData(600, 0, 600, 0)]
    public void A_device_that_was_played_alone_takes_over_what_the_cloud_is_ahead_in(int gold, int spent, int goldAfter, int spentAfter)
    {
        Open("desk", seconds: 0f, isOnline: false);
        Preferences.Current.SetInt("goldCount", gold);
        Preferences.Current.SetInt("goldConsume", spent);
        Data.SetCurId(9, saveToCloud: false);
        Write("""{"game":{"lv":4,"totalGold":500,"consumeGold":200,"totalAddHole":2,"purchasedProducts":[null,"tovrel.kandor.bundle_psd"]}}""");

        Open("desk", seconds: 2f);

        Assert.Equal((goldAfter, spentAfter), Purse);
        // Level and props are compared one by one: the level 9 is the device's, the 2 props are
        // the cloud's.
        Assert.Equal((9, 2), (Data.CurId, Data.GetPropCount(EPropType.kAddHole)));
        Assert.Equal((true, false), (GameIAPMgr.Instance.IsThemePurchased(EThemeGroup.kPsd), GameIAPMgr.Instance.IsThemePurchased(EThemeGroup.kVDay)));
        Assert.StartsWith($$"""{"game":{"lv":9,"totalGold":{{goldAfter + spentAfter}},"consumeGold":{{spentAfter}},"totalAddHole":2,""", File.ReadAllText(Copy));
        // The null among the purchased products is dropped when the copy is written again.
        Assert.Contains("""consumeRefreshScrew":0,"purchasedProducts":["tovrel.kandor.bundle_psd"]},"devices":{"":{""", File.ReadAllText(Copy));
        Assert.EndsWith("0}}}", File.ReadAllText(Copy));
    }

    /// <summary>
    /// A level far too high, more coins spent than were ever earned, a level of 0, and a text that
    /// breaks off.
    /// </summary>
    [Theory]
    [InlineData("""{"game":{"lv":2000000000}}""")]
    [InlineData("""{"game":{"lv":5,"totalGold":100,"consumeGold":900}}""")]
    [InlineData("""{"game":{"lv":0,"totalAddHole":7}}""")]
    [InlineData("""{"game":{"lv":7,"to""")]
    public void A_copy_that_makes_no_sense_changes_nothing_and_is_put_aside(string copy)
    {
        Write(copy);

        Open("desk", seconds: 2f);

        Assert.Equal((1, StartingGold, 0), (Data.CurId, Purse.Gold, Data.GetPropCount(EPropType.kAddHole)));
        // The copy is kept word for word under another name, exactly once, before the device
        // writes its own state in its place.
        Assert.Equal(copy, File.ReadAllText(Assert.Single(Directory.GetFiles(Path.GetDirectoryName(Copy)!, "*damaged*"))));
        Assert.StartsWith($$$"""{"game":{"lv":1,"totalGold":{{{StartingGold}}},""", File.ReadAllText(Copy));
    }

    /// <summary>Ends the program wherever it is, and starts it on one of the devices.</summary>
    void Open(string device, float seconds, bool isOnline = true)
    {
        // Nothing is saved or awaited first; what the old app had not yet written stays unwritten.
        _app?.Dispose();
        var folder = Path.Combine(_folder, device);
        _app = TestApp.New(out _, new AppOptions { DataFolder = folder });
        TestPlayer.OpenConfig(folder);
        Data.ApplyGameData();
        if (!isOnline)
            return;
        Assert.True(_app.Await(SocialManager.Instance.Authenticate()));
        // The result is not checked, since some tests open a device on a missing or damaged copy.
        _app.Await(SocialManager.Instance.LoadGameDataFromCloud());
        // Marks the data even if nothing changed, so that a run of some seconds writes the copy.
        // With 0 seconds, the save is left to whoever runs the app next.
        SocialManager.Instance.MarkGameDataDirty(isInAdvance: true);
        _app.Run(seconds);
    }

    void Write(string copy)
    {
        // Some tests write a copy before any device was opened, when the folder for it does not
        // exist yet.
        Directory.CreateDirectory(Path.GetDirectoryName(Copy)!);
        File.WriteAllText(Copy, copy);
    }
}
