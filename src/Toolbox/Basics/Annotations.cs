namespace Toolbox;

/// <summary>Tells a tool for templates how to show a field. The running game takes no notice of it.</summary>
public abstract class ExtendedEditorAttribute : Attribute;

/// <summary>Shows the field in a form of its own.</summary>
public abstract class DrawerAttribute : ExtendedEditorAttribute;

/// <summary>Shows the field together with others of the same name.</summary>
public abstract class GroupAttribute(string name) : ExtendedEditorAttribute
{
    public string Name => name;
}

/// <summary>Shows a number as a bar that is full at the greatest value.</summary>
public sealed class ProgressBarAttribute(string name, float maxValue, ProgressBarColor color) : DrawerAttribute
{
    public string Name => name;
    public float MaxValue => maxValue;
    public ProgressBarColor Color => color;
}

/// <summary>Frames the fields of a group.</summary>
public sealed class ZYNBoxGroupAttribute(string name) : GroupAttribute(name);

/// <summary>Shows a list whose entries can be moved.</summary>
public sealed class SmartArrayAttribute : Attribute;

/// <summary>Serves the fields that are marked by another attribute.</summary>
public interface IAttribute
{
    Type TargetAttributeType { get; }
}

public abstract class BaseAttribute(Type targetAttributeType) : Attribute, IAttribute
{
    public virtual Type TargetAttributeType => targetAttributeType;
}

/// <summary>Marks what shows the fields with the other attribute.</summary>
public sealed class NativePropertyDrawerAttribute(Type targetAttributeType) : BaseAttribute(targetAttributeType);
