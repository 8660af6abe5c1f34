/*
 * Gives a new prefab provider on each call, chosen by load method; a value outside the enum throws
 * instead of giving null.
 */
namespace Kit;

public static class PrefabProviderFactory
{
    public enum LoadMethod { Resources, Addressable }

    public static IPrefabProvider GetProvider(LoadMethod method) => method switch
    {
        LoadMethod.Resources => new ResourcesPrefabProvider(),
        LoadMethod.Addressable => new AddressablePrefabProvider(),
        _ => throw new NotImplementedException($"Load methods {method} is not implemented"),
    };
}
