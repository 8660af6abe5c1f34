namespace Kit;

/// <summary>Starts animations one after another, each after its own delay, and tells when all have ended.</summary>
/// <param name="coroutineRunner">Once this is destroyed, nobody is told.</param>
public sealed class UIAnimationSequence(Component coroutineRunner)
{
    readonly List<UIAnimationTask> _tasks = [];

    /// <param name="delay">Counts from the start of the animation before.</param>
    public void AddAnimation(Transform target, UIAnimationBase animation, AnimationConfig config, float delay = 0f, Action? onComplete = null) =>
        _tasks.Add(new(target, animation, config, delay, onComplete));

    public void ApplyStartValues() => _tasks.ForEach(task => task.Animation.SetStartValues(task.Target, task.Config));

    public void ApplyEndValues() => _tasks.ForEach(task => task.Animation.SetEndValues(task.Target, task.Config));

    /// <summary>Also one whose target is destroyed has ended.</summary>
    public void Play(Action? onComplete = null)
    {
        var (start, running) = (0f, 1);
        foreach (var task in _tasks)
        {
            start += task.Delay;
            running++;
            var motion = task.Animation.Play(task.Target, task.Config, start, task.OnComplete) ?? Motion.After(start, () => { });
            motion.Finally(End);
        }
        End();

        void End()
        {
            if (--running == 0 && coroutineRunner.Exists())
                onComplete?.Invoke();
        }
    }

    sealed record UIAnimationTask(Transform Target, UIAnimationBase Animation, AnimationConfig Config, float Delay, Action? OnComplete);
}
