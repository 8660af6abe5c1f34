using System.Security.Cryptography;

namespace Runtime;

/// <summary>Compares files with the hashes of a manifest: SHA-256, or MD5 from older tools, in hexadecimal digits.</summary>
static class FileHash
{
    public static bool Matches(string path, string hash)
    {
        using var file = File.OpenRead(path);
        var actual = hash.Length == 2 * MD5.HashSizeInBytes ? MD5.HashData(file) : SHA256.HashData(file);
        return Convert.ToHexString(actual).Equals(hash, StringComparison.OrdinalIgnoreCase);
    }
}
