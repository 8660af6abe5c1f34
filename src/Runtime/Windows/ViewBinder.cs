namespace Runtime;

/// <summary>Lies on the object of an open window and tells the window's mediator what happens to it.</summary>
public sealed class ViewBinder : Component
{
    /// <summary>The motion that a template may bring along; without it the window grows from nothing.</summary>
    const string Appear = "Appear";

    readonly Dictionary<SceneObject, ZynTimer.Handle> _effects = [];
    Motion? _opening;
    Animator? _animator;

    public UIInfo Info { get; private set; } = null!;
    public GameMediator Mediator { get; private set; } = null!;

    /// <summary>What lies between the window and those below it.</summary>
    public SceneObject? Mask { get; private set; }

    /// <summary>Shown and not yet closed.</summary>
    public bool IsOpen { get; internal set; }

    internal int Order { get; private set; }
    internal UILayer Layer => Info.Kind.Layer;

    static UIRoot2d Root => UIRoot2d.Instance!;

    bool HasAppearance => _animator != null && _animator.HasState(Appear);

    internal void Bind(UIInfo info, object? data)
    {
        (Info, Mediator, _animator) = (info, info.NewMediator(), Get<Animator>());
        Mediator.Attach(info, Object, data);
        MoveToTop();
        if (info.NeedAni)
            RunDefaultAni();
        AppFacade.Instance.RegisterMediator(Mediator);
    }

    /// <summary>Lies over all others of its layer from now on.</summary>
    internal void MoveToTop()
    {
        Root.RemoveSortingOrder(Layer, Order);
        Order = Root.SetOrder(Layer, Object);
    }

    internal void ShowMask()
    {
        if (Info.MaskStatus == EnumMaskStatus.kNone)
            return;
        Mask ??= MakeMask();
        Mask.SetActive(true);
        UIRoot2d.Sort(Mask, Order - 1);
    }

    internal void Conceal()
    {
        IsOpen = false;
        CutOpeningShort();
        Object.SetActive(false);
        Mask?.SetActive(false);
    }

    /// <summary>A window that is kept comes back at its full size, however early it was closed.</summary>
    internal void CutOpeningShort()
    {
        if (_opening is not { IsRunning: true })
            return;
        _opening.Stop();
        if (!HasAppearance)
            Transform.LocalScale = Vector3.One;
    }

    /// <summary>Takes the window away for good; nobody can use it while its last motion plays.</summary>
    internal void Leave()
    {
        Enabled = false;
        _opening?.Stop();
        Root.RemoveSortingOrder(Layer, Order);
        foreach (var effect in _effects.Keys.ToArray())
            RemoveEffect(effect);
        var length = Object.PlayOut();
        if (length > 0f)
            FadeOut(length);
        else
            Vanish();
    }

    /// <summary>Shows an effect over the window for some seconds, or until the window goes.</summary>
    internal void AddEffect(SceneObject effect, float lifeTime) =>
        _effects[effect] = ZynTimer.In(lifeTime, () => RemoveEffect(effect));

    internal void RemoveEffect(SceneObject effect)
    {
        if (!_effects.Remove(effect, out var end))
            return;
        end.Cancel();
        PoolManager.Instance.ReleaseObject(effect);
    }

    protected override void OnFirstFrame() => Mediator.Start();

    protected override void OnDestroyed() => UIManager.Instance.Forget(this);

    protected override void OnFrame()
    {
        if (Mediator.IsOpenUpdate)
            Mediator.Update();
    }

    protected override void OnFixedStep()
    {
        if (Mediator.IsOpenUpdate)
            Mediator.FixedUpdate();
    }

    protected override void OnLateFrame()
    {
        if (Mediator.IsOpenUpdate)
            Mediator.LateUpdate();
    }

    // It goes on while game time stands still, as behind a pause menu.
    void RunDefaultAni()
    {
        if (HasAppearance)
        {
            _opening = Motion.After(_animator!.LengthOf(Appear), Mediator.OpenAniEnd).Unscaled().Bind(this);
            return;
        }
        Transform.LocalScale = Vector3.Zero;
        _opening = Motion.Sequence()
            .Append(Transform.ScaleTo(1.01f, 0.3f))
            .Append(Transform.ScaleTo(0.995f, 0.07f))
            .Append(Transform.ScaleTo(1f, 0.03f))
            .Call(Mediator.OpenAniEnd)
            .Unscaled();
    }

    SceneObject MakeMask()
    {
        var mask = Root.GetLayer(Layer).Object.AddChild($"{Mediator.MediatorName} mask", RectTransform.Filling());
        if (Info.MaskStatus == EnumMaskStatus.kTouchCloseAlpha)
            mask.Add<TouchArea>();
        else
            mask.Add<Image>(image => image.Color = UIRoot2d.Shade.WithAlpha(0f)).FadeTo(Info.MaskAlpha, 0.2f).Unscaled();
        if (Info.MaskStatus != EnumMaskStatus.kOnlyShow)
            mask.Add<Button>(button => button.PressedScale = 1f).Clicked.Add(() => UIManager.Instance.CloseUI(Info));
        return mask;
    }

    void FadeOut(float length)
    {
        if (Mask?.Get<Graphic>() is { } shade)
        {
            shade.IsTouchable = false;
            shade.FadeTo(0f, length).Unscaled();
        }
        Motion.After(length, Vanish).Unscaled();
    }

    void Vanish()
    {
        Mask.OrNull()?.Destroy();
        Object.SetActive(false);
        Object.Destroy();
    }
}
