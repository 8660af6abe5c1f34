namespace Services;

/// <summary>An entry of the settings that stays though one of its own values can't be read: players have paid for what it holds, or pay there.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class EssentialAttribute : Attribute;
