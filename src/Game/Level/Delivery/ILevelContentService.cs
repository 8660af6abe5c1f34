namespace Game;

/// <summary>Brings something that each level has.</summary>
public interface ILevelContentService<T>
{
    /// <summary>Null when there is none at all.</summary>
    Task<T?> GetAssetAsync(int levelValue, EGameMode gameMode);
}
