using Runtime;

namespace Game;

/// <summary>Lets a camera of its own paint the band beside a cut-out at the top of the screen.</summary>
public sealed class NotchMaskView : Component
{
    protected override void OnFirstFrame()
    {
        var ratio = SafeAreaUtils.GetSafeHeightRatio(App.Current.State<Picture>().SafeArea);
        if (UIRoot2d.Instance?.NotchMaskCam is { } camera)
            camera.Viewport = new(0f, ratio, 1f, 1f - ratio);
    }
}
