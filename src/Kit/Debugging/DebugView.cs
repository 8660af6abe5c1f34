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
    const int LongestMessage = 98_000;
    const int MostMessages = 500;
    const double RefreshSeconds = 0.25;

    [Authored] internal SceneObject _window = null!;
    [Authored] internal RecyclingGrid _list = null!;
    [Authored] internal Button _closeButton = null!;
    [Authored] internal Toggle _consoleButton = null!;
    [Authored] internal Button _clearButton = null!;
    [Authored] internal Button _copyButton = null!;

    /// <summary>Which messages the console shows and copies.</summary>
    [Authored] internal Toggle _normalToggle = null!;
    [Authored] internal Toggle _warningToggle = null!;
    [Authored] internal Toggle _errorToggle = null!;
    [Authored] internal BadIntegrationIndicator _badIntegrationIndicator = null!;

    readonly List<DebugSection> _sections = [];
    readonly List<Action<DebugLine>> _lines = [];
    readonly Queue<(string Text, MessageType Type)> _messages = [];
    DebugConfig _config = new();

    /// <summary>Where the next line belongs.</summary>
    DebugSection _section = null!;

    int _tapCount;
    double _lastTapTime;
    double _refreshDue;

    static Clock Clock => App.Current.Clock;

    bool IsConsole => _consoleButton.IsOn;

    /// <summary>Puts the panel over the game, unless players have this build.</summary>
    internal static async Task Create()
    {
        if (!App.Current.Options.IsDevelopment || !QvoOverrides.EnableDebugPanel || !App.Current.Content.Has("VireoDebugCanvas"))
            return;
        await Frames.RealSeconds(QvoOverrides.DebugViewAppearDelayMs / 1000f);
        if (await AddressablesService.LoadAssetAsync<Template>("VireoDebugCanvas") is not { } template)
            return;
        var panel = template.Copy();
        App.Current.Scenes.Keep(panel);
    }

    public void CreateSection(string title)
    {
        if (_sections.Find(section => section.Title == title) is { } known)
            _section = known;
        else
            _sections.Add(_section = new(title, Refresh) { IsOpen = _sections.Count == 0 });
    }

    public void CreateStatus(string prefix, Func<object?> value)
    {
        var text = prefix;
        Add(line => line.ShowText(text = Read(prefix, value) ?? text, Color.White, () => Device.Current.Clipboard.Text = text));
    }

    public void CreateDebugButton(string label, Action action) => Add(line => line.ShowButton(label, action));

    public void CreateNumberButton(string label, Func<int> usual, Action<int> action)
    {
        var written = "";
        Add(line => line.ShowNumberButton(label, written, Text($"{usual()}"), text => written = text, Press));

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

    public void CreateConsoleMessage(object message, MessageType type)
    {
        var text = message.ToString() ?? "";
        _messages.Enqueue((text.Length > LongestMessage ? text[..LongestMessage] + "<message truncated>" : text, type));
        if (_messages.Count > MostMessages)
            _messages.Dequeue();
    }

    public void ShowBadIntegrationIndicator() => _badIntegrationIndicator.Show();

    public void OpenDebugWindow()
    {
        _window.SetActive(true);
        Refresh();
    }

    public void CloseDebugWindow() => _window.SetActive(false);

    protected override void OnCreated()
    {
        _config = VireoUtil.LoadAndDeserialize<DebugConfig>(false, CONFIG_KEY, null) ?? _config;
        _closeButton.Clicked.Add(CloseDebugWindow);
        foreach (var toggle in new[] { _consoleButton, _normalToggle, _warningToggle, _errorToggle })
            toggle.Changed.Add(Refresh);
        _clearButton.Clicked.Add(() =>
        {
            _messages.Clear();
            Refresh();
        });
        _copyButton.Clicked.Add(() => Device.Current.Clipboard.Text = string.Join('\n', _messages.Where(IsWanted).Select(message => message.Text)));
        App.Current.Journal.Written += OnWritten;
        AddUsualLines();
        DebugPanel.Instance = this;
    }

    protected override void OnFirstFrame()
    {
        if (UIRoot2d.Instance is { } root)
            Get<Canvas>()!.Camera = root.UiCam;
    }

    protected override void OnDestroyed() => App.Current.Journal.Written -= OnWritten;

    protected override void OnFrame()
    {
        CountTaps();
        if (!_window.IsActiveSelf || Clock.RealNow < _refreshDue)
            return;
        _refreshDue = Clock.RealNow + RefreshSeconds;
        Refresh();
    }

    void AddUsualLines()
    {
        AddPlayerLines();
        AddEngineLines();
        AddTimeLines();
        AddKitLines();
        CreateDebugButton("Delete All Saved", static () => SaveManager.Instance?.DeleteAllSaves());
        CreateDebugButton("Test Bad Integration", static () => VireoLogger.LogError("Test bad integration error", TeamType.GameDeveloper));
    }

    void AddPlayerLines()
    {
        CreateSection("Account");
        CreateStatus("EnvId", static () => Publisher.Config.EnvironmentId);
        CreateStatus("Config Origin", static () => Publisher.Config.Origin);
        CreateStatus("Is Authorized?", static () => Publisher.Account.IsAuthorized);
        CreateStatus("Is Signed In?", static () => Publisher.Account.IsSignedIn);
        CreateStatus("Config Request Status", static () => Publisher.Config.Status);
        CreateStatus("PlayerId", static () => Publisher.Account.PlayerId);
    }

    void AddEngineLines()
    {
        CreateSection("Engine");
        CreateStatus("Adr RuntimePath", static () => App.Current.Options.ContentFolder);
        CreateStatus("Game Speed", static () => Clock.Scale);
        foreach (var speed in new[] { 1f, 1.25f, 1.5f, 2f, 3f, 4f })
            CreateDebugButton(Text($"Game Speed = {speed}"), () => Clock.Scale = speed);
        foreach (var (label, rate) in new[] { ("30", 30), ("60", 60), ("120", 120), ("Screen Hz", -1) })
            CreateDebugButton("Target fps = " + label, () => App.Current.State<Picture>().FrameRate = rate);
    }

    void AddTimeLines()
    {
        CreateSection("Time");
        CreateStatus("Actual UTC", static () => Clock.UtcNow.UtcDateTime);
        CreateStatus("TimeNow", static () => VireoTime.Now);
        CreateStatus("TimeToday", static () => VireoTime.Today);
        CreateStatus("TimeOffset", static () => VireoTime.DebugOffsetPref);
        foreach (var sign in new[] { 1, -1 })
            foreach (var (unit, length) in new[] { ("sec", TimeSpan.FromSeconds(1)), ("min", TimeSpan.FromMinutes(1)), ("hour", TimeSpan.FromHours(1)), ("day", TimeSpan.FromDays(1)) })
                foreach (var count in unit == "sec" ? new[] { 1, 5 } : [1, 10])
                    CreateDebugButton(Text($"{(sign > 0 ? '+' : '-')}{count} {unit}"), () => VireoTime.DebugOffsetPref += sign * count * length);
    }

    void AddKitLines()
    {
        CreateSection("Kit");
        var kit = QuorvinVireo.Api;
        CreateStatus("Core API IsWindowShown", () => kit.IsWindowShown());
        CreateDebugButton("Core API PauseWindowQueue", kit.PauseWindowQueue);
        CreateDebugButton("Core API UnpauseWindowQueue", kit.UnpauseWindowQueue);
        CreateDebugButton("Core API HideWindowContainer", kit.HideWindowContainer);
        CreateDebugButton("Core API ShowWindowContainer", kit.ShowWindowContainer);
        foreach (var id in kit.GameTriggerIds)
            CreateDebugButton("Fire " + id, () => kit.FireTrigger(id));
    }

    void Add(Action<DebugLine> showIn)
    {
        _section.Add(showIn);
        if (_window.IsActiveSelf)
            Refresh();
    }

    void Refresh()
    {
        if (!IsConsole)
        {
            _lines.Clear();
            foreach (var section in _sections)
                section.List(_lines);
            _list.Show(_lines.Count, (cell, i) => _lines[i](cell.Get<DebugLine>()!));
            return;
        }
        var messages = _messages.Where(IsWanted).ToArray();
        // The latest first.
        _list.Show(messages.Length, (cell, i) => ShowMessage(cell, messages[^(i + 1)]));
    }

    bool IsWanted((string Text, MessageType Type) message) => message.Type switch
    {
        MessageType.Normal or MessageType.Stopwatch => _normalToggle.IsOn,
        MessageType.Warning => _warningToggle.IsOn,
        _ => _errorToggle.IsOn,
    };

    static void ShowMessage(SceneObject cell, (string Text, MessageType Type) message) => cell.Get<DebugLine>()!.ShowText(message.Text, message.Type switch
    {
        MessageType.Normal => Color.White,
        MessageType.Stopwatch => new(0.4f, 1f, 0.4f),
        MessageType.Warning => new(1f, 0.92f, 0.3f),
        _ => new(1f, 0.4f, 0.4f),
    });

    // The kit's own lines come by themselves.
    void OnWritten(JournalEntry entry)
    {
        if (entry.Level == JournalLevel.Error && !entry.Text.StartsWith(VireoLogger.Prefix, StringComparison.Ordinal))
            App.Current.MainThread.Post(() => CreateConsoleMessage($"{entry.Text}\n{entry.StackTrace}", MessageType.UnhandledError));
    }

    void CountTaps()
    {
        var input = Input.Current;
        if (!_config.EnableSecretTaps || !input.WasPressed())
            return;
        var screen = App.Current.State<Picture>().ScreenSize;
        var isInCorner = input.Position.X < _config.TapZoneSize * screen.X && input.Position.Y > (1f - _config.TapZoneSize) * screen.Y;
        _tapCount = !isInCorner ? 0 : Clock.RealNow - _lastTapTime > _config.TapTimeWindow ? 1 : _tapCount + 1;
        _lastTapTime = Clock.RealNow;
        if (_tapCount < _config.RequiredTaps)
            return;
        _tapCount = 0;
        OpenDebugWindow();
    }

    static string Text(FormattableString text) => FormattableString.Invariant(text);

    // What can't be told at the moment stays as it was.
    static string? Read(string label, Func<object?> value)
    {
        try
        {
            return $"{label}:{Convert.ToString(value(), CultureInfo.InvariantCulture)}";
        }
        catch (Exception)
        {
            return null;
        }
    }
}
