using Runtime;

namespace Game;

/// <summary>Opens the play scene as soon as the runtime stands.</summary>
public sealed class QuickStart : Component
{
    const string RuntimeReady = "EnterGameCommand";

    protected override void OnCreated() => CrossCtxEvtManager.AddNoArgEvtListener(RuntimeReady, Open);
    protected override void OnDestroyed() => CrossCtxEvtManager.RemoveNoArgEvtListener(RuntimeReady, Open);

    static void Open()
    {
        GameData.Instance.OnSecondTimer();
        App.Current.Scenes.Load("area");
    }
}
