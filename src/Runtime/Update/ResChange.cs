namespace Runtime;

/// <summary>A file that is to be brought, or removed when the new content has none of that path.</summary>
public sealed record ResChange(string Path, ResFile? File)
{
    public bool IsRemoved => File == null;

    /// <summary>Archives are unpacked where they would lie.</summary>
    public bool IsZip => Path.EndsWith(".zip", StringComparison.Ordinal);
}
