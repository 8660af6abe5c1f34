/*
 * Checks the real packed content of the game, not a sample. One test fetches and opens all bundles
 * in the catalogue, the other asks which levels are there without any download.
 */
using Game;

namespace Tests;

public class PackedContentTests
{
    [Fact]
    public void Everything_that_was_packed_can_be_loaded()
    {
        using var app = TestApp.New(out var log);
        var bundles = app.Content.Catalogue.Bundles;
        var download = app.Content.Downloads.Fetch([.. bundles.Select(bundle => bundle.Name)]);
        Assert.True(app.RunUntil(() => download.IsDone, 60));

        Assert.NotEmpty(bundles);
        // Compares the number of loaded assets with the number the catalogue lists, so an asset
        // that can't be read shows up as a difference.
        Assert.All(bundles, bundle => Assert.Equal(bundle.Assets.Length, app.Content.Open(bundle.Name)!.LoadAll<Asset>().Count));
        Assert.Empty(log);
    }

    [Theory]
    [InlineData(EGameMode.Area)]
    [InlineData(EGameMode.Challenges)]
    public void The_first_levels_of_both_lists_come_with_the_game(EGameMode mode)
    {
        using var app = TestApp.New();
        var lists = new LevelListService(app.Content.Load<SoLevelListProvider>(SoLevelListProvider.Address));

        Assert.All(Enumerable.Range(1, 19), level => Assert.True(AddressablesUtility.HasAssetDownloaded(lists.GetAssetAddress(level, mode))));
        // The last level must still be missing, or the check above would also pass if everything
        // counted as downloaded.
        Assert.False(AddressablesUtility.HasAssetDownloaded(lists.GetAssetAddress(lists.GetLevelCount(mode), mode)));
    }
}
