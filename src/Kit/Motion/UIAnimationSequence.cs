using System.Collections;

namespace Kit;

/// <summary>Starts animations one after another, each after its own delay, and tells when all have ended.</summary>
/// <param name="coroutineRunner">Once this is disabled, everything stays where it is and nobody is told.</param>
public sealed class UIAnimationSequence(Component coroutineRunner)
{
    readonly List<UIAnimationTask> _tasks = [];

    /// <param name="delay">Counts from the start of the animation before.</param>
    public void AddAnimation(Transform target, UIAnimationBase animation, AnimationConfig config, float delay = 0f, Action? onComplete = null) =>
        _tasks.Add(new(target, animation, config, delay, onComplete));

    public void ApplyStartValues() => _tasks.ForEach(task => task.Animation.SetStartValues(task.Target, task.Config));

    public void ApplyEndValues() => _tasks.ForEach(task => task.Animation.SetEndValues(task.Target, task.Config));

    /// <summary>Also one whose target is destroyed has ended.</summary>
    public void Play(Action? onComplete = null) => coroutineRunner.StartRoutine(Run(onComplete));

    IEnumerator Run(Action? onComplete)
    {
        var (start, motions) = (0f, new List<Motion>());
        foreach (var task in _tasks)
        {
            start += task.Delay;
            motions.Add(task.Animation.Play(task.Target, task.Config, start, task.OnComplete) ?? Motion.After(start, () => { }));
        }
        try
        {
            yield return Wait.Until(() => !motions.Exists(motion => motion.IsRunning));
        }
        finally
        {
            motions.ForEach(motion => motion.Stop());
        }
        onComplete?.Invoke();
    }

    sealed record UIAnimationTask(Transform Target, UIAnimationBase Animation, AnimationConfig Config, float Delay, Action? OnComplete);
}
