namespace Toolbox;

/// <summary>Tells those who build flowcharts that a value of an operation can be bound to a parameter.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class BindParameterAttribute : Attribute;
