using System.Text;
using Engine.Storage;
using Newtonsoft.Json;
using Runtime;

namespace Content;

/// <summary>
/// The two lists by which the runtime finds things: from the names of bundle and thing to paths, and from there to the
/// bundles. A bundle "Zh-cn/Audio" has the Chinese things of "Audio".
/// </summary>
static class PathLists
{
    static readonly string s_usual = PathHelper.GetLangFolder(EnumI18nType.kDefault);
    static readonly string[] s_languages = [.. Enum.GetValues<EnumI18nType>().Select(PathHelper.GetLangFolder)];

    public static byte[] BuildInfo(Catalogue catalogue)
    {
        // The default one is the last, so that no other can be taken for it.
        var paths = catalogue.Bundles
            .SelectMany(static bundle => bundle.Assets, static (bundle, name) => (Key: KeyOf(bundle, name), Path: PathOf(bundle, name)))
            .OrderBy(static entry => entry.Key, StringComparer.Ordinal)
            .ThenBy(static entry => entry.Path.StartsWith(s_usual, StringComparison.Ordinal))
            .GroupBy(static entry => entry.Key, static entry => entry.Path)
            .ToDictionary(static group => group.Key, static group => group.Distinct().ToArray());
        return Encoding.UTF8.GetBytes(JsonConvert.SerializeObject(paths));
    }

    /// <summary>The bundle with the manifest.</summary>
    public static byte[] Manifest(Catalogue catalogue)
    {
        var text = new StringBuilder();
        foreach (var bundle in catalogue.Bundles)
        {
            text.Append(bundle.Name).Append(":\n");
            foreach (var name in bundle.Assets)
                text.Append('\t').Append(PathOf(bundle, name)).Append('\n');
        }
        var file = AssetStore.Write(PackedFile.Of(text.ToString()), static _ => default);
        return BundleFile.Write([(Runtime.Manifest.FileName, KnownTypes.NameOf(typeof(PackedFile)), file)], BundleFile.StudioMark);
    }

    static string KeyOf(BundleInfo bundle, string name) => Runtime.BuildInfo.KeyOf(bundle.Family[LanguageOf(bundle).Length..], name);

    static string PathOf(BundleInfo bundle, string name) => $"{(LanguageOf(bundle).Length > 0 ? "" : s_usual)}{bundle.Family}/{name}";

    static string LanguageOf(BundleInfo bundle) => Array.Find(s_languages, folder => bundle.Name.StartsWith(folder, StringComparison.Ordinal)) ?? "";
}
