/*
 * Follows two fingers from frame to frame and turns the change in their distance into a field of
 * view for the camera. OnFrame first collects the fingers, then zooms until one of them is gone.
 * Pinching moves only _target; the camera eases after it while both fingers stay down. Losing a
 * finger, the camera or the enabled state ends the pinch and forgets both fingers, so a finger
 * left on the screen doesn't count for the next one.
 */
using Runtime;

namespace Game;

/// <summary>Zooms the board while two fingers that began on it move apart or together.</summary>
public sealed class PinchScaler : Component
{
    const int NoFinger = -1;

    [Authored] internal CMCamera? _scaleVCam;
    [Authored] internal float _minFOV = 15f;
    [Authored] internal float _maxFOV = 150f;

    /// <summary>Degrees of view for each unit by which the fingers move apart.</summary>
    [Authored] internal float _scaleParam = 25f;

    /// <summary>The share of the way that the view makes in a second.</summary>
    [Authored] internal float _scaleLerp = 9f;

    int _finger1 = NoFinger;
    int _finger2 = NoFinger;
    bool _isPinch;
    float _distance;
    float _target;

    public event Action? OnPinchHandler;

    /// <summary>Off, fingers are followed but the view stays.</summary>
    public bool IsScaleable { get; set; } = true;

    public void ResetPinch() => EndPinch();

    public void SetFovClamp(float min, float max)
    {
        (_minFOV, _maxFOV) = (min, max);
        _target = ClampFov(_target);
    }

    /// <summary>
    /// Math.Clamp throws when its minimum exceeds its maximum, so the upper bound is raised to the
    /// lower: limits of 40 and 30 give 40.
    /// </summary>
    public float ClampFov(float fov) => Math.Clamp(fov, _minFOV, Math.Max(_minFOV, _maxFOV));

    protected override void OnDisabled() => EndPinch();

    protected override void OnFrame()
    {
        if (_scaleVCam.IsMissing() || Input.Current.Touches.Count == 0)
            EndPinch();
        else if (!_isPinch)
            TakeFingers(_scaleVCam);
        else if (Find(_finger1) is not { } first || Find(_finger2) is not { } second)
            EndPinch();
        else if (IsScaleable)
            Zoom(_scaleVCam, first, second);
    }

    /// <summary>
    /// Fingers may land in different frames: one taken earlier is kept while Find still sees it,
    /// and a free place goes to a touch that begins now, off the interface.
    /// </summary>
    void TakeFingers(CMCamera view)
    {
        (_finger1, _finger2) = (Find(_finger1)?.Id ?? NoFinger, Find(_finger2)?.Id ?? NoFinger);
        foreach (var touch in Input.Current.Touches)
        {
            if (touch.Phase != TouchPhase.Began || TouchDispatcher.Current.IsInterfaceAt(touch.Position))
                continue;
            if (_finger1 == NoFinger)
                _finger1 = touch.Id;
            else if (_finger2 == NoFinger)
                _finger2 = touch.Id;
        }
        if (_finger1 == NoFinger || _finger2 == NoFinger)
            return;
        (_isPinch, _target) = (true, view.FieldOfView);
        // Find would miss a finger that began in this very frame, hence Touching.
        _distance = DistanceOf(Touching(_finger1), Touching(_finger2));
    }

    void Zoom(CMCamera view, Touch first, Touch second)
    {
        if (first.Phase == TouchPhase.Moved || second.Phase == TouchPhase.Moved)
        {
            var distance = DistanceOf(first, second);
            // Moving the fingers 0.5 units apart at 25 degrees a unit lowers the target from 60 to
            // 47.5. Measuring from the last movement lets a reversed pinch act at once after
            // reaching a limit.
            _target = ClampFov(_target - _scaleParam * (distance - _distance));
            _distance = distance;
        }
        // At 60 frames a second the share is 9 / 60 = 0.15, so a view at 60 with a target of 47.5
        // goes to 58.125. The clamp keeps a long frame from overshooting.
        view.FieldOfView = float.Lerp(view.FieldOfView, _target, Math.Clamp(_scaleLerp * App.Current.Clock.Delta, 0f, 1f));
        CrossCtxEvtManager.PubEvt(CrossConst.SYNC_ZOOM_SLIDER, null);
        OnPinchHandler?.Invoke();
    }

    static float DistanceOf(Touch first, Touch second) => ((first.Position - second.Position) * DragRotator.UnitsPerPixel).Length();

    /// <summary>A finger that lies on the screen since an earlier frame.</summary>
    static Touch? Find(int finger)
    {
        foreach (var touch in Input.Current.Touches)
            if (touch.Id == finger && touch.Phase is TouchPhase.Moved or TouchPhase.Stationary)
                return touch;
        return null;
    }

    static Touch Touching(int finger) => Input.Current.Touches.First(touch => touch.Id == finger);

    void EndPinch() => (_isPinch, _finger1, _finger2) = (false, NoFinger, NoFinger);
}
