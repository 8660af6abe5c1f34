namespace Engine;

/// <summary>What the catalogue knows of a bundle before its file is there.</summary>
public sealed record BundleInfo
{
    public required string Name { get; init; }

    /// <summary>Carries a hash of the content, so that an old and a new one can lie side by side.</summary>
    public required string File { get; init; }

    public required long Size { get; init; }

    /// <summary>SHA-256 of the whole file.</summary>
    public required string Hash { get; init; }

    /// <summary>Every other bundle that its assets need, also indirectly.</summary>
    public required string[] Dependencies { get; init; }

    /// <summary>The names of its assets, without those that only serve others in it.</summary>
    public required string[] Assets { get; init; }

    /// <summary>What several bundles have in common that stand in for each other: "signs" for "signs.fine" and "signs.plain".</summary>
    public string Family => Name.Split('.')[0];

    /// <summary>What tells it from the others of its family; empty for one that is alone.</summary>
    public string Variant => Name.Contains('.', StringComparison.Ordinal) ? Name[(Name.IndexOf('.', StringComparison.Ordinal) + 1)..] : "";
}
