namespace Runtime;

/// <summary>Gives something up when its object is destroyed.</summary>
sealed class ReleaseAssetOnDestroy : Component
{
    Action? _release;

    // The owner may have gone while the bundle was loading.
    public static void Register(SceneObject owner, Action release)
    {
        if (owner.Exists())
            owner.Add<ReleaseAssetOnDestroy>(item => item._release = release);
        else
            release();
    }

    // The hook wouldn't come on an object that was never active.
    public override void DestroyNow()
    {
        if (IsDestroyed)
            return;
        base.DestroyNow();
        _release?.Invoke();
    }
}
