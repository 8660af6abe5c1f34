using System.Globalization;
using System.Runtime.InteropServices;
using System.Text.RegularExpressions;
using Raylib_cs;

namespace Window.Drawing;

/// <summary>
/// A program on the graphics card. Uniforms whose source gives them a value belong to materials;
/// all the others are set by the drawer.
/// </summary>
sealed unsafe partial class Shader : IDisposable
{
    readonly Vector4[] _current;
    readonly int _opacityPlace;
    float _opacity = -1f;

    public Shader(string name, string vertex, string fragment)
    {
        var vertexText = Marshal.StringToCoTaskMemUTF8(vertex);
        var fragmentText = Marshal.StringToCoTaskMemUTF8(fragment);
        Id = Rlgl.LoadShaderCode((sbyte*)vertexText, (sbyte*)fragmentText);
        Marshal.FreeCoTaskMem(vertexText);
        Marshal.FreeCoTaskMem(fragmentText);
        if (Id == 0 || Id == Rlgl.GetShaderIdDefault())
            Journal.Error($"Shader '{name}' can't be built.");
        Values = ReadValues(vertex + fragment);
        _current = new Vector4[Values.Length];
        Textures = ReadTextures(fragment);
        Place = Find("place");
        Lens = Find("lens");
        ToLight = Find("toLight");
        LightColor = Find("lightColor");
        Up = Find("up");
        SkyColor = Find("skyColor");
        GroundColor = Find("groundColor");
        ToShadow = Find("toShadow");
        ShadowStrength = Find("shadowStrength");
        Texel = Find("texel");
        ToShape = Find("toShape");
        ShapeArea = Find("shapeArea");
        _opacityPlace = Find("opacity");
        UseSlots();
    }

    public uint Id { get; }

    /// <summary>What materials may set, with the shader's own values.</summary>
    public (string Name, int Location, int Size, Vector4 Default)[] Values { get; }

    /// <summary>The samplers, in the order of their texture slots; the drawer's shadow map is the last slot of all.</summary>
    public string[] Textures { get; }

    public int Place { get; }
    public int Lens { get; }
    public int ToLight { get; }
    public int LightColor { get; }
    public int Up { get; }
    public int SkyColor { get; }
    public int GroundColor { get; }
    public int ToShadow { get; }
    public int ShadowStrength { get; }
    public int Texel { get; }
    public int ToShape { get; }
    public int ShapeArea { get; }

    /// <summary>The opened view for which the drawer has set the uniforms that all things share.</summary>
    public int PreparedFor { get; set; }

    /// <summary>Sends the values that differ from those of the material before.</summary>
    public void Apply(Vector4[] values)
    {
        for (var i = 0; i < values.Length; i++)
        {
            if (_current[i] == values[i])
                continue;
            _current[i] = values[i];
            var value = values[i];
            Rlgl.SetUniform(Values[i].Location, &value, Values[i].Size - 1, 1);
        }
    }

    /// <summary>Sends the way from the mesh's space to the eye's.</summary>
    public void SetPlace(in Matrix4x4 place)
    {
        var rows = stackalloc Vector4[3];
        rows[0] = new(place.M11, place.M21, place.M31, place.M41);
        rows[1] = new(place.M12, place.M22, place.M32, place.M42);
        rows[2] = new(place.M13, place.M23, place.M33, place.M43);
        Rlgl.SetUniform(Place, rows, (int)ShaderUniformDataType.Vec4, 3);
    }

    public void SetOpacity(float opacity)
    {
        if (_opacity == opacity)
            return;
        _opacity = opacity;
        Rlgl.SetUniform(_opacityPlace, &opacity, (int)ShaderUniformDataType.Float, 1);
    }

    public void Dispose() => Rlgl.UnloadShaderProgram(Id);

    int Find(string name)
    {
        var text = Marshal.StringToCoTaskMemUTF8(name);
        var location = Rlgl.GetLocationUniform(Id, (sbyte*)text);
        Marshal.FreeCoTaskMem(text);
        return location;
    }

    (string, int, int, Vector4)[] ReadValues(string source)
    {
        var values = new List<(string, int, int, Vector4)>();
        foreach (Match match in ValueDeclaration().Matches(source))
        {
            var name = match.Groups["name"].Value;
            var size = match.Groups["type"].Value is ['v', .., var digit] ? digit - '0' : 1;
            var numbers = Number().Matches(match.Groups["value"].Value);
            var value = Vector4.Zero;
            for (var i = 0; i < size; i++)
                value[i] = float.Parse(numbers[Math.Min(i, numbers.Count - 1)].ValueSpan, CultureInfo.InvariantCulture);
            values.Add((name, Find(name), size, value));
        }
        return [.. values];
    }

    static string[] ReadTextures(string source) =>
        [.. SamplerDeclaration().Matches(source).Select(match => match.Groups["name"].Value).Where(name => name != "shadowMap")];

    void UseSlots()
    {
        Rlgl.EnableShader(Id);
        for (var i = 0; i < Textures.Length; i++)
            SetSlot(Find(Textures[i]), i);
        SetSlot(Find("shadowMap"), CameraDrawer.ShadowSlot);
        for (var i = 0; i < Values.Length; i++)
        {
            // The card's own idea of the first value isn't trusted: not every driver reads it from the source.
            var value = _current[i] = Values[i].Default;
            Rlgl.SetUniform(Values[i].Location, &value, Values[i].Size - 1, 1);
        }
    }

    static void SetSlot(int location, int slot)
    {
        if (location >= 0)
            Rlgl.SetUniform(location, &slot, (int)ShaderUniformDataType.Int, 1);
    }

    [GeneratedRegex(@"uniform\s+(?<type>float|vec[234])\s+(?<name>\w+)\s*=\s*(?<value>[^;]+);")]
    private static partial Regex ValueDeclaration();

    [GeneratedRegex(@"(?<![\w.])-?\d*\.?\d+")]
    private static partial Regex Number();

    [GeneratedRegex(@"uniform\s+sampler2D\s+(?<name>\w+)\s*;")]
    private static partial Regex SamplerDeclaration();
}
