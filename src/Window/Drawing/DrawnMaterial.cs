/*
 * Turns a material's named values and textures into arrays that follow the slots of its shader. Of
 * hands out the copy hung on the material and reads it again when the revision differs; DrawList
 * puts it into each item and compares frames by its fingerprint.
 */
namespace Window.Drawing;

/// <summary>A material's values in the order in which its shader takes them.</summary>
sealed class DrawnMaterial
{
    readonly ShaderSet _shaders;
    int _revision = -1;

    DrawnMaterial(ShaderSet shaders) => _shaders = shaders;

    public Shader Shader { get; private set; } = null!;
    public Vector4[] Values { get; private set; } = [];
    public Texture?[] Textures { get; private set; } = [];

    /// <summary>Another number as soon as anything would change its look.</summary>
    public int Fingerprint
    {
        get
        {
            var hash = new HashCode();
            // Counts by reference, so two materials with equal values still differ. A texture that
            // cameras draw onto adds the current time, which makes the number new at each call.
            hash.Add(this);
            hash.Add(_revision);
            foreach (var texture in Textures)
                hash.Add(DrawnTexture.Fingerprint(texture));
            return hash.ToHashCode();
        }
    }

    public static DrawnMaterial Of(Material material, ShaderSet shaders)
    {
        if (material.Upload is not DrawnMaterial drawn || drawn._shaders != shaders)
            material.Upload = drawn = new(shaders);
        if (drawn._revision != material.Revision)
            drawn.Read(material);
        return drawn;
    }

    void Read(Material material)
    {
        _revision = material.Revision;
        var shader = _shaders[material.Shader];
        // The arrays are as long as the shader's lists, so they are replaced only with the shader
        // and otherwise overwritten in place.
        if (shader != Shader)
            (Shader, Values, Textures) = (shader, new Vector4[shader.Values.Length], new Texture?[shader.Textures.Length]);
        for (var i = 0; i < Values.Length; i++)
        {
            var (name, _, _, standard) = shader.Values[i];
            // These two names come from the material's own properties; others fall back to the
            // shader's standard value when the material sets none.
            Values[i] = name switch
            {
                "color" => new(material.Color.R, material.Color.G, material.Color.B, material.Color.A),
                "tiling" => material.Tiling,
                _ => material.Values.TryGetValue(name, out var value) ? value : standard,
            };
        }
        for (var i = 0; i < Textures.Length; i++)
            Textures[i] = shader.Textures[i] == "picture" ? material.Texture : material.GetTexture(shader.Textures[i]);
    }
}
