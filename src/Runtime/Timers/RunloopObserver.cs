namespace Runtime;

/// <summary>A piece of work that a worker hands to the main thread.</summary>
public abstract class RunloopObserver
{
    protected internal virtual void Operate() { }

    /// <summary>Clears what it carried, before it is used again.</summary>
    protected internal virtual void Reset() { }
}
