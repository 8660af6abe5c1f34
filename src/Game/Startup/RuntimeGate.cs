using Runtime;

namespace Game;

/// <summary>Lets the game's own start begin as soon as the runtime stands.</summary>
public sealed class RuntimeGate : Component
{
    const string RuntimeReady = "EnterGameCommand";

    /// <summary>Sleeps until then.</summary>
    [Authored] internal SceneObject? _game;

    protected override void OnCreated() => CrossCtxEvtManager.AddNoArgEvtListener(RuntimeReady, Open);
    protected override void OnDestroyed() => CrossCtxEvtManager.RemoveNoArgEvtListener(RuntimeReady, Open);

    void Open() => _game!.SetActive(true);
}
