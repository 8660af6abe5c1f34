using System.Globalization;
using Services;

namespace Runtime;

/// <summary>
/// A remote setting that counts for a test, with the value that holds without it. Groups name its values as it writes them:
/// a setting "05" is the number 5, and "true" is True.
/// </summary>
public sealed class ABParameter
{
    public enum EParameterType
    {
        String,
        Int,
        Boolean,
    }

    public EParameterType Type { get; private init; }

    public string Default { get; private init; } = "";

    public static implicit operator ABParameter(string value) => new() { Default = value };

    public static implicit operator ABParameter(int value) =>
        new() { Type = EParameterType.Int, Default = value.ToString(CultureInfo.InvariantCulture) };

    public static implicit operator ABParameter(bool value) => new() { Type = EParameterType.Boolean, Default = value.ToString() };

    /// <summary>What the remote settings say under this name.</summary>
    internal string Read(string name) => Type switch
    {
        EParameterType.Int => Publisher.Config.GetConfigValue(name, int.Parse(Default, CultureInfo.InvariantCulture)).ToString(CultureInfo.InvariantCulture),
        EParameterType.Boolean => Publisher.Config.GetConfigValue(name, bool.Parse(Default)).ToString(),
        _ => Publisher.Config.GetConfigValue(name, Default),
    };
}
