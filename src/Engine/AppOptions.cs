using System.Reflection;
using static System.Environment;

namespace Engine;

/// <summary>What a program, or a test, decides before the engine starts.</summary>
public sealed record AppOptions
{
    public TimeProvider TimeProvider { get; init; } = TimeProvider.System;

    /// <summary>Makes chance repeatable; none takes a new seed every time.</summary>
    public int? Seed { get; init; }

    public string Version { get; init; } = Assembly.GetEntryAssembly()?.GetName().Version?.ToString(3) ?? "1.0.0";

    /// <summary>Whether this is a build for its developers, whose log also holds what only they need.</summary>
    public bool IsDevelopment { get; init; } =
        Assembly.GetEntryAssembly()?.GetCustomAttribute<AssemblyConfigurationAttribute>()?.Configuration != "Release";

    /// <summary>Hears every line of the log, those of the start too.</summary>
    public Action<JournalEntry>? Log { get; init; }

    /// <summary>Keeps what belongs to the player from run to run.</summary>
    public string DataFolder { get; init; } =
        Path.Combine(GetFolderPath(SpecialFolder.LocalApplicationData, SpecialFolderOption.DoNotVerify), AppDomain.CurrentDomain.FriendlyName);

    /// <summary>Holds the content that came with the program; it is only read.</summary>
    public string ContentFolder { get; init; } = Path.Combine(AppContext.BaseDirectory, "bundles");

    /// <summary>Where the other content is fetched from: a folder, or an address on the web. What was fetched lies in the data folder.</summary>
    public string ContentServer { get; init; } = Path.Combine(AppContext.BaseDirectory, "server");

    /// <summary>The player's language, like "de-DE"; none takes the system's.</summary>
    public string? Language { get; init; }

    /// <summary>A fixed network state to start from; none follows the system's.</summary>
    public NetworkReach? Network { get; init; }

    /// <summary>Shows a web page; none starts the player's browser.</summary>
    public Action<Uri>? Browser { get; init; }
}
