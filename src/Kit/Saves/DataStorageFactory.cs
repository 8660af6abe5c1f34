/*
 * Turns a storage type into a new storage object; a value without a case throws
 * NotImplementedException.
 */
namespace Kit;

public static class DataStorageFactory
{
    public enum StorageType { LocalKv }

    public static IDataStorage CreateStorage(StorageType type) => type switch
    {
        StorageType.LocalKv => new LocalKvStorage(),
        _ => throw new NotImplementedException($"Storage type {type} is not implemented"),
    };
}
