/*
 * Steps the running animators once a frame in the motion phase. Animators join through Add and
 * leave through Remove; one that throws is logged, and the others still step.
 */
namespace Engine;

/// <summary>The running animators; they step together with the motions of the frame.</summary>
sealed class AnimatorLoop
{
    readonly List<Animator?> _animators = [];

    public AnimatorLoop() => App.Current.Loop.Add(Phase.Motion, Advance);

    public void Add(Animator animator) => _animators.Add(animator);

    /// <summary>
    /// Leaves a hole instead of shifting the list, since a step may remove animators while Advance
    /// walks it by index; Advance clears the holes afterwards. The animator must be in the list.
    /// </summary>
    public void Remove(Animator animator) => _animators[_animators.IndexOf(animator)] = null;

    void Advance()
    {
        var clock = App.Current.Clock;
        for (var i = 0; i < _animators.Count; i++)
            if (_animators[i] is { } animator)
                TryStep(animator, clock);
        _animators.RemoveAll(static animator => animator == null);
    }

    static void TryStep(Animator animator, Clock clock)
    {
        try
        {
            animator.Step(clock);
        }
        catch (Exception exception)
        {
            Journal.Error(exception, $"{animator}: {exception.Message}", animator);
        }
    }
}
