using Newtonsoft.Json;

namespace Runtime;

/// <summary>What the build calls each thing: by the names of its bundle and its own, one path for each language that it exists in.</summary>
public sealed class BuildInfo
{
    public const string FileName = "buildInfo.json";

    readonly Dictionary<string, string[]> _paths = [];

    public static string KeyOf(string bundle, string name) => $"{bundle}@{name}".ToLowerInvariant();

    /// <summary>Null, with a line in the log, when it can't be read.</summary>
    public static BuildInfo? Read(string file)
    {
        try
        {
            var info = new BuildInfo();
            using var text = new JsonTextReader(File.OpenText(file)) { DateParseHandling = DateParseHandling.None };
            info.Fill(text);
            return info;
        }
        catch (Exception exception) when (exception is JsonException or IOException or UnauthorizedAccessException)
        {
            Log.Error($"could not load {FileName}: {exception.Message}");
            return null;
        }
    }

    /// <summary>The path in the folder of this language, or else in the default one; empty when there is neither.</summary>
    public string Find(string bundle, string name, EnumI18nType language)
    {
        var paths = _paths.GetValueOrDefault(KeyOf(bundle, name), []);
        if (paths is [var only])
            return only;
        var (wanted, usual) = (PathHelper.GetLangFolder(language), PathHelper.GetLangFolder(EnumI18nType.kDefault).TrimEnd('/'));
        return Array.Find(paths, path => path.Contains(wanted, StringComparison.Ordinal))
            ?? Array.FindLast(paths, path => path.Contains(usual, StringComparison.Ordinal))
            ?? "";
    }

    // The first screen waits for it, and would wait ten times as long for the serializer.
    void Fill(JsonTextReader text)
    {
        var (key, paths) = ("", new List<string>());
        while (text.Read() && text.TokenType != JsonToken.EndObject)
            if (text.TokenType == JsonToken.PropertyName)
                key = (string)text.Value!;
            else if (text.TokenType == JsonToken.String)
                paths.Add((string)text.Value!);
            else if (text.TokenType == JsonToken.EndArray)
            {
                _paths[key] = [.. paths];
                paths.Clear();
            }
        // The reader doesn't mind where a text ends.
        if (text.TokenType != JsonToken.EndObject)
            throw new JsonReaderException("it ends too early.");
        if (_paths.Count == 0)
            throw new JsonReaderException("it lists nothing.");
    }
}
