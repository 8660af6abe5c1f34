using Runtime;

namespace Kit;

/// <summary>
/// The one object through which the game and the features reach the kit. It knows no game: what the game has
/// is registered here under a name. The game calls it through <see cref="QvoCoreApi"/>.
/// </summary>
public sealed partial class QuorvinVireo : Singleton<QuorvinVireo>
{
    readonly List<FeatureSDKBase> _features = [];

    QuorvinVireo() => Broadcaster = new();

    public static QuorvinVireo Api => Instance;

    public static IContext PropertiesContext => App.Current.State<Context>();

    public Broadcaster Broadcaster { get; }

    public IReadOnlyList<FeatureSDKBase> Features => _features;

    /// <summary>Features call it in a start hook.</summary>
    public void RegisterFeature(FeatureSDKBase feature)
    {
        if (!_features.Contains(feature))
            _features.Add(feature);
    }
}
