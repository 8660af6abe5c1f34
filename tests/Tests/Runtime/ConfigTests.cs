/*
 * Checks the way of configuration data from authored rows through an SQLite file into typed
 * tables, and the query builder on top of it. An Open overload writes the file at NewPath and
 * passes it to DataSqlite.Init; ConfigPool and SqliteHelper.DB then read from that database, so
 * Open has to come before them. The app in _app supplies the data folder and the journal, and
 * lives as long as the test.
 */
using Content.ConfigTables;
using Game;
using Game.ConfigTables;
using Microsoft.Data.Sqlite;
using Newtonsoft.Json;
using Runtime;

namespace Tests;

public sealed class ConfigTests : IDisposable
{
    readonly App _app = TestApp.New(out _);

    public void Dispose() => _app.Dispose();

    [Fact]
    public void The_game_reads_what_was_authored()
    {
        Open(ConfigDatabase.Write());

        Same<AvatarConfig, AvatarDefine>(Avatars.Rows);
        Same<ChallengeConfig, ChallengeDefine>(Challenges.Rows);
        Same<CollectConfig, CollectDefine>(Furniture.Rows);
        Same<DailyConfig, DailyDefine>(DailyRewards.Rows);
        Same<DecorateConfig, DecorateDefine>(Decorations.Rows);
        Same<FailDifficultyConfig, FailDifficultyDefine>(PlayModes.AfterFailures);
        Same<FuncSwitchConfig, FuncSwitchDefine>(Switches.Rows);
        Same<GlobalConfig, GlobalDefine>(Globals.Rows);
        Same<HouseConfig, HouseDefine>(Houses.Rows);
        Same<HouseRoleConfig, HouseRoleDefine>(Characters.Rows);
        // Nothing is authored for this table, so it must read as empty, like the logins, new games
        // and rankings below.
        Same<ItemConfig, ItemDefine>([]);
        Same<Game.ConfigTables.LevelConfig, LevelDefine>(Levels.Rows);
        Same<LoginConfig, LoginDefine>([]);
        Same<NewgameConfig, NewgameDefine>([]);
        Same<RankingConfig, RankingDefine>([]);
        Same<RoomConfig, RoomDefine>(Rooms.Rows);
        Same<SkinConfig, SkinDefine>(Skins.Rows);
        Same<SuccessDifficultyConfig, SuccessDifficultyDefine>(PlayModes.AfterSuccesses);
        Same<ThemeActivityConfig, ThemeActivityDefine>(ThemedEvents.Rows);
        Same<ThemeAreaConfig, ThemeAreaDefine>(ThemedEvents.Areas);
        Same<ThemeRewardConfig, ThemeRewardDefine>(ThemedEvents.Rewards);
        Same<UsernameConfig, UsernameDefine>(OpponentNames.Rows);
        Same<WeeklyConfig, WeeklyDefine>(WeeklyTasks.Rows);

        Assert.Equal(300, ConfigPool.Get<GlobalConfig>().GetGlobalByID(10003)?.IntValue);
        // An id without a row gives null, not an exception.
        Assert.Null(ConfigPool.Get<GlobalConfig>().GetGlobalByID(1));
    }

    [Theory]
    [InlineData("noise")]
    [InlineData("cut off")]
    [InlineData("empty")]
    public void A_damaged_database_gives_way_to_the_next_one(string damage)
    {
        Open(ConfigDatabase.Write());
        // Without this the good database would still be open from Open, and the test would not
        // show that InitFirstIntact opened one.
        DataSqlite.Close();
        var damaged = NewPath() + ".damaged";
        // Each kind is bad in its own way: noise has no SQLite header, the cut file has a good
        // header but lacks pages, and SQLite would by itself accept a file of no bytes as a new,
        // empty database.
        File.WriteAllBytes(damaged, damage switch
        {
            "noise" => [.. Enumerable.Range(0, 20_000).Select(static i => (byte)(i * 7))],
            "cut off" => File.ReadAllBytes(NewPath())[..50_000],
            _ => [],
        });

        DataSqlite.InitFirstIntact([damaged, NewPath()]);

        Same<AvatarConfig, AvatarDefine>(Avatars.Rows);
    }

    [Fact]
    public void Tables_that_name_each_other_agree()
    {
        Assert.All(Levels.Rows, level => Assert.Contains(Challenges.Rows, challenge => challenge.Id == level.ChallengeId));
        Assert.All(Furniture.Rows, piece => Assert.Contains(Rooms.Rows, room => room.Id == piece.RoomId));
        // Single fails both for a room without such a piece and for a room with two.
        Assert.All(Rooms.Rows, room => Assert.Single(Furniture.Rows, piece => piece.RoomId == room.Id && piece.Icon.StartsWith("role_")));
        // Players own both in one list.
        Assert.Empty(Furniture.Rows.Select(piece => piece.Id).Intersect(Skins.Rows.Select(skin => skin.Id)));
        // The last box needs stars that the tasks can give, also in a week that leaves out the days in a row.
        Assert.True(Globals.Rows.Single(row => row.Id == 10008).IntValue <= WeeklyTasks.Rows.Where(task => task.Type != (int)EWeeklyTaskType.kContinueLogin).Sum(task => task.Reward));
    }

    /// <summary>
    /// The x and the missing number after "5#" each become 0 with one error. An empty text gives
    /// one 0, not an empty array, and the space before 8 does no harm.
    /// </summary>
    [Theory]
    [InlineData("1#2#x", new[] { 1, 2, 0 }, 1)]
    [InlineData("5#", new[] { 5, 0 }, 1)]
    [InlineData("", new[] { 0 }, 1)]
    [InlineData("-7# 8", new[] { -7, 8 }, 0)]
    public void What_is_no_number_in_a_list_counts_as_0_and_is_reported(string stored, int[] read, int errors)
    {
        // Raw SQL can store a text that an int array could never produce.
        Open("create table daily(id integer, rewardNumArray text)", $"insert into daily values (1, '{stored}')");
        var reported = 0;
        // Listening begins after Open, so only errors from reading the list are counted.
        _app.Journal.Written += entry => reported += entry.Level == JournalLevel.Error ? 1 : 0;

        Assert.Equal(read, ConfigPool.Get<DailyConfig>().Datas.Single().RewardNumArray);
        Assert.Equal(errors, reported);
    }

    /// <summary>
    /// The two methods do not always undo each other. Camel lowers every letter except one after an
    /// underscore, so "itemId" becomes "itemid". Snake puts an underscore before each capital, so
    /// "Item_ID" becomes "_item__i_d", with two underscores in the middle.
    /// </summary>
    [Theory]
    [InlineData("item_id", "itemId", "item_id")]
    [InlineData("Item_ID", "itemId", "_item__i_d")]
    [InlineData("itemId", "itemid", "item_id")]
    [InlineData("__a", "A", "__a")]
    [InlineData("", "", "")]
    public void Column_names_turn_into_property_names_and_back(string text, string camel, string snake) =>
        Assert.Equal((camel, snake), (StringHelper.Camel(text), StringHelper.Snake(text)));

    [Theory]
    [InlineData("it's")]
    [InlineData("x'; drop table username; --")]
    [InlineData("x' or '1' = '1")]
    public void A_value_is_only_ever_a_value(string name)
    {
        // The odd name gets id 2, between Ann and Ben. If any of it were run as SQL, the ids would
        // differ or a query would fail, and the last count would miss rows if the table were gone.
        var query = OpenNames("Ann", name, "Ben");

        Assert.Equal(2, query.Where("userName = {0}", name).From<UsernameDefine>()?.Id);
        Assert.Equal([2], Ids(query.WhereIn("userName", name, "nobody")));
        Assert.Equal([1, 2], Ids(query.WhereOr("userName", "=", name, "Ann")));
        Assert.Equal(3, query.FromAll<UsernameDefine>().Count);
    }

    [Fact]
    public void Conditions_order_and_limit_add_up_and_leave_nothing_for_the_next_query()
    {
        var query = OpenNames("Ann", "Ben", "Cleo", "Dan");

        // Of the ids 1 to 4, the first condition leaves 2, 3 and 4, the second takes out 2, and
        // the order turns the rest into 4, 3.
        Assert.Equal([4, 3], Ids(query.Where("id > {0}", 1).And.Where("id <> 2").OrderByDesc("id")));
        Assert.Equal([2, 3], Ids(query.WhereAnd("id", "<>", 1, 4)));
        Assert.Equal([4, 3], Ids(query.OrderByDesc("id").Limit(2)));
        // A query that throws must drop its condition too, or the plain query after it would fail
        // in the same way.
        Assert.Throws<SqliteException>(() => query.Where("no such column = 1").FromAll<UsernameDefine>());
        Assert.Equal([1, 2, 3, 4], Ids(query));
    }

    [Fact]
    public void A_question_asked_again_and_again_is_answered_from_memory()
    {
        var query = OpenNames("Ann", "Ben");
        IReadOnlyList<UsernameDefine> Ask(int id) => query.Where("id = {0}", id).FromAll<UsernameDefine>();

        // Seven calls give six different lists, compared by reference: the first six are all new,
        // and the seventh returns the sixth again. The same text with another value, 2, must not
        // get this answer.
        var answers = Enumerable.Range(0, 7).Select(_ => Ask(1)).ToArray();

        Assert.Equal(6, answers.Distinct().Count());
        Assert.Same(answers[5], answers[6]);
        Assert.Equal("Ben", Ask(2).Single().UserName);
        // The question is the same but the row type is not, so the remembered list cannot serve
        // here.
        Assert.Equal(1, query.Where("id = {0}", 1).FromAll<Username>().Single().Id);
    }

    /// <summary>
    /// A second row type for the same table, used to ask a remembered question in another shape.
    /// </summary>
    sealed record Username
    {
        public int Id { get; init; }
    }

    /// <summary>
    /// Rows are compared as JSON text and in order, so a missing, extra or moved row fails as much
    /// as a changed value.
    /// </summary>
    static void Same<TTable, TRow>(IEnumerable<TRow> authored) where TTable : ConfigTable<TRow>, new() where TRow : class =>
        Assert.Equal(authored.Select(JsonConvert.SerializeObject), ConfigPool.Get<TTable>().Datas.Select(JsonConvert.SerializeObject));

    static int[] Ids(TableQueryCustom query) => [.. query.FromAll<UsernameDefine>().Select(row => row.Id)];

    /// <summary>
    /// Ids count from 1 in the order of the names, which is what the expected ids in the tests rest
    /// on.
    /// </summary>
    static TableQueryCustom OpenNames(params string[] names)
    {
        Open(connection =>
        {
            var service = new SQLiteService(connection);
            service.CreateTable<UsernameDefine>();
            service.InsertAll(names.Select((name, i) => new UsernameDefine { Id = i + 1, UserName = name }));
        });
        return SqliteHelper.DB!.TableRuntime;
    }

    static void Open(params string[] commands) => Open(connection =>
    {
        using var command = connection.CreateCommand();
        command.CommandText = string.Join(';', commands);
        command.ExecuteNonQuery();
    });

    static void Open(Action<SqliteConnection> fill)
    {
        // Without pooling, disposing the connection really closes the file before Init opens the
        // same path.
        using (var connection = new SqliteConnection($"Data Source={NewPath()};Pooling=false"))
        {
            connection.Open();
            fill(connection);
        }
        DataSqlite.Init(NewPath());
    }

    static void Open(byte[] database)
    {
        File.WriteAllBytes(NewPath(), database);
        DataSqlite.Init(NewPath());
    }

    /// <summary>
    /// Gives the same path on each call, so that a test can name the file Open wrote. The folder is
    /// created first, as a new data folder may not exist yet.
    /// </summary>
    static string NewPath()
    {
        Directory.CreateDirectory(PathHelper.DataPath);
        return PathHelper.DataPath + "test.db";
    }
}
