namespace Runtime;

/// <summary>A component that wants to know when <see cref="PoolManager"/> hands its object out and takes it back.</summary>
public interface IPooled
{
    void OnSpawned();
    void OnDespawned();
}
