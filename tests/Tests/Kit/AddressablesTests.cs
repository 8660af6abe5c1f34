/*
 * Checks how the kit starts, downloads and loads scenes against content that the tests pack
 * themselves. Calls are asynchronous and finish only while the app runs, so each is awaited
 * through the app or by running it until the task is complete. The label test packs with one app
 * and downloads with another, whose player folder starts out empty.
 */
using Content;
using Kit;

namespace Tests;

public class AddressablesTests
{
    [Fact]
    public void The_kit_starts_though_newer_content_cannot_be_stored()
    {
        using var content = new SampleContent();
        content.PackNewOnServer("new");
        Directory.CreateDirectory(content.Player);
        // A file now stands where the content folder would have to be, so storing the newer
        // content fails. The start must still finish, and only log the failure.
        File.WriteAllText(Path.Combine(content.Player, "content"), "no folder");
        using var app = content.Start(out var log);

        var start = QuorvinVireo.Api.Initialize();
        Assert.True(app.RunUntil(() => start.IsCompleted));

        Assert.True(QuorvinVireo.Api.IsInitialized);
        Assert.Contains(log, entry => entry.Text.Contains("while checking and updating catalogs"));
    }

    /// <summary>
    /// The bundles are labelled a: sea, b: sea and snow, c: snow. Union takes all three and
    /// Intersection just b, while a label that nothing carries empties the intersection. UseFirst
    /// passes over "gone" and takes snow, which gives b and c and leaves sea unused.
    /// </summary>
    [Theory]
    [InlineData(MergeMode.Union, "sea snow", "a b c")]
    [InlineData(MergeMode.Intersection, "sea snow", "b")]
    [InlineData(MergeMode.Intersection, "sea gone", "")]
    [InlineData(MergeMode.UseFirst, "gone snow sea", "b c")]
    public void Several_labels_bring_what_they_mean_together(MergeMode mode, string labels, string expected)
    {
        var folder = Directory.CreateTempSubdirectory();
        var (bundles, server) = (Path.Combine(folder.FullName, "bundles"), Path.Combine(folder.FullName, "server"));
        using (TestApp.New())
        {
            var package = new Package();
            package.Bundle("a", onServer: true).Add("thing", PackedFile.Of("a"), "a/thing", "sea");
            package.Bundle("b", onServer: true).Add("thing", PackedFile.Of("b"), "b/thing", "sea", "snow");
            package.Bundle("c", onServer: true).Add("thing", PackedFile.Of("c"), "c/thing", "snow");
            package.Write(bundles, server);
        }
        using (var app = TestApp.New(out _, new AppOptions { ContentFolder = bundles, ContentServer = server, DataFolder = Path.Combine(folder.FullName, "player") }))
        {
            Assert.Equal(expected != "", app.Await(AddressablesService.DownloadDependenciesAsync(labels.Split(' '), mode)));
            // A bundle with nothing left to download has size 0, so this lists exactly what was
            // fetched.
            Assert.Equal(expected, string.Join(' ', new[] { "a", "b", "c" }.Where(bundle => app.Content.Downloads.SizeOf(bundle) == 0)));
        }
        folder.Delete(recursive: true);
    }

    [Fact]
    public void A_scene_comes_once_until_it_is_taken_away()
    {
        using var kit = new TestKit(pack: package => package.Bundle("streets").AddScene("street", SceneObject.Dormant("lamp")));

        // The loads run one after the other. The second finds the scene already there and returns
        // null, which Load turns into false.
        var (first, second) = (Load("street"), Load("street"));
        Assert.Equal((true, false), (first, second));
        Assert.True(kit.App.Await(AddressablesSceneManager.UnloadSceneAsync("street")));
        Assert.Null(kit.App.Scenes.FindObject("lamp"));
        // A second unload has nothing to take away and says so, after which the scene can be
        // loaded again.
        Assert.False(kit.App.Await(AddressablesSceneManager.UnloadSceneAsync("street")));
        Assert.True(Load("street"));
        Assert.False(Load("nowhere"));

        bool Load(string name) => kit.App.Await(AddressablesSceneManager.LoadSceneAsync(name, isAdditive: true)) != null;
    }
}
