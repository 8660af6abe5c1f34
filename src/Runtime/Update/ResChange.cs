namespace Runtime;

/// <summary>A file that is to be brought, or removed when the new content has none of that path.</summary>
/// <param name="IsNew">The old content has none of that path.</param>
public sealed record ResChange(string Path, ResFile? File, bool IsNew = false)
{
    public bool IsRemoved => File == null;

    /// <summary>Archives are unpacked where they would lie.</summary>
    public bool IsZip => Path.EndsWith(".zip", StringComparison.Ordinal);
}
