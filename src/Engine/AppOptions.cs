namespace Engine;

/// <summary>What a program, or a test, decides before the engine starts.</summary>
public sealed record AppOptions
{
    public TimeProvider TimeProvider { get; init; } = TimeProvider.System;

    /// <summary>Makes chance repeatable; none takes a new seed every time.</summary>
    public int? Seed { get; init; }

    /// <summary>Holds the content that came with the program; it is only read.</summary>
    public string ContentFolder { get; init; } = Path.Combine(AppContext.BaseDirectory, "bundles");

    /// <summary>Where the other content is fetched from: a folder or a web address; none when empty.</summary>
    public string ContentServer { get; init; } = "";

    /// <summary>Keeps what was fetched.</summary>
    public string DownloadFolder { get; init; } = "";
}
