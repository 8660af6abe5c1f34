/*
 * Fills a panel through IDebugPanel alone, section by section: account, engine, time and kit. Each
 * line goes to the section created last, so the order of calls is the order on the screen. The
 * status lines hand over functions instead of values, which lets the panel read them again at each
 * refresh.
 */
using Services;

namespace Kit;

/// <summary>What the debug panel has for every game: whose settings count, how fast time goes, and where the kit's clock stands.</summary>
static class UsualLines
{
    static Clock Clock => App.Current.Clock;
    static AppOptions Options => App.Current.Options;

    public static void AddTo(IDebugPanel panel)
    {
        // Comes first, so in a panel that is still empty Account is the section that starts open.
        AddAccount(panel);
        AddEngine(panel);
        AddTime(panel);
        panel.CreateSection("Kit");
        panel.CreateDebugButton("Delete All Saved", static () => SaveManager.Instance?.DeleteAllSaves());
        panel.CreateDebugButton("Test Bad Integration", static () => VireoLogger.LogError("Test bad integration error", TeamType.GameDeveloper));
    }

    static void AddAccount(IDebugPanel panel)
    {
        panel.CreateSection("Account");
        panel.CreateStatus("EnvId", static () => Publisher.Config.EnvironmentId);
        panel.CreateStatus("Config Origin", static () => Publisher.Config.Origin);
        panel.CreateStatus("Is Local Config?", static () => QuorvinVireo.IsLocalConfig);
        panel.CreateStatus("Is Authorized?", static () => Publisher.Account.IsAuthorized);
        panel.CreateStatus("Is Signed In?", static () => Publisher.Account.IsSignedIn);
        panel.CreateStatus("Config Request Status", static () => Publisher.Config.Status);
        panel.CreateStatus("PlayerId", static () => Publisher.Account.PlayerId);
    }

    static void AddEngine(IDebugPanel panel)
    {
        panel.CreateSection("Engine");
        panel.CreateStatus("Adr RuntimePath", static () => Options.ContentFolder);
        panel.CreateStatus("Adr BuildPath", static () => Options.ContentServer);
        panel.CreateStatus("Adr PlayerBuildDataPath", static () => Options.ContentFolder);
        panel.CreateStatus("Game Speed", static () => Clock.Scale);
        // Each pass has its own speed, so every button keeps the one in its label.
        foreach (var speed in new[] { 1f, 1.25f, 1.5f, 2f, 3f, 4f })
            panel.CreateDebugButton(Text($"Game Speed = {speed}"), () => Clock.Scale = speed);
        // The usual rate of a desktop is that of its screen.
        foreach (var (label, rate) in new[] { ("-1", 0), ("30", 30), ("60", 60), ("120", 120), ("Screen Hz", 0) })
            panel.CreateDebugButton("Target fps = " + label, () => App.Current.State<Picture>().FrameRate = rate);
    }

    static void AddTime(IDebugPanel panel)
    {
        panel.CreateSection("Time");
        panel.CreateStatus("Actual UTC", static () => Clock.UtcNow.UtcDateTime);
        panel.CreateStatus("TimeNow", static () => VireoTime.Now);
        panel.CreateStatus("TimeToday", static () => VireoTime.Today);
        panel.CreateStatus("TimeOffset", static () => VireoTime.DebugOffsetPref);
        // Makes a button for each sign, unit and count: seconds by 1 and 5, the other units by 1
        // and 10. Presses add up, since each changes the offset by sign * count * length: "+1 day"
        // and then "-1 hour" move it by 23 hours.
        foreach (var sign in new[] { 1, -1 })
            foreach (var (unit, length) in new[] { ("sec", TimeSpan.FromSeconds(1)), ("min", TimeSpan.FromMinutes(1)), ("hour", TimeSpan.FromHours(1)), ("day", TimeSpan.FromDays(1)) })
                foreach (var count in unit == "sec" ? new[] { 1, 5 } : [1, 10])
                    panel.CreateDebugButton(Text($"{(sign > 0 ? '+' : '-')}{count} {unit}"), () => VireoTime.DebugOffsetPref += sign * count * length);
    }

    /// <summary>
    /// Keeps the labels free of the device's language: 1.25 is written with a point everywhere.
    /// </summary>
    static string Text(FormattableString text) => FormattableString.Invariant(text);
}
