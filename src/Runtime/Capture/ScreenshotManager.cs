namespace Runtime;

/// <summary>Takes pictures of what the player sees within a part of the interface.</summary>
public sealed class ScreenshotManager : Component
{
    [Authored] internal RectTransform _zone = null!;
    [Authored] internal AudioClip? _takeshotSound;

    /// <summary>The picture of this frame, once it is complete.</summary>
    /// <param name="camera">Takes only what this camera sees, with nothing behind it.</param>
    public async Task<Texture> Capture(Camera? camera = null)
    {
        SoundMgr.Instance.PlayAudio(_takeshotSound.OrNull());
        // Frames are drawn after their last hook.
        await Frames.Next(Life);
        var picture = App.Current.State<Picture>();
        return camera == null ? picture.Capture(AreaOnScreen()) : CaptureCamera(picture, camera);
    }

    Texture CaptureCamera(Picture picture, Camera camera)
    {
        var (width, height) = ((int)picture.ScreenSize.X, (int)picture.ScreenSize.Y);
        var (sheet, before) = (Texture.Target("screenshot", width, height), camera.Target);
        camera.Target = sheet;
        camera.Draw();
        camera.Target = before;
        var copy = picture.Capture(sheet, AreaOnScreen());
        sheet.DestroyNow();
        return copy;
    }

    Rect AreaOnScreen()
    {
        var eye = _zone.Object.GetInParents<Canvas>()!.Camera!;
        Span<Vector3> corners = stackalloc Vector3[4];
        _zone.GetWorldCorners(corners);
        var (low, high) = (eye.WorldToScreen(corners[0]), eye.WorldToScreen(corners[2]));
        return Rect.FromMinMax(Vector2.Round(new(low.X, low.Y)), Vector2.Round(new(high.X, high.Y)));
    }
}
