using System.Globalization;

namespace Runtime;

/// <summary>
/// Turns what happens at the start and in the levels into the studio's records: numbers of a module and an action with
/// up to six values. They only go to the log; nothing leaves the device.
/// </summary>
public static class AnalysisMgr
{
    static readonly Dictionary<(string Source, EnumSameClassType Kind), (string Module, string Action)> s_numbers = new()
    {
        [("VersionUpdateProxy", EnumSameClassType.kOne)] = ("1000", "1001"),
        [("VersionUpdateProxy", EnumSameClassType.kTwo)] = ("1000", "1002"),
        [("UpdateBaseMediator", EnumSameClassType.kOne)] = ("1000", "1003"),
        [("UpdateBaseMediator", EnumSameClassType.kTwo)] = ("1000", "1004"),
        [("EnterGameCommand", EnumSameClassType.kOne)] = ("1000", "1005"),
        [("LoginMediator", EnumSameClassType.kOne)] = ("1000", "1006"),
        [("LevelMediator", EnumSameClassType.kOne)] = ("30000", "30001"),
        [("ResultMediator", EnumSameClassType.kOne)] = ("30000", "30002"),
    };

    /// <summary>Where a studio that wants its records can be reached.</summary>
    public static string AnalysisHttp => App.Current.State<Address>().Value;

    /// <summary>Records the first thing that the source reports, or with values the second where it has one, like the end after the start.</summary>
    public static void RecordProgress(string source, params ReadOnlySpan<object?> values)
    {
        var isEnd = values.Length > 0 && s_numbers.ContainsKey((source, EnumSameClassType.kTwo));
        RecordDataToServer(source, isEnd ? EnumSameClassType.kTwo : EnumSameClassType.kOne, values);
    }

    /// <summary>Records one of the known events; an unknown one has no numbers.</summary>
    public static void RecordDataToServer(string className, EnumSameClassType kind, params ReadOnlySpan<object?> values)
    {
        var (module, action) = s_numbers.GetValueOrDefault((className, kind), ("", ""));
        AnalysisServerData(module, action, values);
    }

    /// <summary>Records any event. Values that are null or empty are left out.</summary>
    public static void AnalysisServerData(string moduleId, string actionId, params ReadOnlySpan<object?> values)
    {
        var record = new Dictionary<string, string> { ["moduleId"] = moduleId, ["actionId"] = actionId };
        for (var i = 0; i < values.Length; i++)
            if (Convert.ToString(values[i], CultureInfo.InvariantCulture) is { Length: > 0 } text)
                record["param" + (char)('a' + i)] = text;
        SendDataToServer(record);
    }

    public static void StartChallenge(string actionId, int status, int level, int smallLevel) =>
        AnalysisServerData("30000", actionId, level, smallLevel, status);

    public static void SendDataToServer(IReadOnlyDictionary<string, string> record) =>
        Log.Dev("Record", string.Join(", ", record.Select(entry => $"{entry.Key} {entry.Value}")));

    [StartHook]
    internal static void AwaitAddress() =>
        CrossCtxEvtManager.AddEvtListener(NotificationCross.SET_ANALYSIS_HTTP, static address => App.Current.State<Address>().Value = address as string ?? "");

    sealed class Address
    {
        public string Value { get; set; } = "";
    }
}
