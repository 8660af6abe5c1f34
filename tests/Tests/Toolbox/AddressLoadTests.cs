using Content;
using Toolbox;

namespace Tests;

public sealed class AddressLoadTests : IDisposable
{
    readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory("addresses");
    readonly App _app;

    public AddressLoadTests()
    {
        using (TestApp.New())
        {
            var package = new Package();
            foreach (var name in new[] { "ship", "train", "shipyard" })
                package.Bundle(name).Add(name, PackedFile.Of(name), $"Toys/{name}");
            package.Write(_folder.FullName, _folder.FullName);
        }
        _app = TestApp.New(out _, new AppOptions { ContentFolder = _folder.FullName, DataFolder = _folder.FullName });
    }

    static AssetBundleMgrV2 Loader => AssetBundleMgrV2.Instance;

    [Fact]
    public void What_was_loaded_stays_until_it_is_given_up_as_often()
    {
        var ship = Loader.Load<PackedFile>("toys/SHIP")!;
        Assert.Same(ship, Loader.Load<PackedFile>("Toys/ship"));
        Assert.Equal(["Toys/ship", "Toys/shipyard"], AssetBundleMgrV2.GetAssets("toys", "Ship").Order());

        Loader.UnloadAsset("Toys/ship");
        _app.Step();
        Assert.False(ship.IsDestroyed);
        Loader.UnloadAsset("Toys/ship");
        _app.Step();
        Assert.True(ship.IsDestroyed);
    }

    [Fact]
    public void Tasks_are_done_in_turn_and_a_list_is_complete_though_one_is_missing()
    {
        var come = new List<string>();
        IReadOnlyDictionary<string, Asset?>? all = null;
        Loader.AsyncLoad<PackedFile>("Toys/train", _ => throw new InvalidOperationException("broken window"));
        var dropped = Loader.AsyncLoad<PackedFile>("Toys/ship", file => come.Add(file!.Text));
        Assert.Equal([2, -1], Loader.AsyncLoad(["Toys/shipyard", "Toys/plane", "Toys/shipyard"], (done, total) => come.Add($"{done}/{total}"), loaded => all = loaded));
        Loader.LoadCancel(dropped);

        Assert.True(_app.RunUntil(() => all != null));

        Assert.Equal(["1/2", "2/2"], come);
        Assert.Equal(("shipyard", null), (((PackedFile)all!["Toys/shipyard"]!).Text, all["Toys/plane"]));

        all = null;
        Loader.AsyncLoad([], null, loaded => all = loaded);
        Assert.True(_app.RunUntil(() => all is { Count: 0 }));
    }

    public void Dispose()
    {
        _app.Dispose();
        _folder.Delete(recursive: true);
    }
}
