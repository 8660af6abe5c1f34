/*
 * Drives the debug panel as a user would, with taps, toggles and buttons, and checks its window,
 * the clipboard and the numbers passed on. The app and the panel are made anew for each test and
 * shared by the helpers. Lines on the panel are rebuilt while it runs, so Find searches the scenes
 * again for every use.
 */
using Kit;

namespace Tests;

public sealed class DebugPanelTests : IDisposable
{
    readonly App _app = TestApp.New();
    /// <summary>
    /// Needs the app from the field above, which is initialized first and is then App.Current.
    /// </summary>
    readonly DebugView _panel = App.Current.Content.Load<Template>("VireoDebugCanvas")!.Copy().Get<DebugView>()!;

    public void Dispose() => _app.Dispose();

    void TapCorner(int times, float pause)
    {
        Input.Current.Move(new(1f, App.Current.State<Picture>().ScreenSize.Y - 1f));
        for (var i = 0; i < times; i++)
        {
            Input.Current.Press();
            _app.Step();
            Input.Current.Release();
            _app.Run(pause);
        }
    }

    [Fact]
    public void Only_quick_taps_into_the_corner_open_it()
    {
        TapCorner(times: 4, pause: 0.2f);
        // A pause of 2 seconds makes the count start over. Otherwise the second four taps would
        // open the window, as the fifth quick one does below.
        _app.Run(2f);
        TapCorner(times: 4, pause: 0.2f);
        Assert.False(_panel._window.IsActiveSelf);

        TapCorner(times: 1, pause: 0.2f);
        Assert.True(_panel._window.IsActiveSelf);
    }

    [Fact]
    public void The_console_copies_what_its_filters_let_through()
    {
        VireoLogger.Log("plain");
        VireoLogger.LogWarning("odd");
        // A warning leaves the indicator dark; only the error lights it.
        Assert.False(_panel._badIntegrationIndicator.Object.IsActiveSelf);
        VireoLogger.LogError("wrong", TeamType.GameDeveloper);
        Assert.True(_panel._badIntegrationIndicator.Object.IsActiveSelf);

        _panel._normalToggle.IsOn = false;
        _panel._warningToggle.IsOn = false;
        _panel._copyButton.Clicked.Raise();

        Assert.EndsWith("[GameDeveloper] wrong", Device.Current.Clipboard.Text);
        Assert.DoesNotContain("odd", Device.Current.Clipboard.Text);
    }

    [Fact]
    public void Buttons_take_the_number_that_is_written_beside_them_or_else_their_usual_one()
    {
        List<int> taken = [];
        DebugPanel.AddLines("Numbers", panel => panel.CreateNumberButton("Take", static () => 7, taken.Add));
        _panel._window.SetActive(true);
        _app.Run(0.5f);
        // Only what is in sight has a line.
        Find("Account")!._button.Click();
        Assert.Null(Find("Take"));
        Find("Numbers")!._button.Click();

        // An empty field gives the usual 7, while "3-0" is no number and 99999999999 is too large
        // for an int, so neither is taken.
        foreach (var number in new[] { "", "-30", "3-0", "99999999999", "12" })
        {
            Find("Take")!._number.Value = number;
            // The lines are filled anew meanwhile.
            _app.Run(0.5f);
            // The line is searched for again, and the typed number must have survived the refill.
            Find("Take")!._button.Click();
        }
        Assert.Equal([7, -30, 12], taken);
    }

    DebugLine? Find(string text) => _app.Scenes.FindAll<DebugLine>().Find(line => line._text.Value == text);
}
