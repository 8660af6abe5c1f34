namespace Kit;

/// <summary>Keeps its object when the scene goes.</summary>
public sealed class DontDestroy : Component
{
    protected override void OnCreated() => App.Current.Scenes.Keep(Object);
}
