namespace Runtime;

/// <summary>Keeps an object parallel to the picture of a camera, so that it never shows its edge.</summary>
public sealed class CameraFacing : Component
{
    [Authored] internal Camera? _faceCamera;

    /// <summary>The main camera when there is none.</summary>
    public Camera? FaceCamera { get => _faceCamera; set => _faceCamera = value; }

    protected override void OnLateFrame()
    {
        if ((_faceCamera.OrNull() ?? Camera.Main) is { } camera)
            Transform.Rotation = camera.Transform.Rotation;
    }
}
