/*
 * Shows its sheet while the registry holds blockers: Construct subscribes and takes over the
 * present state, then the two handlers switch the sheet until destruction unsubscribes them.
 */
using Runtime;

namespace Game;

/// <summary>The sheet that covers the screen while the player has to wait.</summary>
public sealed class LoaderView : Component
{
    [Authored] internal SceneObject? _go;

    ILoaderRegistry? _loadBlockerTracker;

    public void Construct(ILoaderRegistry loadBlockerTracker)
    {
        _loadBlockerTracker = loadBlockerTracker;
        loadBlockerTracker.LoaderStarted += OnBlockerStarted;
        loadBlockerTracker.LoaderFinished += OnBlockerFinished;
        // A blocker added before the subscription has raised its event already, so the state is
        // read once here.
        _go!.SetActive(loadBlockerTracker.IsLoading());
    }

    protected override void OnCreated() => Get<Canvas>()!.Camera = UIRoot2d.Instance!.UiCam;

    protected override void OnDestroyed()
    {
        _loadBlockerTracker?.LoaderStarted -= OnBlockerStarted;
        _loadBlockerTracker?.LoaderFinished -= OnBlockerFinished;
    }

    void OnBlockerStarted() => _go!.SetActive(true);
    void OnBlockerFinished() => _go!.SetActive(false);
}
