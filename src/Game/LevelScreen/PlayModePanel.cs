/*
 * Raises Chosen with the mode that matches the clicked button's place; the marks move only when
 * the owner calls Refresh.
 */
namespace Game;

/// <summary>Lets testers choose how hard the level is.</summary>
public sealed class PlayModePanel : Component
{
    /// <summary>In the order of <see cref="EGamePlayMode"/>.</summary>
    [Authored] internal Button[] _modes = [];
    [Authored] internal SceneObject[] _marks = [];
    [Authored] internal Text? _label;

    public event Action<EGamePlayMode>? Chosen;

    public void Refresh(EGamePlayMode mode, string text)
    {
        _label!.Value = text;
        for (var i = 0; i < _marks.Length; i++)
            _marks[i].SetActive(i == (int)mode);
    }

    protected override void OnCreated()
    {
        for (var i = 0; i < _modes.Length; i++)
        {
            // Each pass needs its own variable: a lambda that captured i would see its final
            // value, the number of buttons.
            var mode = (EGamePlayMode)i;
            _modes[i].Clicked.Add(() => Chosen?.Invoke(mode));
        }
    }
}
