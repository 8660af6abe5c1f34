/*
 * Checks which level comes next, how hard it is and what is remembered of the levels played. Some
 * tests call LevelSequence directly with small tables of ids, where level n has the id 10000 + n.
 * The others go through GameData and restart the game with ComeBack, to see that the sequence and
 * the history outlast it.
 */
using Game;
using Game.ConfigTables;
using Services;

namespace Tests;

public sealed class LevelsTests : IDisposable
{
    readonly TestPlayer _player = new();

    static GameData Data => TestPlayer.Data;

    public void Dispose() => _player.Dispose();

    [Fact]
    public void The_road_has_no_end_and_stays_the_same_for_the_player()
    {
        Assert.Equal([10001, 10002, 10200], new[] { 1, 2, 200 }.Select(Data.GetLevelConfigId));
        var heard = new List<int>();
        Data.CurIdChanged += heard.Add;

        // Setting the same level a second time must not raise CurIdChanged again, so one 500 is
        // heard.
        Data.SetCurId(500, saveToCloud: true);
        Data.SetCurId(500, saveToCloud: true);
        // These ids are taken before the restart and must be the same after it, or the player
        // would find other levels ahead.
        var ahead = Enumerable.Range(500, 6).Select(Data.GetLevelConfigId).ToArray();

        _player.ComeBack();
        Assert.Equal([500], heard);
        Assert.Equal(500, Data.CurId);
        Assert.Equal(ahead, Enumerable.Range(500, 6).Select(Data.GetLevelConfigId));
    }

    [Theory]
    [InlineData(93, 100)]
    [InlineData(94, 199)]
    [InlineData(300, 397)]
    [InlineData(int.MaxValue, 100_090)]
    public void Shuffled_levels_join_before_the_player_is_at_the_end(int level, int length)
    {
        // With 100 entries, level 93 has 7 ahead and nothing is added, while level 94 has 6 and
        // gets a batch of 99. Level 300 needs three batches: 100 + 3 * 99 = 397. For the largest
        // level the length ends at 100 + 1010 * 99 = 100090 instead of growing on.
        var sequence = LevelSequence.Extend(Ids(1, 100), Table(100), level);

        Assert.Equal(length, sequence.Length);
        // A shuffled batch holds the ids 2 to 100 once each. The first level does not come again.
        Assert.All(sequence.Skip(100).Chunk(99).Where(batch => batch.Length == 99), batch => Assert.Equal(Ids(2, 100), batch.Order()));
    }

    [Theory]
    [InlineData(50, "1 2 3 4 5", "1 2 3 4 5 6 7")]
    [InlineData(2, "1 2 3 4 5 4 2 5 3", "1 2 3 4 5 6 7 4 2 5 3")]
    [InlineData(7, "1 2 3 4 5 4 2 5 3", "1 2 3 4 5 4 6 7 2 5 3")]
    [InlineData(2, "1 2 3 4 5 6 7", "1 2 3 4 5 6 7")]
    public void New_levels_of_an_update_are_still_ahead(int level, string sequence, string expected)
    {
        int[] Parse(string numbers) => [.. numbers.Split(' ').Select(number => 10000 + int.Parse(number))];

        // At level 2, the new 6 and 7 follow the ordered part 1 to 5. At level 7 that part is
        // already played, so they go in at the seventh place, before the rest of the shuffled
        // ones. A sequence that already has all ids stays as it is.
        var updated = LevelSequence.AddNew(Parse(sequence), Table(7), level);

        // A player behind the end gets them with the next shuffled ones.
        Assert.Equal(level > sequence.Split(' ').Length ? Parse(sequence) : Parse(expected), updated);
    }

    /// <summary>
    /// The table ends at 10100, which is still valid. 10105 is beyond it and becomes 10006, which
    /// is 99 less, so level 1 is not among the replacements here. Level 4 lies behind the three
    /// entries and gives the same id as level 1.
    /// </summary>
    [Theory]
    [InlineData(1, 10105, 10006)]
    [InlineData(1, 10100, 10100)]
    [InlineData(4, 10105, 10006)]
    public void A_level_that_left_the_table_is_replaced(int level, int stored, int found) =>
        Assert.Equal(found, LevelSequence.IdOf([stored, 10002, 10003], level, tableSize: 100));

    [Fact]
    public void The_history_knows_first_attempts_and_failures_in_a_row()
    {
        Data.SetLevelInfos(7, isSuccess: false, EGamePlayMode.kHard, ELevelMode.kNormal);
        Data.SetLevelInfos(7, isSuccess: false, EGamePlayMode.kEasy, ELevelMode.kNormal);
        Data.SetLevelInfos(8, isSuccess: true, EGamePlayMode.kNormal, ELevelMode.kNormal);
        Data.SetLevelInfos(9, isSuccess: true, EGamePlayMode.kNormal, ELevelMode.kChallenge);
        Data.SetCurId(9, saveToCloud: false);

        _player.ComeBack();
        // A record holds the level, its wins, its failures in a row and the mode of the first
        // attempt: level 7 keeps kHard although it was played again as kEasy. The challenge on
        // level 9 leaves no record, so that level still counts as new.
        Assert.Equal([new(7, 0, 2, (int)EGamePlayMode.kHard), new(8, 1, 0, (int)EGamePlayMode.kNormal)], Data.GetLevelInfos());
        Assert.Equal((2, 0, true), (Data.GetFailNr(7), Data.GetFailNr(8), Data.IsNewDifficultyLevel(9)));
        Assert.Equal(1, Data.GetLevelScores(5));
        Data.SetLevelInfos(7, isSuccess: true, EGamePlayMode.kEasy, ELevelMode.kNormal);
        Assert.Equal(0, Data.GetFailNr(7));
    }

    [Theory]
    [InlineData(5, 4, 0, EGamePlayMode.kNormal)]
    [InlineData(12, 1, 0, EGamePlayMode.kEasy)]
    [InlineData(12, 4, 0, EGamePlayMode.kNormal)]
    [InlineData(12, 5, 0, EGamePlayMode.kHard)]
    [InlineData(50, 20, 0, EGamePlayMode.kSuperHard)]
    [InlineData(50, 20, 4, EGamePlayMode.kSuperHard)]
    [InlineData(50, 20, 5, EGamePlayMode.kHard)]
    [InlineData(50, 20, 9, EGamePlayMode.kNormal)]
    public void Who_wins_gets_harder_levels_and_who_fails_gets_easier_ones(int level, int winsBefore, int failures, EGamePlayMode expected)
    {
        // The levels just before the current one are won and the earlier ones lost. For level 12
        // with 4 wins, 1 to 7 are lost and 8 to 11 won.
        for (var before = 1; before < level; before++)
            Data.SetLevelInfos(before, isSuccess: before >= level - winsBefore, EGamePlayMode.kNormal, ELevelMode.kNormal);
        // Without the setting that follows, the mode is kNormal whatever the history says.
        Assert.Equal(EGamePlayMode.kNormal, Data.GetLevelGamePlayMode(level));
        LocalConfig.Current.Set("core segmentation", """{"enabled": true}""");

        // The mode is asked for anew before each failure, as it can become easier on the way: at
        // level 50 it drops to kHard after 5 failures and has reached kNormal after 9.
        for (var failure = 0; failure < failures; failure++)
            Data.SetLevelInfos(level, isSuccess: false, Data.GetLevelGamePlayMode(level), ELevelMode.kNormal);

        Assert.Equal(expected, Data.GetLevelGamePlayMode(level));
    }

    [Fact]
    public void Damaged_records_are_set_aside_and_the_rest_goes_on()
    {
        Data.SetCurId(12, saveToCloud: false);
        // The three texts cannot be read. The level number, which is stored apart from them, must
        // survive, and level 12 must still find its id 10012.
        Preferences.Current.SetText("levelInfos", "[{\"levelId\":");
        Preferences.Current.SetText("levelData", "garbage");
        Preferences.Current.SetText("infiniteLifeEnd", "tomorrow");

        _player.ComeBack();
        Data.SetLevelInfos(12, isSuccess: true, EGamePlayMode.kNormal, ELevelMode.kNormal);
        Assert.Equal((12, 10012, 0L), (Data.CurId, Data.GetCurConfigId(), Data.GetInfiniteLeftSeconds()));
        // The second damage goes under a key of its own, damaged2, so the text set aside first is
        // not overwritten.
        Preferences.Current.SetText("levelInfos", "damaged again");

        _player.ComeBack();
        Assert.Empty(Data.GetLevelInfos());
        Assert.Equal(
            ["[{\"levelId\":", "damaged again", "garbage", "tomorrow"],
            new[] { "levelInfos.damaged", "levelInfos.damaged2", "levelData.damaged", "infiniteLifeEnd.damaged" }.Select(key => Preferences.Current.GetText(key)));
    }

    static int[] Ids(int first, int last) => [.. Enumerable.Range(10000 + first, last - first + 1)];

    static LevelDefine[] Table(int count) => [.. Ids(1, count).Select(id => new LevelDefine { Id = id })];
}
