namespace Toolbox;

/// <summary>Words that rise from where something happened.</summary>
public abstract class FloatingTextBaseBehaviour : Component
{
    public abstract void Activate(string text);
}
