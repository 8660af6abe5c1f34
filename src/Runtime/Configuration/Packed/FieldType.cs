namespace Runtime;

/// <summary>The types of a packed table's columns, by their numbers.</summary>
public enum FieldType
{
    None,
    Int32,
    Int64,
    UInt32,
    UInt64,
    Float,
    String,
    Bool,
    Enum,
    Struct,
}
