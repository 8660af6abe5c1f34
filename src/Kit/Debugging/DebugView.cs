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
    [Authored] internal BadIntegrationIndicator _badIntegrationIndicator = null!;

    readonly List<(string Label, Func<object?>? Value, Action? Press)> _lines = [];
    readonly Queue<(string Text, MessageType Type)> _messages = [];
    DebugConfig _config = new();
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

    public void CreateStatus(string prefix, Func<object?> value) => Add(prefix, value, null);

    public void CreateDebugButton(string label, Action action) => Add(label, null, action);

    public void CreateConsoleMessage(object message, MessageType type)
    {
        var text = message.ToString() ?? "";
        _messages.Enqueue((text.Length > LongestMessage ? text[..LongestMessage] + "<message truncated>" : text, type));
        if (_messages.Count > MostMessages)
            _messages.Dequeue();
    }

    public void ShowBadIntegrationIndicator() => _badIntegrationIndicator.Show();

    protected override void OnCreated()
    {
        DebugPanel.Instance = this;
        _config = VireoUtil.LoadAndDeserialize<DebugConfig>(false, CONFIG_KEY, null) ?? _config;
        _closeButton.Clicked.Add(() => _window.SetActive(false));
        _consoleButton.Changed.Add(Refresh);
        _clearButton.Clicked.Add(() =>
        {
            _messages.Clear();
            Refresh();
        });
        _copyButton.Clicked.Add(() => Device.Current.Clipboard.Text = string.Join('\n', _messages.Select(message => message.Text)));
        App.Current.Journal.Written += OnWritten;
        AddUsualLines();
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
        CreateStatus("PlayerId", static () => Publisher.Account.PlayerId);
        CreateStatus("Is Signed In?", static () => Publisher.Account.IsSignedIn);
        CreateStatus("EnvId", static () => Publisher.Config.EnvironmentId);
        CreateStatus("Config Origin", static () => Publisher.Config.Origin);
        CreateStatus("Config Request Status", static () => Publisher.Config.Status);
        CreateStatus("Game Speed", static () => Clock.Scale);
        foreach (var speed in new[] { 1f, 1.5f, 2f, 4f })
            CreateDebugButton(Text($"Game Speed = {speed}"), () => Clock.Scale = speed);
        foreach (var rate in new[] { 30, 60, 120 })
            CreateDebugButton(Text($"Target fps = {rate}"), () => App.Current.State<Picture>().FrameRate = rate);
        CreateStatus("Actual UTC", static () => Clock.UtcNow.UtcDateTime);
        CreateStatus("TimeNow", static () => VireoTime.Now);
        CreateStatus("TimeOffset", static () => VireoTime.DebugOffsetPref);
        foreach (var (label, step) in new[] { ("1 min", TimeSpan.FromMinutes(1)), ("1 hour", TimeSpan.FromHours(1)), ("1 day", TimeSpan.FromDays(1)), ("10 day", TimeSpan.FromDays(10)) })
        {
            CreateDebugButton("+" + label, () => VireoTime.DebugOffsetPref += step);
            CreateDebugButton("-" + label, () => VireoTime.DebugOffsetPref -= step);
        }
        var kit = QuorvinVireo.Api;
        CreateStatus("Core API IsWindowShown", () => kit.IsWindowShown());
        CreateDebugButton("Core API PauseWindowQueue", kit.PauseWindowQueue);
        CreateDebugButton("Core API UnpauseWindowQueue", kit.UnpauseWindowQueue);
        CreateDebugButton("Core API HideWindowContainer", kit.HideWindowContainer);
        CreateDebugButton("Core API ShowWindowContainer", kit.ShowWindowContainer);
        foreach (var id in kit.GameTriggerIds)
            CreateDebugButton("Fire " + id, () => kit.FireTrigger(id));
        CreateDebugButton("Delete All Saved", static () => SaveManager.Instance?.DeleteAllSaves());
        CreateDebugButton("Test Bad Integration", static () => VireoLogger.LogError("Test bad integration error", TeamType.GameDeveloper));
    }

    void Add(string label, Func<object?>? value, Action? press)
    {
        _lines.Add((label, value, press));
        if (_window.IsActiveSelf)
            Refresh();
    }

    void Refresh()
    {
        if (!IsConsole)
        {
            _list.Show(_lines.Count, ShowLine);
            return;
        }
        var messages = _messages.ToArray();
        // The latest first.
        _list.Show(messages.Length, (cell, i) => ShowMessage(cell, messages[^(i + 1)]));
    }

    void ShowLine(SceneObject cell, int index)
    {
        var (label, value, press) = _lines[index];
        var text = value == null ? label : $"{label}: {Convert.ToString(value(), CultureInfo.InvariantCulture)}";
        cell.Get<DebugLine>()!.Show(text, Color.White, press);
    }

    static void ShowMessage(SceneObject cell, (string Text, MessageType Type) message) => cell.Get<DebugLine>()!.Show(message.Text, message.Type switch
    {
        MessageType.Normal => Color.White,
        MessageType.Stopwatch => new(0.4f, 1f, 0.4f),
        MessageType.Warning => new(1f, 0.92f, 0.3f),
        _ => new(1f, 0.4f, 0.4f),
    }, press: null);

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
        _window.SetActive(true);
        Refresh();
    }

    static string Text(FormattableString text) => FormattableString.Invariant(text);
}
