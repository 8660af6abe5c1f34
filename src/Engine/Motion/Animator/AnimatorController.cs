namespace Engine;

/// <summary>
/// The states of an animated thing, each with its clip, and the ways between them. The first state is the one it starts in.
/// What a state changed and the next one doesn't drive goes back to how it was, so a clip names only what it moves
/// (<see cref="AnimationClip.KeepRest"/> is the exception).
/// <code>
/// new AnimatorController("chest popup")
///     .On("Appear", appear)
///     .On("Idle", idle, when: AnimatorCondition.Ended)
///     .On("Claim", claim)
///     .Go("Claim", "Idle")
///     .Layer()
///     .State("Plain").State(marked)
///     .Go("Plain", "Marked", AnimatorCondition.On("HasNotification"))
///     .Go("Marked", "Plain", AnimatorCondition.Off("HasNotification"));
/// </code>
/// </summary>
public sealed class AnimatorController : Asset
{
    [Authored] internal List<AnimatorStates> _layers = [new()];

    public AnimatorController(string name) => Name = name;

    AnimatorController() { }

    /// <summary>Adds a state of the clip's name. <paramref name="speedNumber"/> names a number of the animator that its speed is multiplied by, once it is set.</summary>
    public AnimatorController State(AnimationClip clip, float speed = 1f, string speedNumber = "") => State(clip.Name, clip, speed, speedNumber);

    public AnimatorController State(string name, AnimationClip? clip = null, float speed = 1f, string speedNumber = "")
    {
        _layers[^1].States.Add(new() { Name = name, Clip = clip, Speed = speed, SpeedNumber = speedNumber });
        return this;
    }

    /// <summary>Adds a state that its trigger reaches from everywhere, if the other conditions hold as well.</summary>
    public AnimatorController On(string trigger, AnimationClip clip, float fade = 0f, params ReadOnlySpan<AnimatorCondition> when) =>
        State(trigger, clip).Go("", trigger, fade, [trigger, .. when]);

    /// <summary>
    /// Goes from one state to another when the conditions hold, or at the end of the first if there are none. An empty
    /// name stands for every state: such a way doesn't interrupt the state it leads to, while one from a state to itself starts it again.
    /// </summary>
    public AnimatorController Go(string from, string to, params ReadOnlySpan<AnimatorCondition> when) => Go(from, to, 0f, when);

    public AnimatorController Go(string from, string to, float fade, params ReadOnlySpan<AnimatorCondition> when)
    {
        _layers[^1].Ways.Add(new() { From = from, To = to, Fade = fade, When = when.Length == 0 ? [AnimatorCondition.Ended] : when.ToArray() });
        return this;
    }

    /// <summary>What follows plays beside the states so far. All layers hear the same triggers, flags and numbers; a trigger goes to the first that has a way for it.</summary>
    public AnimatorController Layer()
    {
        _layers.Add(new());
        return this;
    }

    /// <summary>The length of the first clip of this name; 0 when there is none.</summary>
    public float LengthOf(string clip)
    {
        foreach (var layer in _layers)
            foreach (var state in layer.States)
                if (state.Clip?.Name == clip)
                    return state.Clip.Length;
        return 0f;
    }
}
