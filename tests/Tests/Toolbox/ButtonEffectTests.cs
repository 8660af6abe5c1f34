/*
 * Checks button components by playing a pointer on a simulated sheet, then reading what the button
 * shows or which handlers were called. xUnit makes a new instance for every test case, so the
 * sheet and its 100 by 100 button are fresh each time and Dispose ends them. Point, Press and
 * Release change the shared Input.Current and then step the app once, while App.Run lets time pass
 * for effects that need it. The pointer has to be over the button before Press, so tests call
 * Point first.
 */
using Toolbox;

namespace Tests;

public sealed class ButtonEffectTests : IDisposable
{
    readonly Sheet _sheet = new();
    readonly SceneObject _button;

    public ButtonEffectTests() => _button = _sheet.Add("button", 0, 0, 100, 100);

    public void Dispose() => _sheet.Dispose();

    [Fact]
    public void A_button_shows_what_the_pointer_does_with_it()
    {
        var (rest, hover, press, up) = (new Sprite(), new Sprite(), new Sprite(), new Sprite());
        _button.Add<ZynBgImgButton>(b => (b.btnSprite, b.hoverSprite, b.pressSprite, b.upSprite) = (rest, hover, press, up));
        var tinted = _sheet.Add("tinted", 300, 0, 10, 10).Get<Image>()!;
        _button.Add<ZynColorButton>(b => (b.imgs, b.hoverColor, b.pressColor) = ([tinted], new(1, 1, 0), new(1, 0, 0)));
        // Starting from 2 instead of 1 shows that the factors multiply the button's own scale:
        // hovering gives 2 * 1.2 = 2.4, and the 1.8 expected under a press is 0.9 of 2.
        _button.Transform.LocalScale = new(2f);
        _button.Add<ZynScaleButton>(b => b.hoverScale = 1.2f);
        _sheet.App.Step();
        Assert.Equal((rest, Color.White, 2f), Look());

        Point(Vector2.Zero);
        Assert.Equal((hover, new Color(1, 1, 0), 2.4f), Look());
        Press();
        Assert.Equal((press, new Color(1, 0, 0), 1.8f), Look());
        Release();
        // The scale is left out here because it is already on its way back from 1.8 to 2.4. A
        // tenth of a second later it is expected halfway, at 2.1.
        Assert.Equal((up, Color.White), (Look().Item1, Look().Item2));
        _sheet.App.Run(0.1f);
        Assert.Equal(2.1f, Look().Item3, 0.02f);
        // This press comes while the scale is still growing. Exactly 1.8 after 0.3 seconds means
        // the unfinished growth no longer pulls at it.
        Press();
        _sheet.App.Run(0.3f);
        Assert.Equal(1.8f, Look().Item3);
        Release();
        Point(new(300, 300));
        _sheet.App.Run(0.3f);
        Assert.Equal((rest, Color.White, 2f), Look());

        (Sprite?, Color, float) Look() => (_button.Get<Image>()!.Sprite, tinted.Color, _button.Transform.LocalScale.X);
    }

    [Fact]
    public void A_wobble_swings_five_times_to_each_side_then_rests_and_leaves_its_object_straight()
    {
        var effect = _button.Add<ZynButtonRotateEffect>();
        var swings = Swings(2.9f);
        Assert.Equal("+-+-+-+-+-", swings);
        // The rest between two wobbles: for 2.5 seconds the angle stays within 1.5 degrees. The
        // next call then sees a new wobble begin.
        Assert.Equal("", Swings(2.5f));
        Assert.StartsWith("+-", Swings(1f));
        // The effect is destroyed with a wobble under way, so the identity rotation has to come
        // from its own clean-up.
        effect.DestroyNow();
        _sheet.App.Step();
        Assert.Equal(Quaternion.Identity, _button.Transform.LocalRotation);

        // Writes down a side when it differs from the last one written, so angles of 0, 2, 3, 1
        // and -2 give "+-". Within 1.5 degrees the side is empty, and as every string ends with an
        // empty one, nothing is added.
        string Swings(float seconds)
        {
            var seen = "";
            for (var time = 0f; time < seconds; time += 1f / 60f, _sheet.App.Step())
            {
                // Brings the angle into -180 to 180, so that a swing to 358 degrees counts as -2
                // and thus as the other side.
                var angle = MathF.IEEERemainder(_button.Transform.LocalAngles.Z, 360f);
                var side = angle > 1.5f ? "+" : angle < -1.5f ? "-" : "";
                seen += seen.EndsWith(side, StringComparison.Ordinal) ? "" : side;
            }
            return seen;
        }
    }

    [Fact]
    public void A_pulse_goes_on_and_a_late_arrival_slides_to_its_place()
    {
        _button.Add<ZynButtonScaleEffect>();
        _button.Add<ZynButtonMoveEffect>(m => (m.x, m.time, m.delay) = (120, 0.5f, 1f));
        var scales = new List<float>();
        for (var i = 0; i < 4; i++)
        {
            // Samples fall at 0.82, 1.64, 2.46 and 3.28 seconds, by turns near the top and the
            // bottom of the pulse. The first lies before the slide's delay of 1 second, the last
            // well after its end at 1.5.
            _sheet.App.Run(0.82f);
            scales.Add(MathF.Round(_button.Transform.LocalScale.X, 1));
            if (i == 0)
                Assert.Equal(0f, _button.Transform.LocalPosition.X);
        }
        Assert.Equal([1.1f, 1f, 1.1f, 1f], scales);
        Assert.Equal(120f, _button.Transform.LocalPosition.X);
    }

    /// <summary>
    /// The times are moments counted from the start, not gaps. Three clicks within 0.15 seconds are
    /// told once as "several" without any "one", so a single click has to be held back until no
    /// second can follow; a gap of 0.25 already makes two single clicks.
    /// </summary>
    [Theory]
    [InlineData("one ", 0f)]
    [InlineData("several ", 0f, 0.1f, 0.15f)]
    [InlineData("one one ", 0f, 0.25f)]
    public void Quick_clicks_count_as_one_double_click(string heard, params float[] times)
    {
        var told = "";
        var button = _button.Add<ZynDoubleClick>();
        (button.onClick, button.onDoubleClick) = (() => told += "one ", () => told += "several ");
        var now = 0f;
        foreach (var time in times)
        {
            _sheet.App.Run(time - now);
            ((IClickable)button).OnClick(new(1));
            now = time;
        }
        _sheet.App.Run(0.3f);
        Assert.Equal(heard, told);
    }

    [Fact]
    public void A_button_hidden_during_a_click_hears_the_next_one()
    {
        var clicks = 0;
        var button = _button.Add<ZynDoubleClick>();
        button.onClick = () => clicks++;
        _sheet.Tap(_button);
        // Hides the button while its first click is still waiting to be told. The total of 1 shows
        // that this click is dropped and the later one is heard as a single click.
        _button.SetActive(false);
        _sheet.App.Run(0.3f);
        _button.SetActive(true);
        _sheet.Tap(_button);
        _sheet.App.Run(0.3f);
        Assert.Equal(1, clicks);
    }

    /// <summary>
    /// A press turns long somewhere between 0.3 and 0.7 seconds and then repeats while held. Five
    /// short presses add up to 1.5 seconds yet stay short, and a short one after a long one is told
    /// as short, so nothing carries over between presses.
    /// </summary>
    [Theory]
    [InlineData("short ", 0.3f)]
    [InlineData("long ", 0.7f)]
    [InlineData("long again again ", 1.5f)]
    [InlineData("short short short short short ", 0.3f, 0.3f, 0.3f, 0.3f, 0.3f)]
    [InlineData("long again again short ", 1.5f, 0.1f)]
    public void Short_and_long_presses_are_told_apart_however_many_there_were(string heard, params float[] presses)
    {
        var told = "";
        var button = _button.Add<ZynLongTouchButton>();
        button.onLongClickUpHandler = _ => told += "short ";
        button.onLongClickEnterHandler = _ => told += "long ";
        button.onLongClickExectuteHandler = _ => told += "again ";
        Point(Vector2.Zero);
        foreach (var seconds in presses)
        {
            Press();
            _sheet.App.Run(seconds);
            Release();
        }
        Assert.Equal(heard, told);
    }

    [Fact]
    public void A_press_ends_where_the_finger_slips_off()
    {
        var told = "";
        var button = _button.Add<ZynLongTouchButton>();
        button.onLongClickUpHandler = _ => told += "short ";
        button.onLongClickEnterHandler = _ => told += "long ";
        button.onLongClickExectuteHandler = _ => told += "again ";
        button.onLongClickExitHandler = (_, count) => told += $"left after {count} ";
        foreach (var seconds in new[] { 0.3f, 0.7f })
        {
            Point(Vector2.Zero);
            Press();
            _sheet.App.Run(seconds);
            Point(new(300, 300));
            // Stays off the button, still pressed, long enough for a long press and its repeats.
            // Neither they nor a "short" on release may follow the exit, whose count is 0 before
            // the long press began and 1 after.
            _sheet.App.Run(1.5f);
            Release();
        }
        Assert.Equal("left after 0 long left after 1 ", told);
    }

    [Fact]
    public void A_list_scrolls_by_a_long_touch_button_in_it_which_takes_that_for_no_press()
    {
        var view = _sheet.Add("view", 0, 0, 300, 300);
        var content = _sheet.Add("content", 0, 0, 300, 900, view);
        var scroll = view.Add<ScrollView>(s => s._content = (RectTransform)content.Transform);
        _button.Transform.SetParent(content.Transform);
        var presses = 0;
        _button.Add<ZynLongTouchButton>(b => b.onLongClickUpHandler = _ => presses++);
        _button.Add<Button>().Clicked.Add(() => presses++);
        _sheet.App.Step();
        scroll.VerticalPosition = 0.5f;
        // The content is 600 units taller than the view, so 60 units upwards take about a tenth
        // off the position, from 0.5 to about 0.4. Both button components count into the same
        // variable, which must stay 0.
        _sheet.Drag(_button, new(0, 60));
        Assert.True(scroll.VerticalPosition < 0.45f);
        Assert.Equal(0, presses);
    }

    /// <summary>
    /// The offset is in pixels from the button: zero lands on it, while (300, 300) is well outside
    /// its square.
    /// </summary>
    void Point(Vector2 offset)
    {
        Input.Current.Move(_sheet.PixelOf(_button) + offset);
        _sheet.App.Step();
    }

    void Press()
    {
        Input.Current.Press();
        _sheet.App.Step();
    }

    void Release()
    {
        Input.Current.Release();
        _sheet.App.Step();
    }
}
