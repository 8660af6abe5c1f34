using Bench;
using Content;
using Game;

namespace Tests;

/// <summary>Sixty levels, of which the first nineteen came with the game.</summary>
public sealed class DeliveryTests : IDisposable
{
    const int Count = 60;

    readonly DirectoryInfo _root = Directory.CreateTempSubdirectory("levels-");
    /// <summary>
    /// Both lists share the same boards, but the challenge entries have no icon address, so a
    /// challenge has no picture.
    /// </summary>
    readonly LevelListService _lists = new(new()
    {
        _areaLevelList = new() { Levels = [.. Enumerable.Range(1, Count).Select(level => new LevelListEntry { AssetAddress = Board(level), IconAddress = Icon(level) })] },
        _challengeLevelList = new() { Levels = [.. Enumerable.Range(1, Count).Select(level => new LevelListEntry { AssetAddress = Board(level) })] },
    });

    /// <summary>
    /// The test framework builds the class anew for each case, so a test may damage or delete these
    /// files without harm to the next. The app here serves the packing alone and is gone before
    /// Start opens another.
    /// </summary>
    public DeliveryTests()
    {
        using var app = TestApp.New();
        var package = new Package();
        for (var level = 1; level <= Count; level++)
        {
            var (part, board) = (new Sprite(), SceneObject.Dormant($"{level}"));
            board.Add<SpriteRenderer>().Sprite = part;
            var bundle = package.Bundle($"board {level}", onServer: level > 19);
            bundle.Add("part", part);
            bundle.AddTemplate($"{level}", board, Board(level));
            package.Bundle($"icon {level}", onServer: level > 19).Add($"{level}", new Sprite(), Icon(level));
        }
        package.Write(Path.Combine(_root.FullName, "program"), Path.Combine(_root.FullName, "server"));
    }

    string Fetched => Path.Combine(_root.FullName, "player", "content");

    public void Dispose() => _root.Delete(recursive: true);

    /// <summary>
    /// From level 15 on, the ten levels that begin with the current one are fetched, less those
    /// that came with the game: 15 reaches to 24, 39 to 48. Level 14 fetches nothing, although its
    /// ten would reach to 23.
    /// </summary>
    [Theory]
    [InlineData(14, "")]
    [InlineData(15, "20-24")]
    [InlineData(19, "20-28")]
    [InlineData(21, "21-30")]
    [InlineData(39, "39-48")]
    public void Levels_are_fetched_before_the_player_comes_to_them(int level, string fetched)
    {
        using var app = Start(level);

        Resolve(app);

        var there = Enumerable.Range(20, Count - 19).Where(IsThere).ToArray();
        Assert.Equal(fetched, there.Length == 0 ? "" : $"{there[0]}-{there[^1]}");
        // Proves that there is no gap between first and last: for 20 to 24, 24 - 20 + 1 = 5. The
        // sign makes the sum 0 when nothing was fetched.
        Assert.Equal(there.Length, there.LastOrDefault() - there.FirstOrDefault() + Math.Sign(there.Length));
        bool IsThere(int number) => AddressablesUtility.HasAssetDownloaded(Board(number)) && AddressablesUtility.HasAssetDownloaded(Icon(number));
    }

    [Fact]
    public void What_broke_off_is_fetched_with_the_next_level()
    {
        using var app = Start(15);
        var file = Directory.GetFiles(Path.Combine(_root.FullName, "server"), "board_22-*").Single();
        File.Move(file, file + ".away");
        Resolve(app);
        // A file that is missing on the server stops neither the levels behind it nor the run as a
        // whole, since Resolve demands success.
        Assert.Equal([false, true], new[] { 22, 24 }.Select(level => AddressablesUtility.HasAssetDownloaded(Board(level))));
        File.Move(file + ".away", file);

        GameData.Instance.SetCurId(16, saveToCloud: false);
        Resolve(app);

        // Level 16 reaches to 25, so the six levels are 20 to 25, the one that failed among them.
        Assert.All(Enumerable.Range(20, 6), level => Assert.True(AddressablesUtility.HasAssetDownloaded(Board(level))));
    }

    [Theory]
    [InlineData("gone")]
    [InlineData("slow")]
    [InlineData("damaged")]
    public void A_level_that_cannot_come_is_played_at_once_on_a_board_of_the_device(string server)
    {
        using var app = Start(25);
        if (server == "gone")
            Directory.Delete(Path.Combine(_root.FullName, "server"), recursive: true);
        else if (server == "slow")
            app.Content.Server.BytesPerSecond = 10;
        else
            foreach (var file in Directory.GetFiles(Path.Combine(_root.FullName, "server")))
                File.WriteAllText(file, "noise");
        // Not awaited, so the fetch is still under way or failing while the boards are asked for.
        new LevelContentResolverFacade(new(), _lists, new LoaderRegistry()).ResolveAsync().Forget();

        Assert.Equal(("7", "7"), (Play(app, Boards(), 25, EGameMode.Area), Play(app, Boards(), 25, EGameMode.Challenges)));
    }

    [Fact]
    public void Who_comes_to_a_level_by_another_way_waits_for_its_board()
    {
        using var game = new RunningGame();
        var lists = RunningGame.Find<LevelListService>();
        // Needs a level whose board is not on the device yet, or there would be nothing to wait
        // for.
        var level = Enumerable.Range(20, 100).First(level => !AddressablesUtility.HasAssetDownloaded(lists.GetAssetAddress(level, EGameMode.Area)));
        var waits = 0;
        RunningGame.Find<ILoaderRegistry>().LoaderStarted += () => waits++;

        game.GoTo(level);

        Assert.Equal((lists.GetAssetAddress(level, EGameMode.Area), 1), (Preferences.Current.GetText("last_level_played_address"), waits));
        Assert.False(RunningGame.Find<ILoaderRegistry>().IsLoading());
    }

    [Fact]
    public void A_level_that_is_tried_again_keeps_its_board_though_its_own_has_come()
    {
        using var app = Start(25);
        var first = Play(app, Boards(), 25, EGameMode.Area);
        Resolve(app);

        Assert.Equal(first, Play(app, Boards(), 25, EGameMode.Area));
        Assert.Equal("25", Play(app, Boards(), 25, EGameMode.Challenges));
        Assert.Equal(["26", "25"], new[] { 26, 25 }.Select(level => Play(app, Boards(), level, EGameMode.Area)));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_fetched_board_that_was_damaged_later_gives_way_to_another_and_is_fetched_again(bool isCutOff)
    {
        using var app = Start(25);
        Resolve(app);
        var file = Directory.GetFiles(Fetched, "board_25-*").Single();
        var bytes = File.ReadAllBytes(file);
        // One flipped bit leaves the length as it was. The cut takes off the last nine bytes, the
        // flipped one included, so that case tests a short file.
        bytes[^5] ^= 1;
        File.WriteAllBytes(file, isCutOff ? bytes[..^9] : bytes);

        Assert.NotEqual("25", Play(app, Boards(), 25, EGameMode.Challenges));
        Resolve(app);

        Assert.Equal("25", Play(app, Boards(), 25, EGameMode.Challenges));
    }

    /// <param name="expected">Level 12 would stand in for itself.</param>
    [Theory]
    [InlineData(7, "8")]
    [InlineData(12, "2")]
    public void A_board_that_lacks_a_part_gives_way_to_another(int level, string expected)
    {
        using var app = Start(level);
        var file = Directory.GetFiles(Path.Combine(_root.FullName, "program"), $"board_{level}-*").Single();
        // The place is found from the file itself: the mark's length, plus 16, plus the number
        // that stands 8 bytes behind the mark. If that number were 100, the byte changed would lie
        // 116 behind the mark.
        var bytes = File.ReadAllBytes(file);
        // The first thing behind the index.
        bytes[BundleFile.StudioMark.Length + 16 + BitConverter.ToInt32(bytes, BundleFile.StudioMark.Length + 8)] ^= 1;
        File.WriteAllBytes(file, bytes);

        Assert.Equal([expected, expected], new[] { EGameMode.Area, EGameMode.Area }.Select(mode => Play(app, Boards(), level, mode)));
    }

    [Fact]
    public void Only_what_lies_around_the_last_level_stays_in_memory()
    {
        using var app = Start(1);
        var (boards, icons) = (Boards(), new LevelIconProvider(_lists, new()));
        foreach (var level in new[] { 1, 1, 2, 7 })
        {
            app.Await(boards.GetAssetAsync(level, EGameMode.Area));
            app.Await(icons.GetAssetAsync(level, EGameMode.Area));
        }
        // One board stays, that of the last level. Icons stay for a range around it: those of 2 to
        // 10 are loaded at level 7, while that of level 1, shown first, has been let go.
        Assert.Equal("7", InMemory("board"));
        Assert.Equal("2 3 4 5 6 7 8 9 10", InMemory("icon"));

        // Bundle and asset names must match those the constructor gave them.
        string InMemory(string kind) => string.Join(' ', Enumerable.Range(1, Count).Where(level => app.Content.IsLoaded($"{kind} {level}", $"{level}")));
    }

    [Fact]
    public void A_level_without_its_picture_wears_that_of_the_one_in_its_place()
    {
        using var app = Start(1);
        var icons = new LevelIconProvider(_lists, new());
        Assert.Equal(["18", "7", null], new[] { (18, EGameMode.Area), (25, EGameMode.Area), (18, EGameMode.Challenges) }
            .Select(level => app.Await(icons.GetAssetAsync(level.Item1, level.Item2))?.Name));
    }

    /// <summary>
    /// The results are fixed numbers, so a change to the selection shows here. They all lie within
    /// 1 to 19, the levels on the device, and none of these levels stands in for itself.
    /// </summary>
    [Fact]
    public void Every_level_always_has_the_same_stand_in() =>
        Assert.Equal([17, 6, 11, 12, 9, 15, 8, 10, 13, 16, 19], Enumerable.Range(1, 10).Append(21).Select(new LevelFallbackSelector().GetFallback));

    static string Board(int level) => $"boards/{level}";
    static string Icon(int level) => $"icons/{level}";

    /// <summary>
    /// The level is set only after the app and the player's configuration are open. The player
    /// folder begins without fetched content.
    /// </summary>
    App Start(int level)
    {
        var app = TestApp.New(out _, new AppOptions
        {
            ContentFolder = Path.Combine(_root.FullName, "program"),
            ContentServer = Path.Combine(_root.FullName, "server"),
            DataFolder = Path.Combine(_root.FullName, "player"),
        });
        TestPlayer.OpenConfig(Path.Combine(_root.FullName, "player"));
        GameData.Instance.SetCurId(level, saveToCloud: false);
        return app;
    }

    /// <summary>
    /// A new service for each call, so a choice that outlasts a play cannot have been kept in the
    /// service.
    /// </summary>
    LevelContentService Boards() => new(_lists, new PrefsManager(), new());

    /// <summary>
    /// A fetch that fails never meets the condition, so the wait runs out and the assertion fails.
    /// </summary>
    void Resolve(App app)
    {
        var resolved = new LevelContentResolverFacade(new(), _lists, new LoaderRegistry()).ResolveAsync();
        Assert.True(app.RunUntil(() => resolved.IsCompletedSuccessfully, 60));
    }

    // A moment must do.
    static string? Play(App app, LevelContentService boards, int level, EGameMode mode)
    {
        var board = boards.GetAssetAsync(level, mode);
        // Too short for a board to come from a slow server, so a service that waited for one would
        // fail here.
        Assert.True(app.RunUntil(() => board.IsCompleted, 0.2f));
        return board.Result?.Name;
    }
}
