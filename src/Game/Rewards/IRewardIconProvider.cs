namespace Game;

/// <summary>The pictures of rewards, by their keys.</summary>
public interface IRewardIconProvider
{
    /// <summary>Says where the picture of a feature's own reward lies.</summary>
    void RegisterCusomValue(string key, string address);

    /// <summary>None for a key without a picture.</summary>
    Task<Sprite?> GetRewardIconAsync(string? key);

    /// <summary>Gives up all pictures; they are loaded anew when they are asked for.</summary>
    void ReleaseAll();
}
