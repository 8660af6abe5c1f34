namespace Kit;

/// <summary>Settings that the game may pack for the kit, loaded once. Without them the usual ones hold.</summary>
static class PackagedAsset<T> where T : Asset
{
    public static T? Find(string address)
    {
        var held = App.Current.State<Held>();
        return held.Asset = held.Asset.OrNull() ?? new ResourcesPrefabProvider().LoadPrefab<T>(address);
    }

    sealed class Held
    {
        public T? Asset;
    }
}
