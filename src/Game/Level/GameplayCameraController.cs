using Runtime;

namespace Game;

/// <summary>Frames the board: shows it at the start of a level, zooms, and keeps what is left of it in the middle.</summary>
public sealed class GameplayCameraController
{
    const float ToPlaySeconds = 0.5f;

    readonly GameplayContext _context;
    DragRotator? _dragRotator;
    // The board's own view, from which the level is played.
    float _ownSize = 3f;
    Vector3 _playPosition;
    Quaternion _playRotation = Quaternion.Identity;
    bool _hasPlayerZoomed;
    int _firstStep;
    Motion? _zoomTween;
    Motion? _showTween;
    // How wide the view is by the layers that have fallen, and how much closer the next one brings it.
    float _scaleByLayers = -1f;
    float _closerPerLayer;

    public GameplayCameraController(GameplayContext context)
    {
        _context = context;
        context.LevelStarted += OnLevelStarted;
    }

    /// <summary>The way from the preview into the level has ended.</summary>
    public event Action? PreviewFinished;

    public CameraConfig CameraData { get; private set; } = new();

    /// <summary>The steps of the zoom in this level, the widest first, as factors of the board's own view.</summary>
    public IReadOnlyList<float> GameCamScaleArray { get; private set; } = [];

    public int CurCamScaleIndex { get; private set; }

    /// <summary>The opening show, or the way from the preview into the level, is on.</summary>
    public bool IsShowing { get; private set; }

    /// <summary>The angle of the board's own view.</summary>
    public float InitCamFov { get; private set; } = 60f;

    bool CanZoom => _context is { IsBegan: true, IsOver: false } && !IsShowing;
    int LastStep => GameCamScaleArray.Count - 1;
    CMCamera? View => CameraData.VCam.OrNull();

    public void Init(CameraConfig cameraData)
    {
        CameraData = cameraData;
        _dragRotator = _context.LevelConfig.DragRotator;
        // The lobby's room is there before its first board.
        if (View is { } usual)
        {
            (_playPosition, _playRotation) = (usual.Transform.Position, usual.Transform.Rotation);
            StepBack(usual);
        }
    }

    public void OnLevelStarted()
    {
        _hasPlayerZoomed = false;
        SetBackgroundColor(CameraData.BgColor);
    }

    public void SetupGameScaleArray()
    {
        var closeness = _context.Mode == ELevelMode.kChallenge ? CameraData.ChallengeCamScale : 1f;
        GameCamScaleArray = [.. CameraData.CamScaleArray.Select(step => (step - 1f) * closeness + 1f)];
    }

    /// <summary>Takes over the view that the board's author chose, and the zoom of a level that goes on.</summary>
    public void BeginCameraSetup(CMCamera? vcam)
    {
        _firstStep = _context switch
        {
            { InitCamScaleIndex: >= 0 and var saved } => saved,
            { Mode: ELevelMode.kChallenge } => CameraData.DefCamScaleIndex,
            _ => 0,
        };
        SetAreaVCam(vcam);
    }

    public void SetAreaVCam(CMCamera? vcam)
    {
        if (vcam.IsMissing() || View is not { } view)
            return;
        view.CopyFrom(vcam, location: true);
        (_playPosition, _playRotation) = (view.Transform.Position, view.Transform.Rotation);
        CurCamScaleIndex = CameraData.DefCamScaleIndex;
        (InitCamFov, _ownSize) = (vcam.FieldOfView, vcam.OrthographicSize);
        if (LastStep < 1)
            return;
        _scaleByLayers = GameCamScaleArray[1];
        _closerPerLayer = (GameCamScaleArray[1] - GameCamScaleArray[^1]) / Math.Max(_context.LevelArea?.GetAreaLayersCount() ?? 1, 1);
    }

    /// <summary>From where the opening show looks, as wide as it can.</summary>
    public void ZoomCameraMin()
    {
        if (View is not { } view)
            return;
        view.Transform.Position = CameraData.CamPosiShow;
        view.Transform.EulerAngles = CameraData.CamRotShow;
        CurCamScaleIndex = 0;
        if (LastStep >= 0)
            SetLens(GameCamScaleArray[0]);
        TellSlider();
    }

    /// <summary>Brings the middle of what still stands onto the pivot.</summary>
    /// <param name="duration">0 or less: at once.</param>
    public void AdjustAreaCenter(float duration)
    {
        if (_context.LevelArea.OrNull() is not { IsAllTakeCompleted: false } area || _dragRotator.IsMissing() || area.Transform.Parent is not { } parent)
            return;
        area.CalcAreaRange();
        var target = _dragRotator.Transform.InversePoint(area.Transform.Position - (area.AreaAnchor - parent.Position));
        area.Transform.StopMotions();
        if (duration >= 0.001f)
            _ = area.Transform.MoveLocalTo(target, duration);
        else
            area.Transform.LocalPosition = target;
    }

    /// <summary>The opening show: the board turns around once, then the camera goes where it stays for the level.</summary>
    public void ProductShow(Action act)
    {
        if (_context.IsPreviewed || _dragRotator.IsMissing())
        {
            act();
            return;
        }
        BeginShow();
        _dragRotator.RotateOnce(() =>
        {
            _context.LevelArea.OrNull()?.HideAllAreaItems(false);
            _context.LevelArea.OrNull()?.PopScrewsUp();
            if (View is not { } view)
            {
                EndShow(act);
                return;
            }
            KillAllTweensOnVCam();
            _ = view.Transform.MoveTo(_playPosition, ToPlaySeconds);
            _ = view.Transform.RotateTo(_playRotation, ToPlaySeconds).Then(() =>
            {
                ZoomCamera(_firstStep - CurCamScaleIndex, adjust: false, control: false, force: true);
                _showTween = Motion.After(CameraData.CamScaleDuration, () => EndShow(act)).Unscaled();
            });
        });
    }

    /// <summary>Shows the board from further away, behind the lobby.</summary>
    public void PreviewdCameraSetup()
    {
        if (_context.LevelArea?.CMCam is not { } own || CameraData.VPreview.IsMissing() || _dragRotator.IsMissing())
            return;
        StepBack(own);
        _dragRotator.Transform.LocalRotation = Quaternion.Identity;
        _dragRotator.ResetAutoDelay(CameraData.PreviewRotDelay);
        ZoomCamera(_firstStep - CurCamScaleIndex, adjust: false, control: false, force: true);
    }

    /// <summary>Goes from the preview into the level.</summary>
    public void StartPreviewLevel()
    {
        if (CameraData.VPreview.OrNull() is not { } preview || View is not { } view)
        {
            PreviewFinished?.Invoke();
            return;
        }
        SetFocusVCam(preview);
        SetBackgroundColor(CameraData.PreviewBgColor);
        BeginShow();
        (view.Transform.Position, view.Transform.Rotation) = (_playPosition, _playRotation);
        var done = 0f;
        _showTween = Motion.Value(0f, 1f, CameraData.PreviewStartDuration, t =>
        {
            preview.LerpFrom(view, t < 1f ? (t - done) / (1f - done) : 1f, location: true);
            done = t;
            SetBackgroundColor(Color.Lerp(CameraData.PreviewBgColor, CameraData.BgColor, t));
        }).Bind(preview).Eased(CameraData.PreviewStartEase).Then(() =>
        {
            EndShow(UIManager.Instance.CloseAll);
            SetBackgroundColor(CameraData.BgColor);
            SetFocusVCam(view);
            TellSlider();
            PreviewFinished?.Invoke();
        });
    }

    /// <param name="delta">Steps closer; wider below 0.</param>
    /// <param name="adjust">Puts the board back into the middle.</param>
    /// <param name="control">The player wants it, so that the view no longer comes closer by itself.</param>
    /// <param name="force">Also when the step stays the same.</param>
    public void ZoomCamera(int delta, bool adjust, bool control, bool force = false)
    {
        if (LastStep < 0 || View is not { } view)
            return;
        if (adjust)
            AdjustAreaCenter(CameraData.CamScaleDuration);
        _hasPlayerZoomed |= control;
        var step = Math.Clamp(CurCamScaleIndex + delta, 0, LastStep);
        if (step == CurCamScaleIndex && !force)
        {
            if (step == 0 || step == LastStep)
                CrossCtxEvtManager.PubEvt(CrossConst.ZOOM_CAMERA_TIP, step > 0);
            return;
        }
        Log.Info($"ZoomCamera: {CurCamScaleIndex} -> {step}");
        CurCamScaleIndex = step;
        ZoomTo(view, GameCamScaleArray[step], CameraData.CamScaleDuration);
    }

    /// <summary>0 at the widest step, 1 at the closest.</summary>
    public float GetZoomProgress()
    {
        if (LastStep < 0 || View is not { } view)
            return 0f;
        var scale = view.FieldOfView / Math.Max(InitCamFov, 1f);
        if (LastStep > 0)
            scale = (scale - GameCamScaleArray[^1]) / (GameCamScaleArray[0] - GameCamScaleArray[^1]);
        return 1f - Math.Clamp(scale, 0f, 1f);
    }

    public void SetZoomProgress(float progress)
    {
        if (!CanZoom || LastStep < 1)
            return;
        var (widest, closest) = (GameCamScaleArray[0], GameCamScaleArray[^1]);
        var scale = closest + Math.Max(0f, Math.Clamp(1f - progress, 0f, 1f) * (widest - closest));
        KillZoomTween();
        SetLens(scale);
        CurCamScaleIndex = StepOf(scale);
    }

    /// <summary>Turns the board's front to the player and puts it into the middle.</summary>
    public void ZoomMiddle()
    {
        if (!CanZoom || _dragRotator.OrNull() is not { } rotator)
            return;
        rotator.ResetAutoDelay(-1f);
        rotator.KillAllTweens();
        _ = rotator.Transform.MoveLocalTo(Vector3.Zero, CameraData.AlignDuration);
        _ = rotator.TurnToFront(CameraData.AlignDuration).Then(() =>
        {
            rotator.ResetAutoDelay(-1f);
            AdjustAreaCenter(CameraData.AlignDuration);
        });
    }

    /// <summary>Comes closer by the share of one layer, unless the player has chosen a zoom.</summary>
    public void ZoomCameraProportionalValue()
    {
        if (_context is { Mode: ELevelMode.kNormal, AreaId: <= 1 } || _hasPlayerZoomed || LastStep < 0 || View is not { } view)
            return;
        _scaleByLayers = Math.Max(GameCamScaleArray[^1], _scaleByLayers - _closerPerLayer);
        CurCamScaleIndex = StepOf(_scaleByLayers);
        ZoomTo(view, _scaleByLayers, CameraData.CamScaleZoom);
        AdjustAreaCenter(CameraData.CamScaleZoom);
    }

    public void SetBackgroundColor(Color color)
    {
        if (CameraData.CMBrain.OrNull() is { } brain)
            brain.Camera.Background = color;
    }

    public void SetFocusVCam(CMCamera? vcam)
    {
        if (vcam.Exists())
            CameraData.CMBrain.OrNull()?.SetFocus(vcam);
    }

    public void KillShowTween()
    {
        Kill(ref _showTween);
        IsShowing = false;
    }

    public void KillZoomTween() => Kill(ref _zoomTween);
    public void KillAllTweensOnVCam() => View?.Transform.StopMotions();

    static void TellSlider() => CrossCtxEvtManager.PubEvt(CrossConst.SYNC_ZOOM_SLIDER, null);

    static void Kill(ref Motion? motion)
    {
        motion?.Stop();
        motion = null;
    }

    /// <summary>Looks from the lobby. The board has moved to its middle since its view was taken, and the room mustn't move along.</summary>
    void StepBack(CMCamera own)
    {
        if (CameraData.VPreview.OrNull() is not { } preview || _dragRotator.IsMissing())
            return;
        preview.CopyFrom(own, location: false);
        var place = preview.Transform;
        (place.Position, place.Rotation) = (_playPosition, _playRotation);
        var lean = Angles.Around(place.Right, CameraData.PreviewLean);
        place.LocalPosition = Vector3.Transform(place.LocalPosition, lean) * CameraData.PreviewZoomScale;
        place.Rotation = lean * place.Rotation;
        var pivot = place.InversePoint(_dragRotator.Transform.Position);
        place.Position += _dragRotator.Transform.Position - place.Point(new(pivot.X, pivot.Z * MathF.Tan(CameraData.PreviewHeightOffset), pivot.Z));
        preview.FieldOfView *= CameraData.PreviewZoomScale;
        preview.OrthographicSize *= CameraData.PreviewZoomScale;
    }

    void BeginShow()
    {
        KillShowTween();
        _dragRotator?.Enabled = false;
        IsShowing = true;
    }

    void EndShow(Action act)
    {
        RecordPlayDataMgr.Instance.IsRecordData = true;
        IsShowing = false;
        _dragRotator.OrNull()?.Enabled = !_context.IsPause;
        act();
    }

    void ZoomTo(CMCamera view, float scale, float seconds)
    {
        KillZoomTween();
        var (fov, size) = (view.FieldOfView, view.OrthographicSize);
        _zoomTween = Motion.Value(0f, 1f, seconds, t =>
        {
            view.FieldOfView = float.Lerp(fov, scale * InitCamFov, t);
            view.OrthographicSize = float.Lerp(size, scale * _ownSize, t);
            TellSlider();
        }).Bind(view);
    }

    void SetLens(float scale)
    {
        View!.FieldOfView = scale * InitCamFov;
        View.OrthographicSize = scale * _ownSize;
    }

    /// <summary>The closest step that is at least this wide.</summary>
    int StepOf(float scale)
    {
        for (var step = LastStep; step > 0; step--)
            if (GameCamScaleArray[step] >= scale - 0.001f)
                return step;
        return 0;
    }
}
