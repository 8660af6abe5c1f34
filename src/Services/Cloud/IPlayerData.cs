namespace Services;

/// <summary>Values that the studio and the game keep for one player, by key. What fails throws a <see cref="ServiceException"/>.</summary>
public interface IPlayerData
{
    Task<IReadOnlyList<string>> ListKeys();

    /// <summary>Null when there is no such value.</summary>
    Task<string?> Load(string key);
    Task Save(string key, string value);
    Task Delete(string key);

    /// <summary>What the device knows of the values without asking anybody: as they were when one was last asked for or changed.</summary>
    IReadOnlyDictionary<string, string> Known { get; }
}
