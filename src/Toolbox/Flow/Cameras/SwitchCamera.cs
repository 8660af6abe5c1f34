/*
 * Raises a view's priority and puts it on top, so that the main camera's director takes it over.
 * OnBegin sets the blend and works out when it will be over. OnUpdate then ends the step once the
 * director has a live view, no longer blends and that time has come.
 */
namespace Toolbox;

/// <summary>Lets the main camera go over to another view, and waits until it is there.</summary>
[Operation("Camera/SwitchCamera")]
public sealed class SwitchCamera : StepOperation
{
    public VirtualCamera? switchCamera;
    public int switchPriority = 11;
    public BlendStyle switchStyle = BlendStyle.EaseIn;
    public float switchTime = 1f;

    [NonSerialized] CameraDirector? _director;
    [NonSerialized] double _end;

    public override string Intro => "切换虚拟相机";

    protected override void OnBegin()
    {
        var view = switchCamera.OrNull() ?? throw new InvalidOperationException("There is no camera to switch to.");
        _director = Camera.Main?.Get<CameraDirector>() ?? throw new InvalidOperationException("The main camera has no director.");
        _director.DefaultBlend = new(switchStyle, switchTime);
        _end = _director.Now + _director.BlendTo(view).Seconds;
        view.Priority = switchPriority;
        view.MoveToTop();
    }

    protected override void OnUpdate()
    {
        // Not blending is not enough: with Now at 20 and a blend of 1 second, the step stays until
        // 21.
        if (_director.Exists() && _director.Live.Exists() && !_director.IsBlending && _director.Now >= _end)
            End(false);
    }
}
