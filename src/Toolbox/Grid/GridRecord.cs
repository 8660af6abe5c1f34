namespace Toolbox;

/// <summary>A surface as it was at some moment, to go back to.</summary>
public sealed record GridRecord(string name, RecordVertex[] vertices);

public readonly record struct RecordVertex(float height, Color color, bool cFlag, bool cBlur);
