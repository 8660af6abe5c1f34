namespace Engine;

/// <summary>Fades, locks or lets touches through a whole branch of the interface.</summary>
public sealed class CanvasGroup : Component
{
    [Authored] internal float _opacity = 1f;
    [Authored] internal bool _interactable = true;
    [Authored] internal bool _blocksTouches = true;
    [Authored] internal bool _ignoresOuter;

    public float Opacity
    {
        get => _opacity;
        set => Change(ref _opacity, value);
    }

    /// <summary>Whether buttons and the like in it can be used.</summary>
    public bool Interactable { get => _interactable; set => _interactable = value; }

    /// <summary>Off, touches pass through to what lies behind.</summary>
    public bool BlocksTouches { get => _blocksTouches; set => _blocksTouches = value; }

    /// <summary>Whether the groups around it don't count for it.</summary>
    public bool IgnoresOuter { get => _ignoresOuter; set => Change(ref _ignoresOuter, value); }

    CanvasGroup? Outer => _ignoresOuter && Enabled ? null : Transform.Parent?.Enclosure.Group;

    internal float TotalOpacity => (Enabled ? _opacity : 1f) * (Outer?.TotalOpacity ?? 1f);
    internal bool LetsUse => (_interactable || !Enabled) && Outer?.LetsUse != false;
    internal bool CatchesTouches => (_blocksTouches || !Enabled) && Outer?.CatchesTouches != false;

    protected override void OnEnabled() => MarkChanged();
    protected override void OnDisabled() => MarkChanged();

    void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        if (IsRunning)
            MarkChanged();
    }

    void MarkChanged()
    {
        Transform.Enclosure.Canvas?.MarkChanged();
        CanvasSet.Current.MarkBelow(Transform);
    }
}
