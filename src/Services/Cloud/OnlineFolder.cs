using System.Text;
using Newtonsoft.Json;

namespace Services;

/// <summary>
/// What lies with the outside services instead of on the player's device. It is a second folder beside the player's
/// data, so that it is still there after these were deleted, as after a new installation. What the disk refuses is a
/// <see cref="ServiceException"/>, as from a service that is out of order.
/// </summary>
static class OnlineFolder
{
    public static string Path => Beside(App.Current.Options.DataFolder);

    public static string Beside(string dataFolder) => dataFolder.TrimEnd('/', '\\') + "-online";

    /// <summary>Null when there is no such file, or none that can be read: that one is put aside, so that nothing is written over it.</summary>
    public static T? Read<T>(string file) where T : class
    {
        if (ReadText(file) is not { } text)
            return null;
        try
        {
            var record = StoredJson.Read<T>(text, out var gaps);
            if (gaps.Length > 0)
                Journal.Warn($"{PathOf(file)} has gaps, which are left out: {gaps}");
            return record;
        }
        catch (JsonException exception)
        {
            var aside = $"{PathOf(file)}.unreadable-{App.Current.Clock.UtcNow.ToUnixTimeSeconds()}";
            Try(() => File.Move(PathOf(file), aside, overwrite: true));
            Journal.Error($"{PathOf(file)} can't be read and lies in {aside} now: {exception.Message}");
            return null;
        }
    }

    public static string? ReadText(string file)
    {
        string? text = null;
        if (File.Exists(PathOf(file)))
            Try(() => text = File.ReadAllText(PathOf(file)));
        return text;
    }

    public static void Write(string file, object value) => WriteText(file, JsonConvert.SerializeObject(value, Formatting.Indented));

    /// <summary>Replaces the file in one step: whatever happens, it holds the old text or the new one.</summary>
    public static void WriteText(string file, string text) => Try(() => WholeFile.Write(PathOf(file), Encoding.UTF8.GetBytes(text)));

    public static void Delete(string file)
    {
        if (File.Exists(PathOf(file)))
            Try(() => File.Delete(PathOf(file)));
    }

    static string PathOf(string file) => System.IO.Path.Combine(Path, file);

    static void Try(Action action)
    {
        try
        {
            action();
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            throw new ServiceException(exception.Message);
        }
    }
}
