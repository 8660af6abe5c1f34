namespace Runtime;

/// <summary>Puts the camera of its object into the care of <see cref="SafeAreaMgr"/>.</summary>
public sealed class SafeAreaCamera : Component
{
    protected override void OnFirstFrame()
    {
        if (Get<Camera>() is { } camera)
            SafeAreaMgr.Instance?.Register(camera);
    }

    protected override void OnDestroyed()
    {
        if (Get<Camera>() is { } camera)
            SafeAreaMgr.Instance?.Unregister(camera);
    }
}
