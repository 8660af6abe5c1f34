namespace Runtime;

/// <summary>
/// Shows a model inside the interface: a camera of its own films it into the image of this object, and a finger on the
/// image turns it.
/// </summary>
public sealed class AvatarRenderTextureScript : Component, IClickable, IPressable
{
    const float FastestTurn = 50f;

    [Authored] internal SceneObject? _stage;
    [Authored] internal SceneObject? _model;
    [Authored] internal bool _canTurn = true;
    [Authored] internal float _degreesPerPixel = -30f;

    float _yaw = 180f;
    float _lastX;
    bool _isHeld;

    public SceneObject? ModelGO => _model.OrNull();

    /// <summary>Gets the model, or this object while there is none.</summary>
    public Action<SceneObject>? ClickCallBack { get; set; }

    /// <summary>Shows another model, or none, and destroys the one before.</summary>
    public void ResetModle(SceneObject? model)
    {
        ModelGO?.Destroy();
        _model = model;
        Mount();
    }

    /// <summary>Ends the show; the image stays.</summary>
    public void Dispose()
    {
        _stage.OrNull()?.Destroy();
        _stage = null;
        Destroy();
    }

    protected override void OnFirstFrame()
    {
        if (Get<RawImage>() is not { } image)
            Log.Error($"{this} needs a RawImage beside it.");
        else if (_stage.OrNull()?.Find<Camera>("RenderTextureCamera") is not { } camera)
            Log.Error($"{this} needs a stage with a camera named RenderTextureCamera.");
        else
        {
            // A little room around the model, by the width on both axes.
            var (size, margin) = (image.Rect.Size, (int)(image.Rect.Width * 0.25f));
            image.Texture = camera.Target = Texture.Target("avatar", (int)size.X + margin, (int)size.Y + margin);
            Mount();
        }
    }

    protected override void OnFixedStep()
    {
        if (!_canTurn || !_model.Exists())
            return;
        var input = Input.Current;
        if (_isHeld && input.Touches.Count == 1)
        {
            var change = Math.Clamp(input.Position.X - _lastX, -FastestTurn, FastestTurn);
            _lastX = input.Position.X;
            _yaw += change * _degreesPerPixel * App.Current.Clock.FixedDelta;
        }
        _model.Transform.EulerAngles = new(0f, _yaw, 0f);
    }

    void IClickable.OnClick(Pointer pointer) => ClickCallBack?.Invoke(ModelGO ?? Object);

    void IPressable.OnPress(Pointer pointer) => (_isHeld, _lastX) = (true, pointer.Position.X);

    void IPressable.OnRelease(Pointer pointer) => _isHeld = false;

    void Mount()
    {
        if (!_model.Exists() || !_stage.Exists())
            return;
        if (_stage.Find("Container") is { } container)
            _model.Transform.CustomSetParent(container.Transform);
        else
            Log.Error($"{this} needs a stage with a node named Container.");
    }
}
