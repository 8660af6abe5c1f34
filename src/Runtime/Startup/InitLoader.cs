namespace Runtime;

/// <summary>Stands alone in the first scene, so that something is there while the real one loads.</summary>
public sealed class InitLoader : Component
{
    protected override void OnFirstFrame() => App.Current.Scenes.Load("init");
}
