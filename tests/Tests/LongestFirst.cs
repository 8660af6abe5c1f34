using Xunit.Sdk;
using Xunit.v3;

[assembly: TestCollectionOrderer(typeof(Tests.LongestFirst))]

namespace Tests;

/// <summary>
/// Tests of one class run one after the other. The classes that take longest begin first, so that at the end no processor
/// waits for the last of them.
/// </summary>
public sealed class LongestFirst : ITestCollectionOrderer
{
    static readonly string[] s_longest =
    [
        nameof(PlayTests), "One window at a time", nameof(ChaosTests), nameof(HonestTests), nameof(GameStartTests), nameof(GapTests),
        nameof(ResultTests), nameof(LevelScreenTests), nameof(LobbyTests), nameof(PreferencesTests),
    ];

    public IReadOnlyCollection<TCollection> OrderTestCollections<TCollection>(IReadOnlyCollection<TCollection> collections)
        where TCollection : ITestCollection =>
        [.. collections.OrderBy(static collection => Place(collection.TestCollectionDisplayName))];

    static int Place(string collection)
    {
        var place = Array.FindIndex(s_longest, name => collection.Contains(name, StringComparison.Ordinal));
        return place < 0 ? s_longest.Length : place;
    }
}
