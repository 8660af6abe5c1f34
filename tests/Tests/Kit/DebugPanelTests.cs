using Kit;

namespace Tests;

public sealed class DebugPanelTests : IDisposable
{
    readonly App _app = TestApp.New();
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
        Assert.False(_panel._badIntegrationIndicator.Object.IsActiveSelf);
        VireoLogger.LogError("wrong", TeamType.GameDeveloper);
        Assert.True(_panel._badIntegrationIndicator.Object.IsActiveSelf);

        _panel._normalToggle.IsOn = false;
        _panel._warningToggle.IsOn = false;
        _panel._copyButton.Clicked.Raise();

        Assert.EndsWith("[GameDeveloper] wrong", Device.Current.Clipboard.Text);
        Assert.DoesNotContain("odd", Device.Current.Clipboard.Text);
    }
}
