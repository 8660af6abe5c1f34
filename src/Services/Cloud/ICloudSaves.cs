namespace Services;

/// <summary>Saved games in the cloud, by name. What fails throws a <see cref="ServiceException"/>.</summary>
public interface ICloudSaves
{
    /// <summary>Empty when nothing was saved yet.</summary>
    Task<string> Load(string name);
    Task Save(string name, string text);
    Task Delete(string name);
}
