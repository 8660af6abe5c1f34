using Runtime;

namespace Game;

/// <summary>What is collected, in the look of the event's theme. Its template holds the one of the built-in theme.</summary>
public sealed class ChaseThemeItem : Component
{
    const string FLY_TRIGGER = "onFly";

    [Authored] internal SceneObject? _itemObj;

    ChaseManager _chaseManager = null!;

    public void Construct(ChaseManager chaseManager) => _chaseManager = chaseManager;

    /// <summary>It was picked up and is on its way.</summary>
    public void OnFly() => _itemObj.OrNull()?.Get<Animator>()?.SetTrigger(FLY_TRIGGER);

    protected override void OnEnabled()
    {
        RefreshItem();
        CrossCtxEvtManager.AddNoArgEvtListener(CrossConst.CHASE_THEME_CHANGED, RefreshItem);
    }

    protected override void OnDisabled() => CrossCtxEvtManager.RemoveNoArgEvtListener(CrossConst.CHASE_THEME_CHANGED, RefreshItem);

    void RefreshItem()
    {
        if (_chaseManager.GetThemeItem() is not { } item)
            return;
        _itemObj.OrNull()?.Destroy();
        _itemObj = item.Copy(Transform);
        _itemObj.Transform.PutAt(Vector3.Zero, Vector3.Zero, Vector3.One);
        _itemObj.SetLayers(Object.Layer);
        _itemObj.SetActive(true);
    }
}
