/*
 * Serves settings as texts from three layers: values set for this run win over the player's own
 * file, and that over the shipped files. The files are read once, at the first question or by
 * ReadAhead, and the resulting map is kept until a fetch. A fetch for a player replaces the whole
 * map, one for single keys patches it; both read all files afresh and leave the map alone when the
 * service can't be reached. The getters for numbers and switches parse the same texts.
 */
using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Services;

/// <summary>
/// Settings from JSON files: those that came with the program, each a map from keys to values, and above them the
/// player's own "remote.json" in the data folder. Changes in the files are seen after the next fetch.
/// </summary>
public sealed class LocalConfig(string folder) : LocalService, IRemoteConfig
{
    /// <summary>
    /// Values set by hand. No fetch clears them, so they hide whatever the files say until the
    /// program ends.
    /// </summary>
    readonly Dictionary<string, string> _set = [];
    Dictionary<string, string>? _values;

    public LocalConfig() : this(ShippedFolder)
    {
    }

    public static LocalConfig Current => App.Current.State<LocalConfig>();

    public static string ShippedFolder => Path.Combine(AppContext.BaseDirectory, "Remote");

    public static string OwnFile => Path.Combine(App.Current.Options.DataFolder, "remote.json");

    public event Action? BecameReady;

    public bool IsReady
    {
        get;
        set
        {
            // Listeners hear only of a change from false to true. As it starts out true, it has to
            // be set to false before BecameReady can be raised.
            if (field == value)
                return;
            field = value;
            if (value)
                BecameReady?.Invoke();
        }
    } = true;

    public FetchStatus Status { get; private set; }
    public ConfigOrigin Origin { get; private set; }
    public string EnvironmentId { get; set; } = "local";

    /// <summary>Whom the settings were last fetched for.</summary>
    public IReadOnlyDictionary<string, object?> Player { get; private set; } = new Dictionary<string, object?>();

    /// <summary>
    /// Two threads may both read the files, but only the first map is kept. CompareExchange gives
    /// null to the thread that stored its map, which then takes _values, and the stored map to the
    /// other, so both work on the same one.
    /// </summary>
    Dictionary<string, string> Values => _values ?? Interlocked.CompareExchange(ref _values, ReadAll(), null) ?? _values;

    /// <summary>Reads the files before anybody asks; for a worker.</summary>
    public void ReadAhead() => _ = Values;

    /// <summary>
    /// Only null passes on to the next layer: an empty text counts as a value and hides the
    /// fallback.
    /// </summary>
    [return: NotNullIfNotNull(nameof(fallback))]
    public string? GetConfigValue(string key, string? fallback) =>
        !IsReady ? fallback : _set.GetValueOrDefault(key) ?? Values.GetValueOrDefault(key) ?? fallback;

    public bool GetConfigValue(string key, bool fallback) =>
        bool.TryParse(GetConfigValue(key, null), out var value) ? value : fallback;

    /// <summary>
    /// Texts that are no whole number within int, such as "1.5" or an empty one, give the fallback.
    /// </summary>
    public int GetConfigValue(string key, int fallback) =>
        int.TryParse(GetConfigValue(key, null), CultureInfo.InvariantCulture, out var value) ? value : fallback;

    /// <summary>Overrides the files for this run.</summary>
    public void Set(string key, string value) => _set[key] = value;

    public Task<bool> Fetch(IReadOnlyDictionary<string, object?> player)
    {
        // Taken over before the outcome is known, so it names the new player even when the fetch
        // fails.
        Player = player;
        return Fetch(fresh => _values = fresh);
    }

    /// <summary>
    /// A key that the files no longer hold is removed, so that its setting goes back to the
    /// fallback instead of keeping an outdated value.
    /// </summary>
    public Task<bool> Fetch(params string[] keys) => Fetch(fresh =>
    {
        foreach (var key in keys)
            if (fresh.TryGetValue(key, out var value))
                Values[key] = value;
            else
                Values.Remove(key);
    });

    async Task<bool> Fetch(Action<Dictionary<string, string>> take)
    {
        Status = FetchStatus.Pending;
        try
        {
            await Reach();
            // The map in use changes only after all files were read, so a failure in Reach leaves
            // the earlier settings whole.
            take(await App.Current.MainThread.Work(ReadAll));
            (Status, Origin) = (FetchStatus.Success, ConfigOrigin.Remote);
            return true;
        }
        catch (ServiceException exception)
        {
            Status = FetchStatus.Failed;
            Journal.Warn($"The remote settings stay as they are: {exception.Message}");
            return false;
        }
    }

    /// <summary>
    /// Fills a new map, in which later files overwrite equal keys of earlier ones: "b.json" wins
    /// over "a.json", and the player's file, read last, over both. A missing folder or file adds
    /// nothing.
    /// </summary>
    Dictionary<string, string> ReadAll()
    {
        var values = new Dictionary<string, string>();
        if (Directory.Exists(folder))
            foreach (var file in Directory.GetFiles(folder, "*.json").Order(StringComparer.Ordinal))
                Read(file, values);
        if (File.Exists(OwnFile))
            Read(OwnFile, values);
        return values;
    }

    static void Read(string file, Dictionary<string, string> values)
    {
        try
        {
            using var reader = new JsonTextReader(new StringReader(EventCalendar.Current.Fill(File.ReadAllText(file))))
            {
                // Dates stay the texts that the game's own readers expect.
                DateParseHandling = DateParseHandling.None,
            };
            // One by one: what stands before a fault is as good as ever.
            while (reader.Read())
                if (reader is { TokenType: JsonToken.PropertyName, Value: string key })
                    values[key] = ReadValue(reader);
        }
        catch (Exception exception) when (exception is JsonException or IOException or UnauthorizedAccessException)
        {
            Journal.Error($"{file} can't be read, and is left out from there on: {exception.Message}");
        }
    }

    /// <summary>
    /// Reads the value after a key, past comments, and leaves the reader at its end; thus the loop
    /// in Read meets no inner keys. {"a":{"b":1}} gives the key a with the text {"b":1}. Texts lose
    /// their quotes, 1.5 becomes "1.5" in every culture, and null becomes an empty text.
    /// </summary>
    static string ReadValue(JsonTextReader reader)
    {
        while (reader.Read() && reader.TokenType == JsonToken.Comment)
            continue;
        var value = JToken.ReadFrom(reader);
        return value is JValue plain ? Convert.ToString(plain.Value, CultureInfo.InvariantCulture) ?? "" : value.ToString(Formatting.None);
    }
}
