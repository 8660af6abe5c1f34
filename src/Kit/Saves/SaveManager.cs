using Runtime;

namespace Kit;

/// <summary>Knows under which names this run has saved, so that testers can begin anew.</summary>
public sealed class SaveManager
{
    const string KEY = "GenericOffer.AllSavedIds";

    readonly HashSet<string> _allSavedIds;

    public SaveManager()
    {
        App.Current.State<Latest>().Manager = this;
        _allSavedIds = SavedRecord.Load(KEY, () => new HashSet<string>());
    }

    /// <summary>The one made last; none until a feature makes one.</summary>
    public static SaveManager? Instance => App.Current.State<Latest>().Manager;

    public void AddId(string id) => _allSavedIds.Add(id);

    /// <summary>Living models begin anew, too.</summary>
    public void DeleteAllSaves() => Preferences.Current.Together(() =>
    {
        foreach (var id in _allSavedIds)
            Preferences.Current.Delete(id);
        Preferences.Current.Delete(KEY);
    });

    sealed class Latest
    {
        public SaveManager? Manager;
    }
}
