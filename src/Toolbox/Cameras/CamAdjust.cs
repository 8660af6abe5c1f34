using Runtime;

namespace Toolbox;

/// <summary>Lets a camera see more above and below on screens that are slimmer than the design, and as much as ever at the sides.</summary>
public sealed class CamAdjust : Component
{
    protected override void OnFirstFrame()
    {
        if (GameApp.Instance is not { } app || Get<Camera>() is not { } camera)
            return;
        var share = MouseImg.CameraSacle(App.Current.State<Picture>().ScreenSize, new(app.DesignScreenWidth, app.DesignScreenHeight));
        if (camera.IsOrthographic)
            camera.OrthographicSize *= share;
        else
            camera.FieldOfView *= share;
    }
}
