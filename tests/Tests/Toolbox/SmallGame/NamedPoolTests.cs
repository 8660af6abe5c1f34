/*
 * Checks pools that lend copies of a template: how weights are shared out, when a copy counts as
 * free, how a template is chosen by weight, and how KvrPoolManager keeps pools by name. A copy is
 * lent by switching it on and is free again once it is switched off, so the tests return copies
 * with SetActive. Problems are reported in the log, which is read along with the results.
 */
using Toolbox;
using static Toolbox.Pool;

namespace Tests;

public class NamedPoolTests
{
    /// <summary>
    /// A "!" marks a locked weight. The rest up to 100 is divided evenly among the open ones, and
    /// what doesn't divide goes to the first: 100 - 60 = 40 gives 14, 13 and 13. Old open weights
    /// don't count. Without open ones nothing changes, even if the sum is just 80.
    /// </summary>
    [Theory]
    [InlineData("0 0 0", "34 33 33")]
    [InlineData("!50 0 0", "50 25 25")]
    [InlineData("7 !60 7 7", "14 60 13 13")]
    [InlineData("!40 !40", "40 40")]
    public void Open_weights_share_what_the_locked_ones_leave(string before, string after)
    {
        var settings = new PoolSettings
        {
            MultiPoolPrefabsList = [.. before.Split(' ').Select(weight => new MultiPoolPrefab(null, int.Parse(weight.TrimStart('!')), weight[0] == '!'))],
        };
        Assert.Equal(after, string.Join(' ', settings.RecalculateWeights().MultiPoolPrefabsList.Select(item => item.Weight)));
    }

    [Fact]
    public void A_pool_lends_each_copy_until_it_is_switched_off_and_makes_good_for_destroyed_ones()
    {
        using var app = TestApp.New(out var log);
        var settings = new PoolSettings { Name = "coins", SinglePoolPrefab = SceneObject.Dormant("coin").With<Particles>(), Size = 2 };
        var pool = new PoolGeneric<Particles>(settings);
        var (first, second) = (pool.GetPooledObject(new Vector3(1, 2, 3))!, pool.GetPooledObject()!);
        Assert.Equal((true, new Vector3(1, 2, 3)), (first.IsActive, first.Transform.Position));
        Assert.NotSame(first, second);
        var drawer = new SceneObject("drawer");
        first.Transform.SetParent(drawer.Transform);
        drawer.SetActive(false);
        // The first copy is hidden by its parent but still switched on itself, so it counts as
        // lent. GetHierarchyPooledObject looks at the effective state instead and gives it out.
        Assert.Null(pool.GetPooledObject());
        Assert.Same(first, pool.GetHierarchyPooledObject());

        second.SetActive(false);
        Assert.Same(second, pool.GetPooledComponent()!.Object);
        Assert.Empty(log);
        first.DestroyNow();
        // A destroyed copy leaves a gap in the list. The pool fills it with a new one and logs a
        // single warning, whereas the calls before left the log empty.
        Assert.False(pool.GetPooledObject()!.IsDestroyed);
        Assert.Equal(JournalLevel.Warning, Assert.Single(log).Level);

        // Both copies are lent at this point, so asking for three at once makes the pool grow: 2 +
        // 3 = 5.
        Assert.Equal((3, 5), (pool.GetPooledComponents(3).Length, pool.PooledObjects.Count));
        pool.ReturnToPoolEverything();
        Assert.DoesNotContain(pool.PooledObjects, item => item.IsActive);
    }

    /// <summary>
    /// The weights 30 and 60 cover the numbers 1 to 30 and 31 to 90, each upper end included. 95
    /// lies beyond both, so the first template is used and the log tells of it.
    /// </summary>
    [Theory]
    [InlineData(30, "a", false)]
    [InlineData(31, "b", false)]
    [InlineData(95, "a", true)]
    public void Templates_come_as_often_as_they_weigh(int number, string name, bool isBeyond)
    {
        using var app = TestApp.New(out var log);
        app.Random = new Loaded(number);
        var pool = new Pool(new() { Type = PoolType.Multi, MultiPoolPrefabsList = [new(SceneObject.Dormant("a"), 30), new(SceneObject.Dormant("b"), 60)], AutoSizeIncrement = true });
        Assert.StartsWith(name, pool.GetPooledObject()!.Name);
        Assert.Equal(isBeyond, log.Any(entry => entry.Text.Contains($"({number}) is out of weights")));
    }

    [Fact]
    public void The_pools_of_a_scene_are_found_by_name_and_keep_it()
    {
        using var app = TestApp.New(out var log);
        // Without a manager in the scene the call gives null and a message in place of an
        // exception.
        Assert.Null(KvrPoolManager.AddPool(new PoolSettings()));
        Assert.Contains("Please, add KvrPoolManager", Assert.Single(log).Text);

        var coin = SceneObject.Dormant("coin").With<Particles>();
        new SceneObject("pools").Add<KvrPoolManager>(m => m._pools = [new() { Name = "coins", SinglePoolPrefab = coin, Size = 3 }]);
        var coins = KvrPoolManager.GetPoolByName("coins")!;
        Assert.Equal((3, KvrPoolManager.ObjectsContainerTransform), (coins.PooledObjects.Count, coins.PooledObjects[0].Transform.Parent));
        // A name that is taken gives back the pool already there, so the caller can go on with it.
        Assert.Same(coins, KvrPoolManager.AddPool(new PoolSettings { Name = "coins", SinglePoolPrefab = coin }));
        Assert.Contains("Name \"coins\" already exists", log[^1].Text);

        Assert.NotNull(KvrPoolManager.AddPool<Particles>(new() { Name = "sparks", SinglePoolPrefab = coin }));
        Assert.NotNull(KvrPoolManager.GetPoolByName<Particles>("sparks"));
        // The pool exists, but holds another component type, which gives null just as an unknown
        // name would.
        Assert.Null(KvrPoolManager.GetPoolByName<Camera>("sparks"));

        var lent = coins.GetPooledObject(new PooledObjectSettings(Activate: true) { Parrent = new SceneObject("table").Transform })!;
        KvrPoolManager.Unload();
        // Unload calls lent copies home: the one under the table is switched off and hangs on the
        // container again.
        Assert.Equal((false, KvrPoolManager.ObjectsContainerTransform), (lent.IsActive, lent.Transform.Parent));
        KvrPoolManager.DestroyPool(coins);
        Assert.False(KvrPoolManager.PoolExists("coins"));
    }

    sealed class Loaded(int number) : Random
    {
        /// <summary>
        /// The range is ignored, which lets a test hand in a number beyond the sum of the weights.
        /// </summary>
        public override int Next(int minValue, int maxValue) => number;
    }
}
