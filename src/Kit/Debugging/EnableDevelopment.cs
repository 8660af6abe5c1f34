namespace Kit;

/// <summary>Keeps its object, and all below it, out of the running program: notes for those who work on a template.</summary>
public sealed class EnableDevelopment : Component
{
    protected override void OnCreated() => Object.SetActive(false);
}
