namespace Services;

/// <summary>A record that is left out of the settings as a whole when any part of it can't be read: half an offer must not be sold.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class IndivisibleAttribute : Attribute;
