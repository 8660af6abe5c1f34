using Runtime;

namespace Game;

public sealed class OpenBoxView : GameView
{
    /// <summary>For the first, the second and the third place.</summary>
    [Authored] internal SceneObject[] _rankTitles = [];

    /// <summary>The plainest first.</summary>
    [Authored] internal UIOpenBox[] _boxes = [];
}
