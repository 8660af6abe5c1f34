using System.Runtime.InteropServices;
using System.Security.Cryptography;

namespace Content;

/// <summary>
/// Slow work that depends on nothing but its code and what it's made of. The <see cref="Workshop"/> keeps the result, so
/// that a build repeats only what changed.
/// </summary>
/// <param name="code">Files and folders below src/Content that decide how it turns out.</param>
internal sealed class Recipe(params string[] code)
{
    readonly Workshop _workshop = App.Current.State<Workshop>();
    readonly IncrementalHash _hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);

    public Recipe With(Mesh mesh) => With(mesh._vertices).With(mesh._normals).With(mesh._uvs).With(mesh._colors).With(mesh._triangles).With(mesh._partStarts);

    public Recipe With(Shape shape) => With(shape.Bytes);

    public Recipe With<T>(params ReadOnlySpan<T> parts) where T : unmanaged
    {
        if (_workshop.IsOpen)
        {
            _hash.AppendData(BitConverter.GetBytes(parts.Length));
            _hash.AppendData(MemoryMarshal.AsBytes(parts));
        }
        return this;
    }

    public T Make<T>(string name, Func<T> make) where T : Asset
    {
        using var hash = _hash;
        if (!_workshop.IsOpen)
            return make();
        foreach (var part in code)
            hash.AppendData(_workshop.FingerprintOf(part));
        var key = Convert.ToHexString(hash.GetHashAndReset(), 0, 12);
        if (_workshop.Find<T>(key) is not { } made)
            _workshop.Keep(key, made = make());
        made.Name = name;
        return made;
    }
}
