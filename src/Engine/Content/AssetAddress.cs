namespace Engine;

/// <summary>A text by which an asset is found without knowing its bundle. Labels gather several to be fetched together.</summary>
public sealed record AssetAddress(string Address, string Bundle, string Name, string[] Labels);
