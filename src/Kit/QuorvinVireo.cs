using System.Collections;
using System.Runtime.CompilerServices;
using Runtime;

namespace Kit;

/// <summary>
/// The one object through which the game and the features reach the kit. It knows no game: what the game has
/// is registered here under a name. The game calls it through <see cref="QvoCoreApi"/>.
/// </summary>
public sealed partial class QuorvinVireo : Singleton<QuorvinVireo>
{
    readonly List<FeatureSDKBase> _features = [];

    QuorvinVireo() { }

    public static QuorvinVireo Api => Instance;

    public static IContext PropertiesContext => App.Current.State<Context>();

    public Broadcaster Broadcaster { get; } = new();

    public bool IsInitialized { get; private set; }

    /// <summary>Those registered, in their order, whether or not they run.</summary>
    public IReadOnlyList<FeatureSDKBase> Features => _features;

    /// <summary>The game has no place now for windows that nobody has asked for: they wait until it has one.</summary>
    public bool HoldsWindows
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            if (value)
                return;
            foreach (var feature in _features)
                App.Current.Journal.Guard(feature.ShowHeldWindows);
        }
    }

    /// <summary>Where the player was before the present window, for the reports.</summary>
    internal string PreviousScreen { get; set; } = Consts.LOBBY;

    /// <summary>To which group a level belongs; none when the game doesn't group them.</summary>
    internal Func<int, string>? LevelGroupMappingFunc { get; set; }

    /// <summary>Adds the game's own properties to every report.</summary>
    internal Func<Dictionary<string, object?>, Dictionary<string, object?>>? SuperPropertiesMethod { get; set; }

    /// <summary>Features call it in a start hook.</summary>
    public void RegisterFeature(FeatureSDKBase feature)
    {
        if (!_features.Contains(feature))
            _features.Add(feature);
    }

    internal static Dictionary<string, object?> AddSuperProperties(Dictionary<string, object?> properties) =>
        Api.SuperPropertiesMethod?.Invoke(properties) ?? properties;

    internal void NotifyLevel(int level)
    {
        foreach (var feature in _features)
            App.Current.Journal.Guard(() => feature.OnLevelChanged(level));
    }

    internal Routine StartCoroutine(IEnumerator steps) => RoutineTool.StartRoutine(steps);

    internal void RunOnlyBeforeInitOrThrow(Action action, [CallerMemberName] string name = "")
    {
        if (IsInitialized)
            VireoLogger.LogError($"You can't call {name} after Initialize", TeamType.GameDeveloper);
        else
            action();
    }

    internal void RunOnlyAfterInitOrThrow(Action action, [CallerMemberName] string name = "")
    {
        if (IsInitialized)
            action();
        else
            VireoLogger.LogError($"You can't call {name} before Initialize", TeamType.GameDeveloper);
    }
}
