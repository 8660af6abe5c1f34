namespace Game;

/// <summary>Frames the board.</summary>
public sealed class GameplayCameraController
{
    public CameraConfig CameraData { get; private set; } = new();
    public IReadOnlyList<float> GameCamScaleArray { get; private set; } = [1f];
    public float InitCamFov { get; private set; } = 60f;

    public void Init(CameraConfig cameraData) => CameraData = cameraData;
    public void SetupGameScaleArray() { }
    public void BeginCameraSetup(CMCamera? vcam) { }
    public void ZoomCameraMin() { }
    public void AdjustAreaCenter(float duration) { }
    public void PreviewdCameraSetup() { }
    public void SetBackgroundColor(Color color) { }
    public void SetFocusVCam(CMCamera? vcam) { }
    public void KillShowTween() { }
    public void KillZoomTween() { }
    public void KillAllTweensOnVCam() { }
}
