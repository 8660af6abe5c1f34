namespace Engine;

/// <summary>The side of an event that is stored: what a template binds to it.</summary>
public abstract class BoundCalls
{
    internal List<BoundCall> _calls = [];

    private protected BoundCalls()
    {
    }

    // Asked first, so that an event without calls costs no list of its values.
    private protected bool HasCalls => _calls.Count > 0;

    private protected void Call(params object?[] values)
    {
        for (var i = 0; i < _calls.Count; i++)
            _calls[i].Invoke(values);
    }
}
