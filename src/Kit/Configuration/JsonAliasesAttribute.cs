namespace Kit;

/// <summary>The name of a value in the settings, and the one that it had in earlier ones.</summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class JsonAliasesAttribute(string newName, string oldName) : Attribute
{
    public string NewName { get; } = newName;
    public string OldName { get; } = oldName;
}
