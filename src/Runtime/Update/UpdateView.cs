/*
 * Gives code the bar, fill and percent text that the template's author sets.
 */
namespace Runtime;

public sealed class UpdateView : GameView
{
    [Authored] internal SceneObject _bar = null!;
    [Authored] internal Image _fill = null!;
    [Authored] internal Text _percent = null!;
}
