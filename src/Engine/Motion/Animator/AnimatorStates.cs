namespace Engine;

/// <summary>The states of one layer of a controller and the ways between them.</summary>
sealed class AnimatorStates
{
    public List<AnimatorState> States = [];
    public List<AnimatorTransition> Ways = [];

    public AnimatorState? Find(string name)
    {
        foreach (var state in States)
            if (state.Name == name)
                return state;
        return null;
    }
}
