/*
 * Plays with single widgets the way a user or a game would: starting and breaking off animations,
 * tapping, dragging, and moving fingers. A test adds the widget to an object on the sheet, acts on
 * it, runs frames and then compares what can be seen. Several tests break in on a running
 * animation, because its values and callbacks must come out right even then.
 */
using Toolbox;

namespace Tests;

public sealed class ToolboxWidgetTests : IDisposable
{
    readonly Sheet _sheet = new();

    public void Dispose() => _sheet.Dispose();

    [Fact]
    public void A_number_runs_to_its_end_in_whole_steps()
    {
        var text = _sheet.Add("text", 0, 0, 100, 50).Add<Text>();
        var counter = text.Object.Add<TextCounterAnimator>(c => c._texts = [text]);
        _sheet.App.Step();
        Assert.Equal("0/100", text.Value);
        counter.Play(0, 50, 100);
        _sheet.App.Run(0.5f);
        // The second Play takes over from the count to 50, which must not go on writing to the
        // text.
        counter.Play(0, 3, 100);
        var seen = new List<string>();
        for (var i = 0; i < 65; i++, _sheet.App.Step())
            if (seen.LastOrDefault() != text.Value)
                seen.Add(text.Value);
        // Values left over from the first count are skipped up to the new start; from there no
        // whole number may be missing or come twice.
        Assert.Equal(["0/100", "1/100", "2/100", "3/100"], seen.SkipWhile(value => value != "0/100"));
    }

    [Fact]
    public void Only_the_latest_hint_pulses_and_what_pulses_along_follows()
    {
        var (first, second, along) = (Hint("first"), Hint("second"), _sheet.Add("along", 0, 0, 10, 10).Transform);
        first.Play(along);
        _sheet.App.Run(0.4f);
        Assert.InRange(along.LocalScale.X, 1.01f, 1.1f);
        // Starting another hint stops the first and sets both it and what pulsed along back to a
        // scale of 1.
        second.Play();
        _sheet.App.Run(0.4f);
        Assert.Equal((1f, 1f, false), (first.Transform.LocalScale.X, along.LocalScale.X, first.IsPlaying));
        // Without immediate the pulse is played to its end: still running after 0.4 seconds, over
        // and back at 1 a second later.
        second.Stop(immediate: false);
        _sheet.App.Run(0.4f);
        Assert.True(second.IsPlaying);
        _sheet.App.Run(1f);
        Assert.Equal((1f, false), (second.Transform.LocalScale.X, second.IsPlaying));

        PropScaleTutorial Hint(string name) => _sheet.Add(name, 0, 0, 10, 10).Add<PropScaleTutorial>();
    }

    [Fact]
    public void A_panel_slides_out_and_in_and_tells_each_end_once()
    {
        var panel = _sheet.Add("panel", 30, 0, 10, 10);
        var slide = panel.Add<UIAnimInOrOut>(s => s._posOffset = new(500, 0));
        var told = "";
        slide.MoveOut(tween: true, () => told += "out ", hide: true);
        _sheet.App.Run(0.6f);
        Assert.Equal(("out ", false), (told, panel.IsActive));
        slide.MoveIn(tween: true, () => told += "in ", show: true);
        _sheet.App.Run(0.2f);
        // The panel is switched off in the middle of sliding in. The callback of that slide must
        // still come once, before that of the immediate move, and the panel must end at its own
        // place, 30.
        panel.SetActive(false);
        slide.MoveIn(tween: false, () => told += "at once ", show: true);
        Assert.Equal(("out in at once ", 30f), (told, ((RectTransform)panel.Transform).AnchoredPosition.X));
    }

    [Fact]
    public void What_is_out_of_reach_is_grey_by_its_colours_or_by_another_picture()
    {
        var (button, icon, mark) = (_sheet.Add("button", 0, 0, 10, 10), _sheet.Add("icon", 0, 0, 10, 10), _sheet.Add("mark", 0, 0, 10, 10));
        icon.Transform.SetParent(button.Transform);
        var (coloured, grey) = (new Sprite(), new Sprite());
        // The icon has a grey picture of its own, so its sprite is exchanged and its IsGrey stays
        // false. The button has no such pair and is greyed by colour, and the mark is hidden as
        // long as that lasts.
        var state = button.Add<ZynGrey>(g => (g._spritePairs, g._gameObjectsToHide) = ([new() { Image = icon.Get<Image>(), NormalSprite = coloured, GreySprite = grey }], [mark]));
        Assert.Equal((true, false, grey, false), Seen());
        state.SetGrey(false);
        Assert.Equal((false, false, coloured, true), Seen());

        (bool, bool, Sprite?, bool) Seen() => (button.Get<Image>()!.IsGrey, icon.Get<Image>()!.IsGrey, icon.Get<Image>()!.Sprite, mark.IsActive);
    }

    [Fact]
    public void A_model_follows_the_finger_and_a_drag_is_no_tap()
    {
        new SceneObject("root", new RectTransform()).Add<Runtime.UIRoot2d>(r => r._uiCam = _sheet.Camera);
        var (view, model, taps) = (_sheet.Add("view", 0, 0, 300, 300), new SceneObject("model").Transform, 0);
        var rotator = view.Add<UIDragRotator>(r => (r._rotPoint, r._isWorldSpace, r._rotParams) = (model, true, new(1e4f)));
        // The tap counts once; the drag after it turns the model and must not count as a second
        // click.
        rotator.onClick.Add(() => taps++);
        _sheet.Tap(view);
        _sheet.Drag(view, new(60, 0));
        Assert.Equal(1, taps);
        Assert.True(-model.Forward.X > 0.1f);
    }

    /// <summary>
    /// Pages rest at 0, 0.5 and 1, so the border between the first two is 0.25: 0.3 goes on to 0.5,
    /// and 0.2 falls back to 0.
    /// </summary>
    [Theory]
    [InlineData(0.3f, 0.5f)]
    [InlineData(0.2f, 0f)]
    public void A_list_comes_to_rest_on_the_nearest_page(float released, float page)
    {
        var view = _sheet.Add("view", 0, 0, 300, 100);
        var content = _sheet.Add("content", 0, 0, 900, 100, view);
        var scroll = view.Add<ScrollView>(s => (s._content, s._isHorizontal, s._isVertical) = ((RectTransform)content.Transform, true, false));
        var panel = view.Add<ScrollPanel>(p => p._posArray = [0, 0.5f, 1]);
        _sheet.App.Step();
        scroll.HorizontalPosition = released;
        // The end of a drag is reported directly, as the list has already been put where the
        // finger would have let go.
        panel.OnEndDrag(new Pointer(1));
        _sheet.App.Run(0.4f);
        Assert.Equal(page, scroll.HorizontalPosition, 0.01f);
    }

    [Fact]
    public void Two_free_fingers_zoom_and_one_does_nothing()
    {
        var target = new SceneObject("target").Transform;
        target.Position = new(0, 8, 0);
        new SceneObject("zoom").Add<GlideCustomPinch>(p => p._target = target);
        _sheet.App.Step();
        Input.Current.PutFinger(1, new(300, 600));
        _sheet.App.Step();
        Input.Current.MoveFinger(1, new(320, 600));
        _sheet.App.Step();
        // One finger moves by 20 and leaves the target at its height of 8.
        Assert.Equal(8f, target.Position.Y);
        Input.Current.PutFinger(2, new(420, 600));
        _sheet.App.Step();
        Input.Current.MoveFinger(2, new(520, 600));
        _sheet.App.Step();
        // The fingers were 100 apart, 320 to 420, and are now 200. Twice the distance halves the
        // height, 8 * 100 / 200 = 4.
        Assert.Equal(4f, target.Position.Y, 1e-3f);
    }

    /// <summary>
    /// What counts is length in proportion to width, not size: 2400 for 1080 against 1920 for 1080
    /// is 1.25, while 1440 by 2560 has the proportions of the design and stays at 1.
    /// </summary>
    [Theory]
    [InlineData(1080, 2400, 1.25f)]
    [InlineData(1440, 2560, 1f)]
    public void The_cursor_grows_with_the_length_of_the_screen(float width, float height, float scale) =>
        Assert.Equal(scale, MouseImg.CameraSacle(new(width, height), new(1080, 1920)));
}
