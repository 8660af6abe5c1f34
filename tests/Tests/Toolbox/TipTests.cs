/*
 * Shows short messages in three ways: one after another, several at once from a pool, and sliding
 * in from fixed slots. Tips are copies of one dormant template, put under a root whose children
 * the tests read as text, height and opacity. The two small classes at the end fill in a copy's
 * text, which their base classes leave to them. Time passes through the app's clock, so a test
 * decides when a tip rises, fades or makes room.
 */
using System.Globalization;
using Toolbox;

namespace Tests;

public sealed class TipTests : IDisposable
{
    readonly Sheet _sheet = new();
    readonly SceneObject _template = SceneObject.Dormant("tip", RectTransform.At(0, 40, 100, 50));

    public TipTests() => _template.Add<Text>();

    public void Dispose() => _sheet.Dispose();

    [Fact]
    public void Tips_come_one_after_another_rise_and_are_whole_again_the_next_time()
    {
        var tips = _sheet.Root.Add<Tips>(t => (t.preObj, t.root, t.pooledAmount, t.lifeTime) = (_template, _sheet.Root.Transform, 1, 0.5f));
        foreach (var text in new[] { "a", "b", "c" })
            tips.Show(text);
        _sheet.App.Run(0.4f);
        // After 0.4 of its 0.5 seconds the first tip has not moved yet, and the others wait.
        Assert.Equal(["a at 40"], Shown());
        // Frames go on with the clock at a standstill, so the tips meet a time in which nothing
        // passes.
        _sheet.App.Clock.Scale = 0f;
        _sheet.App.Run(0.3f);
        _sheet.App.Clock.Scale = 1f;
        _sheet.App.Run(0.5f);
        Assert.NotEqual("a at 40", Assert.Single(Shown()));
        _sheet.App.Run(1.3f);
        Assert.Equal("c at 40", Shown()[^1]);
        // The pool starts with one copy, so a tip can get one that has risen and faded before. It
        // must begin at 40 and fully opaque.
        Assert.Equal(1f, _sheet.Root.Transform.Children[^1].Object.Get<CanvasGroup>()!.Opacity);
        _sheet.App.Run(2.5f);
        Assert.Empty(Shown());

        List<string> Shown() => [.. _sheet.Root.Transform.Children.Select(tip => $"{tip.Object.Get<Text>()!.Value} at {MathF.Round(tip.LocalPosition.Y)}")];
    }

    /// <summary>
    /// A locked pool of two shows two of the three tips; an unlocked one makes a third copy.
    /// </summary>
    [Theory]
    [InlineData(true, 2)]
    [InlineData(false, 3)]
    public void Tips_at_once_are_as_many_as_there_may_be_copies(bool isLocked, int seen)
    {
        _template.Transform.SetParent(_sheet.Root.Transform, keepWorld: false);
        _template.SetActive(false);
        // Show before Init has no template to copy and must simply do nothing.
        TipManager.Instance.Show("without a template");
        TipManager.Instance.Init(_template, pooledAmount: 2, isLocked);
        // The second round finds copies that are used up, and has to give the same heights and
        // opacities as the first.
        for (var round = 0; round < 2; round++)
        {
            foreach (var text in new[] { "a", "b", "c" })
                TipManager.Instance.Show(text);
            Assert.Equal(Enumerable.Repeat("40 1.0", seen), Shown());
            _sheet.App.Run(0.5f);
            Assert.Equal(Enumerable.Repeat("140 0.5", seen), Shown());
            _sheet.App.Run(0.6f);
            Assert.Empty(Shown());
        }

        // The template hangs under the same root but is inactive, so the filter leaves it out.
        // Heights are rounded to tens, which allows for a frame more or less.
        List<string> Shown() => [.. _sheet.Root.Transform.Children
            .Where(static tip => tip.Object.IsActive)
            .Select(static tip => string.Create(CultureInfo.InvariantCulture, $"{MathF.Round(tip.LocalPosition.Y / 10) * 10} {tip.Object.Get<Text>()!.Color.A:F1}"))];
    }

    [Fact]
    public void Each_slot_has_one_sliding_tip_at_a_time()
    {
        Transform[] slots = [_sheet.Add("upper", -300, 100, 10, 10).Transform, _sheet.Add("lower", -300, 0, 10, 10).Transform];
        var root = _sheet.Root.AddChild("root", RectTransform.Filling()).Transform;
        var tips = _sheet.Root.Add<SlidingTips>(t =>
            (t.left2RightPreObj, t.right2LeftPreObj, t.left2RightPoses, t.root, t.lifeTime) = (_template, _template, [.. slots], root, 1f));
        foreach (var text in new[] { "a", "b", "c" })
            tips.ShowLeft2Right(text);
        // No places were given for this direction, so the tip is dropped without disturbing the
        // others.
        tips.ShowRight2Left("without a slot");
        _sheet.App.Run(0.5f);
        // Two slots hold two tips, and c waits until one is free.
        Assert.Equal(["a", "b"], Shown());
        Assert.Equal([0f, 100f], root.Children.Select(tip => MathF.Round(tip.LocalPosition.Y)).Order());
        // Half of the lifetime has carried them 500 to the right of their slot at -300.
        Assert.All(root.Children, tip => Assert.Equal(200f, tip.LocalPosition.X, 0.01f));
        _sheet.App.Run(0.6f);
        Assert.Equal(["c"], Shown());
        _sheet.App.Run(1.2f);
        Assert.Empty(Shown());

        List<string> Shown() => [.. root.Children.Select(tip => tip.Object.Get<Text>()!.Value)];
    }

    sealed class Tips : TipMgr
    {
        /// <summary>
        /// The info must be a string, as anything else fails in the cast.
        /// </summary>
        protected override void SetTipCtx(Transform tip, object info) => tip.Object.Get<Text>()!.Value = (string)info;
    }

    sealed class SlidingTips : SliderTipMgr
    {
        protected override void SetLeft2RightCtx(Transform tip, object info) => tip.Object.Get<Text>()!.Value = (string)info;
        protected override void SetRight2LeftCtx(Transform tip, object info) => SetLeft2RightCtx(tip, info);
    }
}
