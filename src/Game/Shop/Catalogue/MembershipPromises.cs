namespace Game;

/// <summary>What the membership spares the player. Whoever owns it for good isn't promised it once more.</summary>
public sealed class MembershipPromises : Component
{
    [Authored] internal SceneObject _withoutAdverts = null!;
    [Authored] internal SceneObject _withoutVideos = null!;

    /// <summary>Goes with the last of them.</summary>
    [Authored] internal SceneObject _frame = null!;

    /// <summary>Fills its place then.</summary>
    [Authored] internal SceneObject? _instead;

    public void Show()
    {
        var (hasAdverts, hasVideos) = (!GameIAPMgr.Instance.IsNoAdsPurchased(), !GameIAPMgr.Instance.IsProductPurchased(GameIAPMgr.UnlockBoxesId));
        _withoutAdverts.SetActive(hasAdverts);
        _withoutVideos.SetActive(hasVideos);
        _frame.SetActive(hasAdverts || hasVideos);
        _instead?.SetActive(!_frame.IsActiveSelf);
    }
}
