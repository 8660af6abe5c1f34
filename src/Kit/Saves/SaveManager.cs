using Runtime;

namespace Kit;

/// <summary>Knows under which names this run has saved, so that testers can begin anew.</summary>
public sealed class SaveManager
{
    const string KEY = "GenericOffer.AllSavedIds";

    /// <summary>By their names the models that live; none for those of earlier runs.</summary>
    readonly Dictionary<string, ISaveable?> _allSavedIds;

    public SaveManager()
    {
        App.Current.State<Latest>().Manager = this;
        _allSavedIds = SavedRecord.Load(KEY, static () => new HashSet<string>()).ToDictionary(static id => id, static _ => (ISaveable?)null);
    }

    /// <summary>The one made last; none until a feature makes one.</summary>
    public static SaveManager? Instance => App.Current.State<Latest>().Manager;

    public void AddId(string id, ISaveable? model = null) => _allSavedIds[id] = model;

    /// <summary>The next start is that of a new player. Until then living models go on as they are.</summary>
    public void DeleteAllSaves() => Preferences.Current.Together(() =>
    {
        foreach (var (id, model) in _allSavedIds)
        {
            model?.Detach();
            Preferences.Current.Delete(id);
        }
        Preferences.Current.Delete(KEY);
    });

    sealed class Latest
    {
        public SaveManager? Manager;
    }
}
