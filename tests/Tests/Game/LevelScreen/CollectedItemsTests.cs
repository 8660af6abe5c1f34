/*
 * Checks the panel of counters for collected items: their order, when they appear and what cancels
 * that. The constructor builds a canvas, the panel and a dormant template, from which AddView
 * makes a counter for each key. Counters stay hidden until UnlockAppearAnimationsAsync is called,
 * and HasAppeared reads this from the state of their animator.
 */
using Game;

namespace Tests;

public sealed class CollectedItemsTests : IDisposable
{
    readonly App _app = TestApp.New();
    readonly ResourceCollectedPresenter _panel;
    readonly ResourceCollectedView _template;

    public CollectedItemsTests()
    {
        var canvas = new SceneObject("canvas", new RectTransform());
        canvas.Add<Canvas>();
        _panel = canvas.AddChild("panel", new RectTransform()).Add<ResourceCollectedPresenter>(panel => panel._holder = panel.Transform);
        var item = SceneObject.Dormant("item", RectTransform.At(0, 0, 100, 80));
        var animator = item.Add<Animator>(a => a._controller = new AnimatorController("item").State(new AnimationClip("Wait")).On("Appear", new("Appear")).On("Collect", new("Collect")));
        _template = item.Add<ResourceCollectedView>(view => (view._animator, view._amount) = (animator, item.Add<Text>()));
    }

    public void Dispose() => _app.Dispose();

    [Fact]
    public void Counters_wait_for_the_level_and_appear_in_the_order_of_their_weight()
    {
        var (light, heavy) = (_panel.AddView("decoration", _template, 0), _panel.AddView("chase", _template, 1));
        // The heavier counter comes first although it was added last. Two counters of 80 each make
        // the height of 160.
        Assert.Equal([heavy.Transform, light.Transform], _panel.Transform.Children);
        Assert.Equal(160f, _panel.GetLayoutHeight());
        _app.Run(2f);
        Assert.False(HasAppeared(heavy));

        _panel.UnlockAppearAnimationsAsync(useConditionalDelay: true).Forget();
        // The heavy counter appears between 1.7 and 2 seconds after the unlocking, and the light
        // one follows within the next 0.4.
        _app.Run(1.7f);
        Assert.False(HasAppeared(heavy));
        _app.Run(0.3f);
        Assert.Equal((true, false), (HasAppeared(heavy), HasAppeared(light)));
        _app.Run(0.4f);
        Assert.True(HasAppeared(light));

        _panel.UpdateView("decoration", 3, 10, useAnimation: true);
        _app.Run(0.1f);
        Assert.Equal(("3/10", "Collect"), (light._amount!.Value, light._animator!.State));
    }

    [Fact]
    public void A_counter_that_was_replaced_or_whose_screen_has_gone_never_appears()
    {
        _panel.AddView("chase", _template, 1);
        var second = _panel.AddView("chase", _template, 1);
        // Adding under a key already in use replaces the counter, so one view is left.
        Assert.Same(second, Assert.Single(_panel.Views).Value);
        var unlocking = _panel.UnlockAppearAnimationsAsync(useConditionalDelay: true);
        // Switching the panel off cancels the unlocking that still waits, and switching it on
        // again does not revive it.
        _panel.Object.SetActive(false);
        _panel.Object.SetActive(true);
        _app.Run(3f);
        Assert.True(unlocking.IsCanceled);
        Assert.False(HasAppeared(second));

        _panel.UnlockAppearAnimationsAsync(useConditionalDelay: false).Forget();
        // This counter is added after the unlocking and has to appear by itself, without another
        // call.
        var third = _panel.AddView("chase", _template, 1);
        _app.Run(0.1f);
        Assert.True(HasAppeared(third));
    }

    static bool HasAppeared(ResourceCollectedView view) => view._animator!.State == "Appear";
}
