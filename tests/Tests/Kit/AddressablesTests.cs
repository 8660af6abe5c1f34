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
        File.WriteAllText(Path.Combine(content.Player, "content"), "no folder");
        using var app = content.Start(out var log);

        var start = QuorvinVireo.Api.Initialize();
        Assert.True(app.RunUntil(() => start.IsCompleted));

        Assert.True(QuorvinVireo.Api.IsInitialized);
        Assert.Contains(log, entry => entry.Text.Contains("while checking and updating catalogs"));
    }

    [Fact]
    public void A_scene_comes_once_until_it_is_taken_away()
    {
        using var kit = new TestKit(pack: package => package.Bundle("streets").AddScene("street", SceneObject.Dormant("lamp")));

        var (first, second) = (Load("street"), Load("street"));
        Assert.Equal((true, false), (first, second));
        Assert.True(kit.App.Await(AddressablesSceneManager.UnloadSceneAsync("street")));
        Assert.Null(kit.App.Scenes.FindObject("lamp"));
        Assert.False(kit.App.Await(AddressablesSceneManager.UnloadSceneAsync("street")));
        Assert.True(Load("street"));
        Assert.False(Load("nowhere"));

        bool Load(string name) => kit.App.Await(AddressablesSceneManager.LoadSceneAsync(name, isAdditive: true)) != null;
    }
}
