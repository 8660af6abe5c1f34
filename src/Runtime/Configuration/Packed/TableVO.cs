namespace Runtime;

/// <summary>A sheet of a designer's table, as the tools export it.</summary>
public sealed class TableVO
{
    public string TableName { get; set; } = "";
    public string SheetName { get; set; } = "";

    /// <summary>The cells under each key.</summary>
    public SortedDictionary<string, List<ElementVO>> ElementsMap { get; } = new(StringComparer.Ordinal);
}

/// <summary>A cell of such a sheet, with what stands at the head of its column.</summary>
public sealed record ElementVO(string Name, string Type, string Comment, string Value);
