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
        Assert.All(bundles, bundle => Assert.Equal(bundle.Assets.Length, app.Content.Open(bundle.Name)!.LoadAll<Asset>().Count));
        Assert.Empty(log);
    }
}
