namespace Engine;

/// <summary>
/// Marks a field whose value belongs to the template or asset: it is stored, loaded and copied with its owner.
/// Such fields are internal, so that content is authored under the compiler's eyes.
/// </summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class AuthoredAttribute : Attribute;
