/*
 * Drives the debug panel as a player would, with taps, clicks, toggles and drags, and reads the
 * outcome from the panel's fields, the texts in the scene and the clipboard. Make copies the panel
 * out of its template and gives its canvas the camera of the sheet; Open also opens the window.
 * The tests then act, let the app of the sheet step or run, and only after that assert. The sheet
 * is shared by the helpers and the test that runs, so its app has to be alive before a panel is
 * made.
 */
using System.Globalization;
using Kit;
using Services;

namespace Tests;

public sealed class DebugPanelTests : IDisposable
{
    /// <summary>
    /// xUnit builds a new instance of the class for each test case, so every case gets a sheet of
    /// its own and Dispose closes it afterwards.
    /// </summary>
    readonly Sheet _sheet = new(400, 900);

    public void Dispose() => _sheet.Dispose();

    /// <summary>
    /// The window of the panel is still closed on return. Tests that open it by tapping start here,
    /// the others go through Open.
    /// </summary>
    DebugView Make()
    {
        var panel = App.Current.Content.Load<Template>("VireoDebugCanvas")!.Copy().Get<DebugView>()!;
        panel.Get<Canvas>()!.Camera = _sheet.Camera;
        return panel;
    }

    DebugView Open()
    {
        var panel = Make();
        panel.OpenDebugWindow();
        return panel;
    }

    void Tap(int times, float pause = 0.2f, bool isInCorner = true)
    {
        // The corner is one pixel in from x = 0 and one pixel short of the full screen height. The
        // other spot, 300,300, lies well inside the sheet of 400 by 900.
        Input.Current.Move(isInCorner ? new(1f, App.Current.State<Picture>().ScreenSize.Y - 1f) : new(300f, 300f));
        for (var i = 0; i < times; i++)
        {
            Input.Current.Press();
            // A step between press and release gives the press a frame of its own; the pause after
            // the release sets how quickly the taps follow each other.
            _sheet.App.Step();
            Input.Current.Release();
            _sheet.App.Run(pause);
        }
    }

    /// <summary>
    /// Compares the whole text, so a line with a value is found as "Value:1.5". Gives null when no
    /// line shows the text, which one test relies on.
    /// </summary>
    DebugLine? Find(string text) => _sheet.App.Scenes.FindAll<DebugLine>().Find(line => line._text.Value == text);

    [Fact]
    public void Only_quick_taps_into_the_corner_open_it()
    {
        var window = Make()._window;
        // Thirteen taps, yet no five of them in one quick row: four seconds of waiting cut off the
        // first four, and the tap outside the corner cuts off the next four.
        Tap(times: 4);
        _sheet.App.Run(4f);
        Tap(times: 4);
        Tap(times: 1, isInCorner: false);
        Tap(times: 4);
        Assert.False(window.IsActiveSelf);

        // Four taps in the corner are already counted, so this single one makes the five that open
        // the window.
        Tap(times: 1);
        Assert.True(window.IsActiveSelf);
    }

    /// <summary>
    /// Empty and broken settings fall back to five taps. A null stands for a window that taps can't
    /// open at all.
    /// </summary>
    [Theory]
    [InlineData("", 5)]
    [InlineData("{broken", 5)]
    [InlineData("""{"requiredTaps": 2}""", 2)]
    [InlineData("""{"enableSecretTaps": false}""", null)]
    public void Settings_say_how_many_taps_it_takes(string settings, int? taps)
    {
        LocalConfig.Current.Set("VireoDebugConfig", settings);
        // Until the settings are ready, even nine taps do nothing. The four seconds further down
        // keep those nine from counting towards the row that follows.
        LocalConfig.Current.IsReady = false;
        var window = Make()._window;
        Tap(times: 9);
        Assert.False(window.IsActiveSelf);

        LocalConfig.Current.IsReady = true;
        _sheet.App.Run(4f);
        // One tap fewer than needed must leave the window closed, so 5 gives four taps and then
        // one. Where taps are switched off, nine and one are tried, and the last assertion expects
        // it still closed.
        Tap(times: (taps ?? 10) - 1);
        Assert.False(window.IsActiveSelf);
        Tap(times: 1);
        Assert.Equal(taps != null, window.IsActiveSelf);
    }

    [Fact]
    public void The_log_shows_and_copies_what_its_filters_let_through()
    {
        var panel = Open();
        VireoLogger.Log("plain");
        VireoLogger.LogTimeTaken("quick", TimeSpan.Zero);
        VireoLogger.LogWarning("odd");
        // A warning of the engine is left out of the expected lines below, while its error
        // "broken" is among them.
        Journal.Warn("the engine's own warning");
        _sheet.App.Step();
        // Warnings leave the marker off; it has to come on only after the errors that follow.
        Assert.False(panel._badIntegrationIndicator.Object.IsActive);
        VireoLogger.LogError("wrong", TeamType.GameDeveloper);
        Journal.Error("broken");
        _sheet.App.Step();
        Assert.True(panel._badIntegrationIndicator.Object.IsActive);
        panel._consoleButton.IsOn = true;

        Assert.Equal(["plain", "quick 0 ms", "odd", "wrong", "broken"], Copied());
        panel._console._normalToggle.IsOn = false;
        Assert.Equal(["odd", "wrong", "broken"], Copied());
        // The rows on screen must obey the filter as well as the copied text. A row carries a
        // prefix before the message, hence the comparison of its end.
        Assert.DoesNotContain(Rows(), static row => row.EndsWith("quick 0 ms", StringComparison.Ordinal));
        panel._console._errorToggle.IsOn = false;
        Assert.Equal(["odd"], Copied());
        panel._clearButton.Click();
        // Errors are let through again, so "wrong" and "broken" would come back here if clearing
        // had merely hidden them.
        panel._console._errorToggle.IsOn = true;
        Assert.Empty(Copied());

        // Each is a line, but for the stack of the engine's error.
        IEnumerable<string> Copied()
        {
            panel._copyButton.Click();
            // Cuts everything up to the last "] ", so "[x] [y] odd" becomes "odd". A message used
            // here must therefore not contain "] " itself.
            return Device.Current.Clipboard.Text.Split('\n').Where(static line => line.StartsWith('[')).Select(static line => line[(line.LastIndexOf("] ", StringComparison.Ordinal) + 2)..]);
        }

        IEnumerable<string> Rows() => panel._console.Object.GetAllInChildren<Text>().Select(static text => text.Value);
    }

    [Fact]
    public void A_flood_from_several_threads_keeps_its_order_and_its_end()
    {
        const int count = 2_000;
        var panel = Open();
        panel._consoleButton.IsOn = true;
        foreach (var thread in new[] { "a", "b", "c", "d" })
            _sheet.App.MainThread.Work(() =>
            {
                for (var i = 1; i <= count; i++)
                    VireoLogger.Log($"{thread} {i}");
                return true;
            });
        _sheet.App.Run(0.1f);
        panel._copyButton.Click();

        var lines = Device.Current.Clipboard.Text.Split('\n', StringSplitOptions.RemoveEmptyEntries);
        // Groups the lines by the thread's letter, the last word but one. The oldest lines may
        // have been dropped, so a thread whose first kept number is 1500 must go on to 2000
        // without a gap, 501 numbers in all.
        foreach (var numbers in lines.Select(static line => line.Split(' ')).ToLookup(static words => words[^2], static words => int.Parse(words[^1], CultureInfo.InvariantCulture)))
            Assert.Equal(Enumerable.Range(numbers.First(), count + 1 - numbers.First()), numbers);
        // The newest line must also be on screen and not just in the copied text.
        Assert.Contains(panel._console.Object.GetAllInChildren<Text>(), text => text.Value == lines[^1]);
    }

    [Fact]
    public void Long_messages_are_shown_whole_up_to_a_limit()
    {
        var panel = Open();
        panel._consoleButton.IsOn = true;
        // The limit is 98,000 characters. One more, and the closing "y" gives way to the note,
        // which then directly follows an "x".
        foreach (var (length, end) in new[] { (98_000, "y"), (98_001, "<message truncated>") })
        {
            panel._clearButton.Click();
            panel.CreateConsoleMessage(new string('x', length - 1) + "y", MessageType.Normal);
            _sheet.App.Step();
            panel._copyButton.Click();
            Assert.EndsWith($"x{end}\n", Device.Current.Clipboard.Text);
            Assert.Contains(panel._console.Object.GetAllInChildren<Text>(), text => text.Value.EndsWith(end, StringComparison.Ordinal));
        }
    }

    [Fact]
    public void A_value_that_cannot_be_told_stays_as_it_was()
    {
        Open();
        object? value = 1;
        // The getter reads the captured variable anew at each refresh, and the text "none" makes
        // it throw.
        DebugPanel.AddLines("Account", panel => panel.CreateStatus("Value", () => value is "none" ? throw new InvalidOperationException() : value));
        // The order matters: the failing value comes after 1.5, so the line must keep "Value:1.5".
        // A null is a proper value and leaves nothing behind the colon.
        foreach (var (next, text) in new (object?, string)[] { (1.5f, "Value:1.5"), ("none", "Value:1.5"), (null, "Value:") })
        {
            value = next;
            _sheet.App.Run(0.5f);
            Find(text)!._button.Click();
            Assert.Equal(text, Device.Current.Clipboard.Text);
        }
    }

    [Fact]
    public void Buttons_take_the_number_that_is_written_beside_them_or_else_their_usual_one()
    {
        List<int> taken = [];
        // Registered before a panel exists, whereas the test above adds its lines to an open one;
        // both ways have to work.
        DebugPanel.AddLines("Numbers", panel => panel.CreateNumberButton("Take", static () => 7, taken.Add));
        Open();
        // Only what is in sight has a line.
        Find("Account")!._button.Click();
        Assert.Null(Find("Take"));
        Find("Numbers")!._button.Click();

        // An empty field takes the usual 7. "3-0" is no number and 99999999999 doesn't fit an int,
        // so those two clicks take nothing, which leaves three numbers from five clicks.
        foreach (var number in new[] { "", "-30", "3-0", "99999999999", "12" })
        {
            Find("Take")!._number.Value = number;
            // The lines are filled anew meanwhile.
            _sheet.App.Run(0.5f);
            Find("Take")!._button.Click();
        }
        Assert.Equal([7, -30, 12], taken);
    }

    [Fact]
    public void A_feature_has_one_window_over_the_panel()
    {
        var panel = Open();
        var template = new Template("window", SceneObject.Dormant("window", new RectTransform()));
        panel.OpenCustomWindow(template);
        var window = panel._customWindowParent.Children.Single().Object;
        // Switched off but not destroyed, so opening the same template again has to bring this
        // object back and not add a second child.
        window.SetActive(false);
        panel.OpenCustomWindow(template);
        Assert.True(window.IsActive);
        Assert.Single(panel._customWindowParent.Children);
    }

    [Fact]
    public void Frames_are_counted_while_the_game_rests_and_after_the_panel_was_closed()
    {
        var panel = Open();
        var counter = panel.Object.GetInChildren<SimpleFpsCounter>()!;
        // With the scale at zero the game's time stands still, so the counter has to go by real
        // time. Running for 1.1 seconds completes one full second at 20 frames.
        _sheet.App.Clock.Scale = 0f;
        _sheet.App.Run(1.1f, frame: 1f / 20f);
        Assert.Equal("20", counter._text.Value);

        panel.CloseDebugWindow();
        // The five seconds while closed must not leak into the next count, which would then differ
        // from 40.
        _sheet.App.Run(5f);
        panel.OpenDebugWindow();
        _sheet.App.Run(1.1f, frame: 1f / 40f);
        Assert.Equal("40", counter._text.Value);
    }

    [Fact]
    public void The_marker_can_be_dragged_aside()
    {
        var panel = Make();
        panel.ShowBadIntegrationIndicator();
        // The marker gets a frame to appear before its place is read.
        _sheet.App.Step();
        var marker = panel._badIntegrationIndicator.Object;
        var place = _sheet.PixelOf(marker);
        _sheet.Drag(marker, new(50f, 100f));
        // The comparison allows a hundredth of a pixel, as the place is the result of float
        // arithmetic.
        Assert.Equal(place + new Vector2(50f, 100f), _sheet.PixelOf(marker), Closely);

        static bool Closely(Vector2 a, Vector2 b) => Vector2.Distance(a, b) < 0.01f;
    }
}
