namespace Runtime;

/// <summary>
/// Knows where files live. Downloaded ones hide the packed ones of the same name, and patches hide both.
/// Folders end with a slash.
/// </summary>
public static class PathHelper
{
    public const string PlatformName = "StandaloneWindows/";
    public const string AssetBundlePath = "AssetBundles/" + PlatformName;

    /// <summary>The platform as its folder is called, without the slash.</summary>
    public static string GetPlatformName() => PlatformName.TrimEnd('/');

    /// <summary>What the runtime writes: downloads, patches, logs.</summary>
    public static string DataPath => Path.Combine(App.Current.Options.DataFolder, "zynframework/");

    public static string PatchPath => DataPath + "Patch/";
    public static string DownloadPath => DataPath + "Update/";

    /// <summary>What came with the program.</summary>
    public static string AppContentPath => App.Current.Options.ContentFolder + "/";

    public static EnumI18nType Language => App.Current.State<Places>().Language;

    /// <summary>Takes the language's content, or the default one when the program has none for it.</summary>
    public static void Init(EnumI18nType language)
    {
        App.Current.State<Places>().Language = IsLangExist(language) ? language : EnumI18nType.kDefault;
        PurgeCachedEntries();
    }

    /// <summary>Whether any bundle lies in the folder of this language.</summary>
    public static bool IsLangExist(EnumI18nType language) => Enum.IsDefined(language)
        && App.Current.Content.Catalogue.Bundles.Any(bundle => bundle.Name.StartsWith(GetLangFolder(language), StringComparison.OrdinalIgnoreCase));

    /// <summary>The folder of a language: "Zh-cn/".</summary>
    public static string GetLangFolder(EnumI18nType language) =>
        Enum.IsDefined(language) ? language.ToString()[1..].Replace('_', '-') + "/" : "/";

    /// <summary>
    /// The first place that has this file, like "Settings/config.db"; null when none has. A found place is
    /// remembered until <see cref="PurgeCachedEntries"/>.
    /// </summary>
    public static string? FullPathForFileName(string fileName)
    {
        var known = App.Current.State<Places>().Known;
        var name = fileName.Replace('\\', '/');
        if (known.TryGetValue(name, out var path) && File.Exists(path))
            return path;
        path = FullPathsForFileName(name).FirstOrDefault();
        if (path != null)
            known[name] = path;
        return path;
    }

    /// <summary>All places that have this file, in the order in which they count.</summary>
    public static IEnumerable<string> FullPathsForFileName(string fileName) =>
        SearchFolders().Select(folder => folder + fileName.Replace('\\', '/')).Where(File.Exists);

    /// <summary>Whether a path that came from outside can't lead out of the folder that it is used in.</summary>
    public static bool StaysInside(string path)
    {
        var name = path.Replace('\\', '/');
        return !Path.IsPathRooted(name) && name.Split('/').All(part => part is not ("" or "." or ".."));
    }

    public static void PurgeCachedEntries() => App.Current.State<Places>().Known.Clear();

    /// <summary>Where newer things lie than those that came with the program.</summary>
    internal static string[] RenewedFolders => [PatchPath, DataPath + AssetBundlePath, DataPath];

    static IEnumerable<string> SearchFolders() => [.. RenewedFolders, AppContentPath + AssetBundlePath, AppContentPath];

    sealed class Places
    {
        public EnumI18nType Language { get; set; } = EnumI18nType.kDefault;
        public Dictionary<string, string> Known { get; } = [];
    }
}
