namespace Kit;

/// <summary>Starts the animation beside it anywhere, so that copies don't move in step.</summary>
public sealed class RandomAnimationStart : Component
{
    protected override void OnFirstFrame()
    {
        if (Get<Animator>() is { State: not "" } animator)
            animator.Play(animator.State, App.Current.Random.NextSingle());
    }
}
