using System.Security.Cryptography;

namespace Content;

internal static class SourceCode
{
    // How things are written decides about all of them.
    static readonly string[] s_format = ["../Engine/Storage", "../Engine/Content/BundleFile.cs"];

    /// <summary>Changes with every mark in these files and folders below <paramref name="folder"/>.</summary>
    public static byte[] Fingerprint(string folder, params IEnumerable<string> paths)
    {
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        foreach (var path in paths.Concat(s_format).Select(path => Path.Combine(folder, path)))
        {
            var files = File.Exists(path) ? [path] : Directory.GetFiles(path, "*.cs", SearchOption.AllDirectories);
            foreach (var file in files.Order(StringComparer.Ordinal))
                hash.AppendData(File.ReadAllBytes(file));
        }
        return hash.GetHashAndReset();
    }
}
