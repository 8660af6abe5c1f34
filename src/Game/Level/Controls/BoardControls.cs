namespace Game;

/// <summary>What the player's hands can do with the board: turn it, zoom it, take its screws and use boosters on it.</summary>
public sealed class BoardControls(
    GameplayContext context,
    GameplayCameraController camera,
    PowerupInteractionController powerups,
    ScrewInteractionController screws,
    DragInteractionController drag)
{
    DragRotator? Rotator => context.LevelConfig.DragRotator.OrNull();
    PinchScaler? Scaler => context.LevelConfig.PinchScaler.OrNull();

    /// <summary>The board's place is in sight.</summary>
    public bool IsShown => Rotator?.Object.IsActive == true;

    /// <summary>Shows the pivot. It turns by itself, until a level begins on it.</summary>
    public void Show()
    {
        Rotator?.Object.SetActive(true);
        Rotator?.IsRotatable = false;
        Rotator?.IsAutoEnabled = true;
        Scaler?.Object.SetActive(GameABTestMgr.IsOn(EGameOption.kEnablePinchScale));
        Scaler?.IsScaleable = false;
    }

    /// <summary>Turns the pivot back for a new board.</summary>
    public void Reset()
    {
        if (Rotator is { } rotator)
        {
            rotator.ResetLocation();
            rotator.IsRotatable = true;
        }
        Scaler?.ResetPinch();
        Scaler?.IsScaleable = true;
        Refresh();
    }

    public void TakeOver(LevelArea area)
    {
        area.TakeScrew = screws.TakeScrewFromHole;
        powerups.Init();
        screws.Init();
        drag.Init();
    }

    /// <summary>Keeps pinches within the steps of the camera's zoom.</summary>
    public void LimitZoom()
    {
        var steps = camera.GameCamScaleArray;
        Scaler?.SetFovClamp(steps[^1] * camera.InitCamFov, steps[0] * camera.InitCamFov);
    }

    /// <summary>Lets go of the board while the level is paused, and keeps it from being turned when it's over or still shows itself.</summary>
    public void Refresh()
    {
        Rotator?.Enabled = context is { IsPause: false, IsOver: false } && !camera.IsShowing;
        Scaler?.Enabled = !context.IsPause;
    }

    /// <summary>Ends what still moves on the board.</summary>
    public void Stop()
    {
        powerups.KillRefreshTween();
        Rotator?.KillAllTweens();
    }

    public void Hide()
    {
        Rotator?.Object.SetActive(false);
        Scaler?.Object.SetActive(false);
    }
}
