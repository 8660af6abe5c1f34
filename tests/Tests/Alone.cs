namespace Tests;

/// <summary>The group of tests that count real seconds or the memory of the whole process. They run after all others, when the machine has time for them.</summary>
[CollectionDefinition(nameof(Alone), DisableParallelization = true)]
public sealed class Alone;
