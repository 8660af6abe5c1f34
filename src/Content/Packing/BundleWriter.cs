using Engine.Storage;

namespace Content;

/// <summary>Turns the assets of drafts into bytes. What is referred to without a name of its own goes into the first bundle that needs it.</summary>
internal sealed class BundleWriter
{
    readonly Dictionary<Asset, (string Bundle, string Name)> _homes = new(ReferenceEqualityComparer.Instance);

    public BundleWriter(IEnumerable<BundleDraft> drafts)
    {
        foreach (var draft in drafts)
            foreach (var (name, asset) in draft.Assets)
                if (asset.Bundle.Length == 0 && _homes.TryAdd(asset, (draft.Name, name)))
                    asset.Name = name;
    }

    /// <returns>What its file consists of, and the bundles that its assets refer to.</returns>
    public (List<(string Name, string Type, byte[] Data)> Entries, HashSet<string> Needs) Write(BundleDraft draft)
    {
        var entries = new List<(string, string, byte[])>();
        var needs = new HashSet<string>(StringComparer.OrdinalIgnoreCase);
        var waiting = new Queue<(string Name, Asset Asset)>(draft.Assets.Select(pair => (pair.Key, pair.Value)));
        while (waiting.TryDequeue(out var next))
        {
            var stored = _homes.GetValueOrDefault(next.Asset) == (draft.Name, next.Name) ? next.Asset : StandIn(next.Name, next.Asset);
            try
            {
                entries.Add((next.Name, KnownTypes.NameOf(next.Asset.GetType()), AssetStore.Write(stored, Identify)));
            }
            catch (Exception exception)
            {
                throw new InvalidOperationException($"{draft.Name}/{next.Name} can't be packed: {exception.Message}", exception);
            }
        }
        return (entries, needs);

        (string Bundle, string Name) Identify(Asset asset)
        {
            var home = asset.Bundle.Length > 0 ? (asset.Bundle, asset.Name) : _homes.GetValueOrDefault(asset);
            if (home.Item1 == null)
            {
                _homes.Add(asset, home = (draft.Name, $"~{asset.Name}~{waiting.Count + entries.Count}"));
                waiting.Enqueue((home.Item2, asset));
            }
            if (home.Item1 != draft.Name)
                needs.Add(home.Item1);
            return home;
        }
    }

    // A sprite is small and often asked for its name, so it is copied; its picture stays shared.
    static Asset StandIn(string name, Asset asset)
    {
        if (asset is not Sprite)
            return new AssetLink { _target = asset };
        var copy = new Sprite { Name = name };
        RecordShape.Of(typeof(Sprite)).CopyFields(asset, copy);
        return copy;
    }
}
