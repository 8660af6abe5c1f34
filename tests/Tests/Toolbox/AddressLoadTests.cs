/*
 * Packs a few small bundles with their address tables into a temporary folder, then loads from
 * them by path. The constructor does this anew for each test: a short-lived application writes the
 * bundles, and a second one, kept in _app, reads them through Loader. Use counters show what is
 * held, including the bundles that others depend on.
 */
using Content;
using Newtonsoft.Json;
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
            foreach (var name in new[] { "ship", "train", "shipyard", "sea" })
                package.Bundle(name).Add(name, PackedFile.Of(name));
            package.Bundle("flags").Add("flags", new SpriteSet { _sprites = { ["red"] = new() { Name = "red" }, ["blue"] = new() { Name = "blue" } } });
            package.Write(_folder.FullName, _folder.FullName);
        }
        File.WriteAllText(Path.Combine(_folder.FullName, "AssetTypeConfig.Info"), """[{"AssetTypeList": ["Engine.PackedFile", "Engine.SpriteSet"]}]""");
        // The number after the bundle's name picks a type from the list above, 1 being the sprite
        // set. The last list names the items needed as well: shipyard needs 0 and 1, sea and ship.
        // No bundle is written for "till", so loading it gives null.
        File.WriteAllText(Path.Combine(_folder.FullName, "ArtConfig.Info"), JsonConvert.SerializeObject(new AssetBundleItem[]
        {
            new(0, "", "sea", 0, []),
            new(1, "Toys/ship", "ship", 0, [0]),
            new(2, "Toys/shipyard", "shipyard", 0, [0, 1]),
            new(3, "Toys/train", "train", 0, null),
            new(4, "Toys/red", "flags", 1, []),
            new(5, "Toyshop/till", "till", 0, []),
        }));
        _app = TestApp.New(out _, new AppOptions { ContentFolder = _folder.FullName, DataFolder = _folder.FullName });
    }

    static AssetBundleMgrV2 Loader => AssetBundleMgrV2.Instance;

    [Fact]
    public void Things_are_found_by_path_and_type_and_stay_until_they_are_forced_to_go()
    {
        var ship = Loader.Load<PackedFile>("toys/SHIP")!;
        Assert.Same(ship, Loader.Load<PackedFile>("Toys/ship"));
        Assert.NotNull(Loader.Load<Sprite>("Toys/RED"));
        // One sprite's path leads to its whole set, hence two sprites.
        Assert.Equal((2, 1), (Loader.LoadAll<Sprite>("Toys/red").Count, Loader.LoadAll<PackedFile>("Toys/shipyard").Count));
        Assert.Null(Loader.Load<PackedFile>("Toyshop/till"));
        // The folder must match as a whole, which keeps "Toyshop" out, while the name need only
        // begin alike. Case doesn't matter.
        Assert.Equal(["Toys/ship", "Toys/shipyard"], Loader.GetAssets("toys", "Ship"));

        Loader.UnloadAsset("Toys/ship");
        Assert.Equal((1, 1, 0), (Loader.GetUseCounter("SHIP"), Loader.GetUseCounter("sea"), Loader.GetUseCounter("train")));
        Loader.UnloadAsset("Toys/ship");
        Loader.UnloadAsset("Toys/ship");
        _app.Step();
        // One unload too many leaves the counter at 0 and not below. Even unused, the asset lives
        // on until it is forced out.
        Assert.Equal((0, false), (Loader.GetUseCounter("ship"), ship.IsDestroyed));
        Loader.UnloadAsset("Toys/ship", isForceUnload: true);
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
        // Paths named twice are loaded once, so the total is 2. The ids are those of the table,
        // with -1 for the unknown plane, which still counts as done and gets an entry with null.
        Assert.Equal([2, -1], Loader.AsyncLoad(["Toys/shipyard", "Toys/plane", "Toys/shipyard"], (done, total) => come.Add($"{done}/{total}"), loaded => all = loaded));
        // The ship's callback would have added its text to the list, which must hold the two steps
        // of progress alone.
        Loader.LoadCancel(dropped);

        Assert.True(_app.RunUntil(() => all != null));

        Assert.Equal(["1/2", "2/2"], come);
        Assert.Equal(("shipyard", null), (((PackedFile)all!["Toys/shipyard"]!).Text, all["Toys/plane"]));
        Assert.Equal((1, 1, 1), (Loader.GetUseCounter("shipyard"), Loader.GetUseCounter("ship"), Loader.GetUseCounter("sea")));

        all = null;
        // An empty list still reports back, with an empty result.
        Loader.AsyncLoad([], null, loaded => all = loaded);
        Assert.True(_app.RunUntil(() => all is { Count: 0 }));
    }

    public void Dispose()
    {
        // The application goes first, as its content and data lie in the folder deleted next.
        _app.Dispose();
        _folder.Delete(recursive: true);
    }
}
