/*
 * Keeps a list of lines and a log up to date in a copy of a template. Create makes the copy;
 * OnCreated wires the buttons, adds the usual lines and only then hands itself out as
 * DebugPanel.Instance. Callers name a section first and then add lines, each kept as an action
 * that fills a DebugLine. Refresh gathers these into _lines, and the list runs them for its cells,
 * so values are read anew each time. Errors from the journal reach the console through the main
 * thread.
 */
using System.Globalization;
using Runtime;
using Services;

namespace Kit;

/// <summary>
/// The testers' panel: live values, buttons that move the kit's clock and the game's speed, and the log. Taps into the upper
/// left corner open it, in development builds only.
/// </summary>
public sealed class DebugView : Component, IDebugPanel
{
    const string CONFIG_KEY = "VireoDebugConfig";
    const string Address = "VireoDebugCanvas";
    const double RefreshSeconds = 0.25;

    [Authored] internal SceneObject _window = null!;
    [Authored] internal RecyclingGrid _list = null!;
    [Authored] internal DebugConsole _console = null!;
    [Authored] internal Button _closeButton = null!;
    [Authored] internal Toggle _consoleButton = null!;
    [Authored] internal Button _clearButton = null!;
    [Authored] internal Button _copyButton = null!;
    [Authored] internal Transform _customWindowParent = null!;
    [Authored] internal BadIntegrationIndicator _badIntegrationIndicator = null!;

    readonly List<DebugSection> _sections = [];
    /// <summary>
    /// Titles and the lines of open sections in one row. Cells find their action here by index, so
    /// the list must be shown again whenever this changes.
    /// </summary>
    readonly List<Action<DebugLine>> _lines = [];
    readonly Dictionary<Template, SceneObject> _customWindows = [];

    /// <summary>None until the settings can be read. Nobody opens the panel by taps before.</summary>
    DebugConfig? _config;

    /// <summary>Where the next line belongs.</summary>
    DebugSection _section = null!;

    int _tapCount;
    double _lastTapTime;
    double _refreshDue;

    static Clock Clock => App.Current.Clock;

    /// <summary>Puts the panel over the game soon after its start, unless players have this build.</summary>
    public static void Init() => Create().Forget();

    /// <summary>
    /// Must be called before the first line is added, since Add writes into _section. A known title
    /// is taken up again and its new lines go to its end; otherwise a section is made, and only the
    /// very first starts open.
    /// </summary>
    public void CreateSection(string title)
    {
        if (_sections.Find(section => section.Title == title) is { } known)
            _section = known;
        else
            _sections.Add(_section = new(title, Refresh) { IsOpen = _sections.Count == 0 });
    }

    public void CreateStatus(string prefix, Func<object?> value)
    {
        // Holds the last text that could be read, at first the bare prefix. The copy action shares
        // this variable, so a press copies the latest reading.
        var text = prefix;
        Add(line => line.ShowStatus(text = Read(prefix, value) ?? text, () => Device.Current.Clipboard.Text = text));
    }

    public void CreateDebugButton(string label, Action action) => Add(line => line.ShowButton(label, action));

    public void CreateNumberButton(string label, Func<int> usual, Action<int> action)
    {
        // Kept here and not in the DebugLine, which may show another row after scrolling. Empty
        // means the usual number, asked for again at the press; "-5" is taken, while "1.5" ends in
        // the error.
        var written = "";
        Add(line => line.ShowNumberButton(label, written, FormattableString.Invariant($"{usual()}"), text => written = text, Press));

        void Press()
        {
            if (written == "")
                action(usual());
            else if (int.TryParse(written, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var number))
                action(number);
            else
                Log.Error($"{label}: '{written}' is no whole number.");
        }
    }

    // Workers write into the log, too.
    public void CreateConsoleMessage(object message, MessageType type)
    {
        // Turned into text on the caller's thread, so later changes to the object don't reach the
        // log.
        var text = message.ToString() ?? "";
        App.Current.MainThread.Post(() => _console.Add(text, type));
    }

    public void ShowBadIntegrationIndicator() => App.Current.MainThread.Post(_badIntegrationIndicator.Show);

    public void OpenCustomWindow(Template window)
    {
        // One copy serves each template and is shown again on later calls; a missing one is made
        // anew.
        if (!_customWindows.TryGetValue(window, out var known) || known.IsMissing())
            _customWindows[window] = known = window.Copy(_customWindowParent);
        known.SetActive(true);
    }

    public void OpenDebugWindow()
    {
        // Has to come before Refresh, which does nothing while the list isn't running.
        _window.SetActive(true);
        Refresh();
    }

    public void CloseDebugWindow() => _window.SetActive(false);

    protected override void OnCreated()
    {
        if (Publisher.Config.IsReady)
            ReadConfig();
        else
            Publisher.Config.BecameReady += ReadConfig;
        _closeButton.Clicked.Add(CloseDebugWindow);
        _consoleButton.Changed.Add(TurnConsole);
        _clearButton.Clicked.Add(_console.Clear);
        _copyButton.Clicked.Add(() => Device.Current.Clipboard.Text = _console.Copy());
        App.Current.Journal.Written += OnWritten;
        UsualLines.AddTo(this);
        DebugPanel.Instance = this;
    }

    protected override void OnFirstFrame()
    {
        if (UIRoot2d.Instance is { } root)
            Get<Canvas>()!.Camera = root.UiCam;
    }

    protected override void OnDestroyed()
    {
        Publisher.Config.BecameReady -= ReadConfig;
        App.Current.Journal.Written -= OnWritten;
    }

    protected override void OnFrame()
    {
        if (_config is { EnableSecretTaps: true } config && Input.Current.WasPressed())
            CountTap(config);
        if (_list.IsRunning && Clock.RealNow >= _refreshDue)
            Refresh();
    }

    static async Task Create()
    {
        if (!App.Current.Options.IsDevelopment || !QvoOverrides.EnableDebugPanel || !App.Current.Content.Has(Address))
            return;
        await Frames.RealSeconds(QvoOverrides.DebugViewAppearDelayMs / 1000f);
        if (await AddressablesService.LoadAssetAsync<Template>(Address) is { } template)
            App.Current.Scenes.Keep(template.Copy());
    }

    /// <summary>
    /// Without stored settings the defaults of DebugConfig hold: five taps, 3 seconds, 0.06 of the
    /// screen.
    /// </summary>
    void ReadConfig() => _config = VireoUtil.LoadAndDeserialize<DebugConfig>(QuorvinVireo.IsLocalConfig, CONFIG_KEY, null) ?? new();

    void TurnConsole()
    {
        _console.Object.SetActive(_consoleButton.IsOn);
        _list.Object.SetActive(!_consoleButton.IsOn);
        Refresh();
    }

    void Add(Action<DebugLine> showIn)
    {
        _section.Add(showIn);
        Refresh();
    }

    void Refresh()
    {
        // Lines added while the list isn't running cost no rebuild; OpenDebugWindow catches up.
        if (!_list.IsRunning)
            return;
        _refreshDue = Clock.RealNow + RefreshSeconds;
        _lines.Clear();
        foreach (var section in _sections)
            section.List(_lines);
        _list.Show(_lines.Count, (cell, i) => _lines[i](cell.Get<DebugLine>()!));
    }

    // The kit's own lines come by themselves.
    void OnWritten(JournalEntry entry)
    {
        if (entry.Level != JournalLevel.Error || entry.Text.StartsWith(VireoLogger.Prefix, StringComparison.Ordinal))
            return;
        // Who wrote it stands below the two methods of the journal.
        CreateConsoleMessage($"[{entry.Exception?.Source ?? VireoLogger.Assembly(4)}] {entry.Text}\n{entry.StackTrace}", MessageType.UnhandledError);
    }

    void CountTap(DebugConfig config)
    {
        var (screen, place) = (App.Current.State<Picture>().ScreenSize, Input.Current.Position);
        // Y counts upwards. With 0.06 on a screen of 1000 by 2000, a tap must lie below 60 across
        // and above 1880 up; any other sets the count back to zero.
        if (place.X >= config.TapZoneSize * screen.X || place.Y <= (1f - config.TapZoneSize) * screen.Y)
        {
            _tapCount = 0;
            return;
        }
        // The limit holds for each pause, not for the whole row: five taps with 3 seconds between
        // them may take 12 seconds. After a longer pause this tap counts as the first.
        _tapCount = Clock.RealNow - _lastTapTime > config.TapTimeWindow ? 1 : _tapCount + 1;
        _lastTapTime = Clock.RealNow;
        if (_tapCount < config.RequiredTaps)
            return;
        _tapCount = 0;
        OpenDebugWindow();
    }

    // What can't be told at the moment stays as it was.
    static string? Read(string label, Func<object?> value)
    {
        try
        {
            // A null value leaves nothing after the colon; only an exception makes the caller keep
            // its old text.
            return $"{label}:{Convert.ToString(value(), CultureInfo.InvariantCulture)}";
        }
        catch (Exception)
        {
            return null;
        }
    }
}
