namespace Engine;

/// <summary>
/// The states of an animated thing, each with its clip, and the ways between them. The first state is the one it starts in.
/// <code>
/// new AnimatorController("popup")
///     .State("Hidden")
///     .On("Appear", appear)
///     .On("Hide", hide);
/// </code>
/// </summary>
public sealed class AnimatorController : Asset
{
    [Authored] internal List<AnimatorState> _states = [];
    [Authored] internal List<AnimatorTransition> _transitions = [];

    public AnimatorController(string name) => Name = name;

    AnimatorController() { }

    /// <summary>Adds a state of the clip's name.</summary>
    public AnimatorController State(AnimationClip clip, float speed = 1f) => State(clip.Name, clip, speed);

    public AnimatorController State(string name, AnimationClip? clip = null, float speed = 1f)
    {
        _states.Add(new() { Name = name, Clip = clip, Speed = speed });
        return this;
    }

    /// <summary>Adds a state that its trigger reaches from everywhere.</summary>
    public AnimatorController On(string trigger, AnimationClip clip, float fade = 0f) => State(trigger, clip).Go("", trigger, fade, trigger);

    /// <summary>Goes from one state to another when the conditions hold, or at the end of the first if there are none. An empty name stands for every state.</summary>
    public AnimatorController Go(string from, string to, params ReadOnlySpan<AnimatorCondition> when) => Go(from, to, 0f, when);

    public AnimatorController Go(string from, string to, float fade, params ReadOnlySpan<AnimatorCondition> when)
    {
        _transitions.Add(new() { From = from, To = to, Fade = fade, When = when.ToArray() });
        return this;
    }

    /// <summary>The length of the first clip of this name; 0 when there is none.</summary>
    public float LengthOf(string clip)
    {
        foreach (var state in _states)
            if (state.Clip?.Name == clip)
                return state.Clip.Length;
        return 0f;
    }

    internal AnimatorState? Find(string name)
    {
        foreach (var state in _states)
            if (state.Name == name)
                return state;
        return null;
    }
}
