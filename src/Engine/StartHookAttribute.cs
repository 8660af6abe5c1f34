namespace Engine;

/// <summary>Marks a static method without parameters that runs once, before the first scene of each application.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class StartHookAttribute : Attribute;
