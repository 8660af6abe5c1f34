/*
 * Blends the main camera to the target's view and leads its projection matrix by hand from the old
 * kind to the new. OnBegin hands over to Switch when both view and director are found, and ends at
 * once otherwise. Switch starts a motion that ends the step, and OnEnd gives back what Switch
 * borrowed from the director and the camera.
 */
namespace Toolbox;

/// <summary>Lets the main camera go over to another view while its picture gains or loses perspective.</summary>
[Operation("Camera/SwitchProjection")]
public sealed class SwitchProjection : StepOperation
{
    /// <summary>The object with the view.</summary>
    public GameObjectParameter Target = new();

    public int Priority = 11;
    public bool Orthographic;
    public BlendStyle SwitchStyle = BlendStyle.EaseIn;
    public Ease SwitchEase = Ease.Linear;
    public float SwitchDuration = 1f;

    [NonSerialized] CameraDirector? _director;
    /// <summary>
    /// Taken before Switch changes it, so that OnEnd can restore it.
    /// </summary>
    [NonSerialized] CameraDirector.UpdateMethod _updatesBefore;
    [NonSerialized] Motion? _motion;

    public override string Intro => "切换相机投影";

    protected override void OnInit() => Target.Bind(Flowchart);

    protected override void OnBegin()
    {
        if (Target.Present?.Get<VirtualCamera>() is { } view && Camera.Main?.Get<CameraDirector>() is { } director)
            Switch(view, director);
        else
            End(false);
    }

    /// <summary>
    /// Without a view or director both fields are null, and nothing is undone.
    /// </summary>
    protected override void OnEnd()
    {
        _motion?.Stop();
        if (_director.Exists())
        {
            _director.Updates = _updatesBefore;
            _director.Camera.ResetProjection();
        }
        (_motion, _director) = (null, null);
    }

    void Switch(VirtualCamera view, CameraDirector director)
    {
        (_director, _updatesBefore) = (director, director.Updates);
        director.Updates = CameraDirector.UpdateMethod.FixedStep;
        director.DefaultBlend = new(SwitchStyle, SwitchDuration);
        var seconds = director.BlendTo(view).Seconds;
        var camera = director.Camera;
        var start = camera.Projection;
        // Held, so that nothing jumps when the lens becomes another.
        camera.Projection = start;
        camera.IsOrthographic = view.Lens.IsOrthographic = Orthographic;
        view.Lens.LeastAspect = camera.LeastAspect;
        // Read only after the lens has its new kind and aspect, so that the motion arrives at the
        // matrix that fits them.
        var end = view.Lens.Projection;
        view.Priority = Priority;
        view.MoveToTop();
        // An ease may swing past its ends: a share of 1.1 counts as 1.
        _motion = Motion.Value(0f, 1f, seconds, share => camera.Projection = Matrix4x4.Lerp(start, end, Math.Clamp(share, 0f, 1f)))
            .Eased(SwitchEase).On(MotionClock.Late).Bind(camera).Then(() => End(false));
    }
}
