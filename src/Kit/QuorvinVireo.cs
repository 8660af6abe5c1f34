using Runtime;

namespace Kit;

/// <summary>
/// The one object through which the game and the features reach the kit. It knows no game: what the game has
/// is registered here under a name. The game calls it through <see cref="QvoCoreApi"/>.
/// </summary>
public sealed partial class QuorvinVireo : Singleton<QuorvinVireo>
{
    QuorvinVireo() { }

    public static QuorvinVireo Api => Instance;
}
