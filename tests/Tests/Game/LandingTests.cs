/*
 * Checks how AToBAggregator treats two subscribers that share the key "coins". Both are made after
 * the client container is registered, and the app takes a step after they are made or destroyed,
 * before the aggregator is asked.
 */
using Autofac;
using Game;

namespace Tests;

public class LandingTests
{
    [Fact]
    public void The_latest_target_of_a_key_counts_and_each_goes_alone()
    {
        using var app = TestApp.New();
        using var client = Client();
        var aggregator = client.Resolve<AToBAggregator>();
        var landed = new List<string>();
        var (first, second) = (Counter("first"), Counter("second"));
        app.Step();
        aggregator.FireAToBCompleted("coins");
        aggregator.FireAToBCompleted("Coins");
        // The two calls together land once on each subscriber. Firing by transform then adds two
        // more, which makes 4.
        Assert.Equal(["first", "second"], landed);
        Assert.Equal(second.Transform, aggregator.GetTargetById("coins"));
        aggregator.FireAToBCompleted(second.Transform);
        Assert.Equal(4, landed.Count);

        // With the first gone the key still leads to the second; it is given up once both are
        // gone.
        first.Destroy();
        app.Step();
        Assert.True(aggregator.TryGetTargetById("coins", out var target) && target == second.Transform);
        second.Destroy();
        app.Step();
        Assert.False(aggregator.HadTarget("coins"));

        AToBTargetSubscriber Counter(string name) => new SceneObject(name).Add<AToBTargetSubscriber>(subscriber =>
        {
            subscriber._id = "coins";
            subscriber._aToBCompleted.Add(() => landed.Add(name));
        });
    }

    static IContainer Client()
    {
        var services = new ContainerBuilder();
        new ClientInstaller().InstallBindings(services);
        var client = services.Build();
        ScopeRegistry.Instance.RegisterScope(ClientInstaller.SCOPE_NAME, client);
        return client;
    }
}
