/*
 * Checks how LevelListService finds the board of a level: past the end of its list, after the
 * studio sends new lists, and for a player who comes from an older version. Init reads the
 * settings and the saved player data, so the tests put these in place first.
 */
using Game;
using Services;

namespace Tests;

public class LevelListTests
{
    /// <summary>
    /// Within the list the position is the level less one. Past the end it is a fixed place in the
    /// list, so these numbers must not change.
    /// </summary>
    [Theory]
    [InlineData(800, 800, 799)]
    [InlineData(801, 800, 380)]
    [InlineData(1600, 800, 619)]
    [InlineData(21, 20, 5)]
    [InlineData(3, 1, 0)]
    public void A_level_behind_the_end_of_the_list_always_has_the_same_board(int level, int count, int position) =>
        Assert.Equal(position, LevelListService.PositionOf(level, count));

    [Fact]
    public void The_studio_replaces_the_lists_only_both_at_once()
    {
        using var app = TestApp.New(out var log);
        var lists = new LevelListService(new()
        {
            _areaLevelList = new() { Levels = [new() { AssetAddress = "house" }] },
            _challengeLevelList = new() { Levels = [new() { AssetAddress = "rocket" }] },
        });
        string Boards() => $"{lists.GetAssetAddress(1, EGameMode.Area)} {lists.GetAssetAddress(1, EGameMode.Challenges)}";

        LocalConfig.Current.Set("normalLevelList", """{"levels": [{"assetAddress": "cat", "colors": 3}]}""");
        // Broken on purpose. The area list beside it is sound, yet neither is taken over, and one
        // error is logged.
        LocalConfig.Current.Set("challengeLevelList", """{"levels": [{]}""");
        lists.Init();
        Assert.Equal("house rocket", Boards());
        Assert.Single(log, entry => entry.Level == JournalLevel.Error);

        LocalConfig.Current.Set("challengeLevelList", """{"levels": [{"assetAddress": "cake"}]}""");
        lists.Init();
        Assert.Equal("cat cake", Boards());
        // Levels count from 1, so 0 has no entry.
        Assert.Equal((3, null), (lists.GetLevelEntry(1, EGameMode.Area)?.Colors, lists.GetLevelEntry(0, EGameMode.Area)));
    }

    [Theory]
    [InlineData(780, "780 781 782 783 784 785 786")]
    [InlineData(783, "780 101 102 103 104 105 786")]
    public void Who_went_far_in_an_older_version_keeps_the_boards_just_ahead(int current, string boards)
    {
        using var app = TestApp.New();
        Preferences.Current.SetInt("curId", current);
        // The older version had put other levels there.
        var ids = Enumerable.Range(0, 800).Select(index => index is >= 780 and < 785 ? 10101 + index - 780 : 10001 + index);
        Preferences.Current.SetText("levelData", $"[{string.Join(',', ids)}]");
        var lists = new LevelListService(new()
        {
            _areaLevelList = new() { Levels = [.. Enumerable.Range(1, 800).Select(level => new LevelListEntry { AssetAddress = $"{level}" })] },
        });

        // The first Init settles which boards are kept. At 780 the new list holds throughout, at
        // 783 the saved boards stay.
        lists.Init();
        // What the player does later changes nothing.
        GameData.Instance.SetCurId(790, saveToCloud: false);
        lists.Init();

        Assert.Equal(boards, string.Join(' ', Enumerable.Range(780, 7).Select(level => lists.GetAssetAddress(level, EGameMode.Area))));
    }
}
