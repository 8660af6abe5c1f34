using System.Reflection;
using System.Text.RegularExpressions;

namespace Window.Drawing;

/// <summary>
/// The shaders by name, built at their first use from the sources that lie in the program. A variant switches on what the
/// sources hold under its name.
/// </summary>
sealed partial class ShaderSet(string folder, string fallback, string variant = "") : IDisposable
{
    /// <summary>The folder of those that materials have.</summary>
    public const string Surfaces = "Surfaces";

    readonly Dictionary<string, Shader> _shaders = [];

    /// <summary>The shader of this name; an unknown one is reported once and looks like the ordinary one.</summary>
    public Shader this[string name]
    {
        get
        {
            if (_shaders.TryGetValue(name, out var shader))
                return shader;
            if (Read($"{folder}/{name}.frag") is not { } fragment)
            {
                if (name.Length > 0)
                    Journal.Warn($"There is no shader '{name}'; '{fallback}' takes its place.");
                return _shaders[name] = this[fallback];
            }
            var vertex = Read($"{folder}/{name}.vert") ?? Read($"{folder}/common.vert")!;
            return _shaders[name] = new(name, Vary(vertex), Vary(fragment));
        }
    }

    public static bool Has(string folder, string name) => Assembly.GetExecutingAssembly().GetManifestResourceInfo($"{folder}/{name}.frag") != null;

    public void Dispose()
    {
        foreach (var shader in _shaders.Values)
            shader.Dispose();
        _shaders.Clear();
    }

    // The language wants its version on the first line.
    string Vary(string source) => variant.Length == 0 ? source : source.Insert(source.IndexOf('\n') + 1, $"#define {variant}\n");

    /// <summary>A source with what it includes; null when there is none of this name.</summary>
    internal static string? Read(string name)
    {
        using var stream = Assembly.GetExecutingAssembly().GetManifestResourceStream(name);
        if (stream == null)
            return null;
        var text = new StreamReader(stream).ReadToEnd();
        return Include().Replace(text, match => Read($"{match.Groups[1].Value}.glsl") ?? match.Value);
    }

    [GeneratedRegex(@"^#include (\S+)", RegexOptions.Multiline)]
    private static partial Regex Include();
}
