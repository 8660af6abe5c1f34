namespace Engine;

/// <summary>What a program, or a test, decides before the engine starts.</summary>
public sealed record AppOptions
{
    public TimeProvider TimeProvider { get; init; } = TimeProvider.System;

    /// <summary>Makes chance repeatable; none takes a new seed every time.</summary>
    public int? Seed { get; init; }
}
