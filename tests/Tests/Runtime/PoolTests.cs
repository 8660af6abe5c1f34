/*
 * Exercises the pools that lend out copies of a template or items from a factory and take them
 * back for the next user. The scene object tests go through PoolManager, spawning and releasing
 * copies and moving the app's clock where a release is delayed. Coin records the calls a pooled
 * component receives, so that their order can be compared as a string.
 */
using Runtime;

namespace Tests;

public class PoolTests
{
    [Fact]
    public void Copies_are_used_again_and_told_of_it()
    {
        using var app = TestApp.New();
        var template = SceneObject.Dormant("coin");
        template.Add<Coin>();
        var pool = PoolManager.Instance;
        pool.WarmPool(template, 1);

        var coin = pool.SpawnObject(template, new(1, 2, 3));
        Assert.Equal(new(1, 2, 3), coin.Transform.Position);
        Assert.NotSame(coin, pool.SpawnObject(template));
        // The release is due after 0.5 seconds: the coin is still active at 0.4 and put away by
        // 0.6.
        Assert.True(pool.ReleaseObject(coin, 0.5f));
        app.Run(0.4f);
        Assert.True(coin.IsActive);
        app.Run(0.2f);
        Assert.False(coin.IsActive);

        Assert.Same(coin, pool.SpawnObject(template));
        // Warming the pool leaves no mark; the three signs stand for the first spawn, the release
        // and the second spawn.
        Assert.Equal("+-+", coin.Get<Coin>()!.Moves);
        // The template was never lent out by the pool, so it is turned away.
        Assert.False(pool.ReleaseObject(template));
    }

    [Fact]
    public void Free_items_take_turns_in_the_order_in_which_they_were_made()
    {
        using var app = TestApp.New();
        var made = 0;
        var pool = new ObjectPool<string>(() => $"{++made}", 3);
        string[] first = [pool.GetItem(), pool.GetItem(), pool.GetItem()];
        // Three items are made in advance, and the search moves on before it takes one, so it
        // begins with the second and comes to the first last.
        Assert.Equal(["2", "3", "1"], first);
        foreach (var item in first.Reverse())
            pool.ReleaseItem(item);
        // The order of release has no influence on the turns. With the three lent out again, the
        // fourth request makes a new item.
        Assert.Equal(["2", "3", "1", "4"], [pool.GetItem(), pool.GetItem(), pool.GetItem(), pool.GetItem()]);
    }

    [Fact]
    public void A_late_release_doesn_t_take_a_copy_from_its_next_user()
    {
        using var app = TestApp.New();
        var template = SceneObject.Dormant("coin");
        var pool = PoolManager.Instance;
        var coin = pool.SpawnObject(template);
        // This release is still pending when the next line returns the coin at once. It has to
        // lapse, or it would put the coin away one second later under its new user.
        pool.ReleaseObject(coin, 1f);
        pool.ReleaseObject(coin);
        Assert.Same(coin, pool.SpawnObject(template));
        app.Run(2f);
        Assert.True(coin.IsActive);
    }

    [Fact]
    public void Copies_that_were_destroyed_are_replaced()
    {
        using var app = TestApp.New();
        var template = SceneObject.Dormant("coin");
        var pool = PoolManager.Instance;
        // One copy is destroyed while it rests in the pool, the other while it is lent out. The
        // pool still accepts the lent one, but must not hand out either of them again.
        var (rested, lent) = (pool.SpawnObject(template), pool.SpawnObject(template));
        pool.ReleaseObject(rested);
        rested.Destroy();
        lent.Destroy();
        app.Step();
        Assert.True(pool.ReleaseObject(lent));

        Assert.True(pool.SpawnObject(template).IsActive);
    }

    sealed class Coin : Component, IPooled
    {
        public string Moves { get; private set; } = "";
        public void OnSpawned() => Moves += "+";
        public void OnDespawned() => Moves += "-";
    }
}
