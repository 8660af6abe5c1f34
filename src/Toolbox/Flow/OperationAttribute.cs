namespace Toolbox;

/// <summary>Says under which group and name an operation is offered to those who build flowcharts.</summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class OperationAttribute(string menuItem) : Attribute
{
    public string MenuItem { get; } = menuItem;
}
