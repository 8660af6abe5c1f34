using Services;

namespace Runtime;

/// <summary>
/// Decides which variant of the game a player gets. The publisher's remote settings put the player into groups, and each
/// option is on for some of them. Until the settings have come, everybody is in group A.
/// </summary>
/// <typeparam name="TOption">The options that can be switched.</typeparam>
public abstract class QRVABTestMgr<TOption> : SingletonSceneBehaviorNoDestroy<QRVABTestMgr<TOption>> where TOption : struct, Enum
{
    /// <summary>The remote settings that count, with the values that hold without them.</summary>
    [Authored] internal Dictionary<string, ABParameter> _parameters = [];

    /// <summary>What the settings must say for a player to be in a group. A needs no entry: it holds for those in no other.</summary>
    [Authored] internal Dictionary<EABGroup, Dictionary<string, string>> _groups = [];

    /// <summary>The groups for which an option is on: <see cref="EABGroup.Everythings"/> for all players, none for nobody.</summary>
    [Authored] internal Dictionary<TOption, EABGroup> _options = [];

    /// <summary>The remote settings have come.</summary>
    public bool IsABTestReady { get; private set; }

    /// <summary>All groups that the player is in.</summary>
    public EABGroup Groups { get; private set; } = EABGroup.A;

    /// <summary>Where a tester has put the player; null while the remote settings decide.</summary>
    public EABGroup? ChosenGroup { get; private set; }

    /// <summary>All groups of the test.</summary>
    public IEnumerable<EABGroup> AllGroups => _groups.Keys.Append(EABGroup.A).Order().Distinct();

    /// <summary>The names of the remote settings that count.</summary>
    public IEnumerable<string> Parameters => _parameters.Keys;

    public event Action? OnABTestReady;
    public event Action? OnABGroupChanged;

    public bool IsGameOptionOn(TOption option) => (_options.GetValueOrDefault(option) & Groups) != 0;

    /// <summary>Calls back once the settings have come; at once if they have.</summary>
    public void WaitForReady(Action callback)
    {
        if (IsABTestReady)
            callback();
        else
            OnABTestReady += callback;
    }

    /// <summary>What a parameter says for this player: the remote setting, or what makes up the group that a tester has chosen.</summary>
    public string GetValueString(string parameter)
    {
        var setting = _parameters[parameter];
        return ChosenGroup is { } group
            ? _groups.GetValueOrDefault(group)?.GetValueOrDefault(parameter) ?? setting.Default
            : setting.Read(parameter);
    }

    /// <summary>Puts a tester into a group, whatever the remote settings say; null goes back to them.</summary>
    public void SetABGroup(EABGroup? group)
    {
        if (group != ChosenGroup)
            Apply(group);
    }

    protected override void Init()
    {
        Publisher.Config.BecameReady += OnRemoteReady;
        if (Publisher.Config.IsReady)
            OnRemoteReady();
    }

    protected override void OnDestroyed() => Publisher.Config.BecameReady -= OnRemoteReady;

    void OnRemoteReady()
    {
        if (IsABTestReady)
            return;
        IsABTestReady = true;
        Apply(null);
        App.Current.Journal.Tell(OnABTestReady, static listener => listener());
    }

    void Apply(EABGroup? group)
    {
        ChosenGroup = group;
        Groups = group ?? FindGroups();
        Log.Dev($"The player is in group {Groups}");
        App.Current.Journal.Tell(OnABGroupChanged, static listener => listener());
    }

    EABGroup FindGroups()
    {
        var groups = EABGroup.None;
        foreach (var (group, expected) in _groups)
            if (expected.Count > 0 && expected.All(entry => Matches(entry.Key, entry.Value)))
                groups |= group;
        return groups == EABGroup.None ? EABGroup.A : groups;
    }

    bool Matches(string parameter, string expected)
    {
        if (_parameters.ContainsKey(parameter))
            return GetValueString(parameter) == expected;
        Log.Warn($"A group asks for '{parameter}', which is no parameter of the test");
        return false;
    }
}
