using System.Security.Cryptography;

namespace Runtime;

/// <summary>
/// Compares files with the hashes of a manifest: SHA-256, or MD5 from older tools, in hexadecimal digits. Any other text,
/// such as "build-77", tells only whether a file has changed.
/// </summary>
static class FileHash
{
    public static bool IsDigest(string hash) =>
        hash.Length is 2 * MD5.HashSizeInBytes or 2 * SHA256.HashSizeInBytes && hash.All(char.IsAsciiHexDigit);

    /// <summary>The hash that the file has in the place of this one; null when it's this one.</summary>
    public static string? FindOther(string path, string hash)
    {
        if (!IsDigest(hash))
            return null;
        using var file = File.OpenRead(path);
        var actual = Convert.ToHexString(hash.Length == 2 * MD5.HashSizeInBytes ? MD5.HashData(file) : SHA256.HashData(file));
        return actual.Equals(hash, StringComparison.OrdinalIgnoreCase) ? null : actual;
    }
}
