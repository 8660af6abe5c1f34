using System.Collections;
using Runtime;

namespace Kit;

/// <summary>A view that takes its leave by a motion of its own.</summary>
public abstract class AnimatedView : Component
{
    /// <summary>Whether it leaves its place to others at once.</summary>
    [Authored] internal bool _unparent;

    /// <summary>In place of destroying it. The motion goes on when whoever asked is gone.</summary>
    public void PlayOnDestroyAnimation()
    {
        if (_unparent)
            Transform.SetParent(null, keepWorld: true);
        RoutineTool.StartRoutine(Leave());
    }

    protected abstract IEnumerator OnDestroyAnimation();

    IEnumerator Leave()
    {
        yield return OnDestroyAnimation();
        if (this.Exists())
            Object.Destroy();
    }
}
