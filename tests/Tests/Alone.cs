namespace Tests;

/// <summary>The group of tests that count real seconds. They run after all others, when the machine has time for them.</summary>
[CollectionDefinition(nameof(Alone), DisableParallelization = true)]
public sealed class Alone;
