using Runtime;

namespace Game;

/// <summary>
/// Decides when the board behind the lobby is built anew. The level manager builds it, as a level that has begun but
/// not started; so the way into the level is a move of the camera.
/// </summary>
public sealed class LevelPreview(GameplayContext context, GameplayCameraController camera) : ILevelPreview
{
    Action? _clear;

    public event Action? PreviewFinished;
    public event Action? PreviewLevelStarted;
    public event Action? PreviewLevelStartFinished;

    static GameData Player => GameData.Instance;

    /// <summary>The next level's board stands there, or is on its way, with the screws that the player has chosen.</summary>
    bool IsUpToDate => context is { IsPreviewed: true, IsReady: true } && context.Id == Player.CurId
        && (!context.IsBegan || Player.LastScrewSkin == Player.GetScrewSkin());

    public void SetClearDelegate(Action clear) => _clear = clear;

    public void Preview(bool show)
    {
        if (context.IsEntered)
            return;
        if (show)
            HomeRoom.Instance?.Show();
        else
            HomeRoom.Instance?.Cover();
        if (show && !IsUpToDate)
        {
            Build();
            return;
        }
        context.LevelConfig.SceneObj.OrNull()?.SetActive(show);
        context.LevelConfig.DragRotator.OrNull()?.Object.SetActive(show);
        if (!show)
            return;
        camera.SetFocusVCam(camera.CameraData.VPreview);
        camera.SetBackgroundColor(camera.CameraData.PreviewBgColor);
        context.LevelConfig.DragRotator.OrNull()?.ResetAutoDelay(context.LevelConfig.PreviewRotDelay);
    }

    public bool StartPreviewLevel(int flowId, ELevelMode flowMode)
    {
        if (context is not { IsEntered: false, IsPreviewed: true, IsBegan: true } || (flowId, flowMode) != (context.Id, context.Mode))
            return false;
        context.SetIsEntered(true);
        CrossCtxEvtManager.PubEvt(CrossConst.LOGIN_OUT, null);
        PreviewLevelStarted?.Invoke();
        // Still there when something came between the last time.
        camera.PreviewFinished -= OnPreviewLevelStartFinished;
        camera.PreviewFinished += OnPreviewLevelStartFinished;
        camera.StartPreviewLevel();
        return true;
    }

    void Build()
    {
        _clear?.Invoke();
        Player.SetFlowParams(Player.CurId, ELevelMode.kNormal, VsqSource.main_screen, triggeredBy: null);
        context.SetIsPreview(true);
        PreviewFinished?.Invoke();
    }

    void OnPreviewLevelStartFinished()
    {
        camera.PreviewFinished -= OnPreviewLevelStartFinished;
        PreviewLevelStartFinished?.Invoke();
    }
}
