/*
 * Keeps each saved game as one file in the online folder; every call waits for Reach before it
 * touches the file.
 */
namespace Services;

/// <summary>Saved games in the folder of the online services.</summary>
public sealed class LocalCloudSaves : LocalService, ICloudSaves
{
    public static LocalCloudSaves Current => App.Current.State<LocalCloudSaves>();

    public async Task<string> Load(string name)
    {
        await Reach();
        return OnlineFolder.ReadText(FileOf(name)) ?? "";
    }

    public async Task Save(string name, string text)
    {
        await Reach();
        OnlineFolder.WriteText(FileOf(name), text);
    }

    public async Task Delete(string name)
    {
        await Reach();
        OnlineFolder.Delete(FileOf(name));
    }

    /// <summary>
    /// Escaping keeps a slash in the name from making a subfolder: "a/b" becomes a%2Fb.json.
    /// </summary>
    static string FileOf(string name) => Path.Combine("saves", Uri.EscapeDataString(name) + ".json");
}
