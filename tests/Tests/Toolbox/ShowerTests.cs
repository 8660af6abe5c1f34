/*
 * Runs the same tests against two coin effects, UICurrencyCollect and UICollectibleFlyToTarget.
 * Burst and Stream set up one of them and return a delegate of the same form, which starts a
 * number of coins and adds a name to _told when the effect calls back. The coins are children of
 * _effect, next to their switched-off template, so a child count of 1 means that no coin is left.
 */
using Toolbox;

namespace Tests;

public sealed class ShowerTests : IDisposable
{
    readonly Sheet _sheet = new();
    readonly List<string> _told = [];
    readonly SceneObject _counter;
    readonly SceneObject _effect;
    readonly SceneObject _coin;

    public ShowerTests()
    {
        _counter = _sheet.Add("counter", 200, 500, 100, 50);
        _effect = _sheet.Add("effect", 0, 0, 10, 10);
        _coin = _sheet.Add("coin", 0, 0, 40, 40, _effect);
        _coin.SetActive(false);
    }

    public void Dispose() => _sheet.Dispose();

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Coins_land_on_their_counter_wherever_it_is_and_the_end_is_told_once(bool isBurst)
    {
        var play = isBurst ? Burst() : Stream();
        // By chance a few of them may land together, but never all.
        play(8, "all");
        _sheet.App.Run(0.4f);
        // This coin, the youngest at the moment, is watched to its end below. The counter is then
        // moved in mid-flight, and the coins must still arrive.
        var coin = _effect.Transform.Children[^1];
        ((RectTransform)_counter.Transform).AnchoredPosition = new(-100, 600);
        Assert.True(_sheet.App.RunUntil(() => _effect.Transform.ChildCount < 8));
        // Some coins have landed by now, but the end may be told just after the last of them.
        Assert.Empty(_told);
        Assert.True(_sheet.App.RunUntil(() => coin.IsDestroyed));
        // The extra second gives a repeated callback time to show, which Single would refuse.
        _sheet.App.Run(1f);
        Assert.Equal(("all", 1), (Assert.Single(_told), _effect.Transform.ChildCount));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Whoever_waits_for_coins_goes_on_though_they_never_land(bool isBurst)
    {
        var play = isBurst ? Burst() : Stream();
        play(0, "none");
        // Nothing flies for a count of 0, so the callback must come within the call itself, or its
        // caller would wait forever.
        Assert.Equal(["none"], _told);
        play(3, "first");
        _sheet.App.Run(0.1f);
        play(3, "second");
        _sheet.App.Run(0.1f);
        _effect.SetActive(false);
        // Started on a switched-off object, where no coin could move, the callback is due at once.
        // The two interrupted rounds must have been told as well, each before the next.
        play(3, "hidden");
        Assert.Equal(["none", "first", "second", "hidden"], _told);
        _effect.SetActive(true);
        _sheet.App.Run(2f);
        // Switching the effect on again must neither repeat a callback nor leave coins of the
        // broken rounds behind.
        Assert.Equal((4, 1), (_told.Count, _effect.Transform.ChildCount));
    }

    Action<int, string> Burst()
    {
        var burst = _effect.Add<UICurrencyCollect>(b =>
        {
            (b._prefab, b._startTarget, b._collectTarget) = (_coin.Transform, _effect.Transform, _counter.Transform);
            (b._range, b._timeToStop, b._minTimeToCollect, b._maxTimeToCollect) = (1f, 0.2f, 0.3f, 0.6f);
        });
        return (count, name) =>
        {
            // This effect takes its number from a field, not from the call, so it has to be set
            // before each start.
            burst.cnt = count;
            burst.PlayCurrencyFly(() => _told.Add(name));
        };
    }

    Action<int, string> Stream()
    {
        var stream = _effect.Add<UICollectibleFlyToTarget>(s =>
            (s._coinTemplate, s._spawnPoint, s._target) = (_coin, (RectTransform)_effect.Transform, (RectTransform)_counter.Transform));
        return (count, name) => stream.SpawnAndFly(count, () => _told.Add(name));
    }
}
