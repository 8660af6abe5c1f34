namespace Engine;

/// <summary>Marks a static method without parameters that runs once, before the first scene of each application. For what builds on the engine; it has none itself.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class StartHookAttribute : Attribute;
