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
        set
        {
            if (_opacity == value)
                return;
            _opacity = value;
            if (IsRunning)
                CanvasSet.Current.MarkBelow(Transform);
            (Transform as RectTransform)?.Canvas?.MarkChanged();
        }
    }

    /// <summary>Whether buttons and the like in it can be used.</summary>
    public bool Interactable { get => _interactable; set => _interactable = value; }

    /// <summary>Off, touches pass through to what lies behind.</summary>
    public bool BlocksTouches { get => _blocksTouches; set => _blocksTouches = value; }

    /// <summary>Whether the groups around it don't count for it.</summary>
    public bool IgnoresOuter { get => _ignoresOuter; set => _ignoresOuter = value; }

    internal CanvasGroup? Outer { get; set; }

    internal float TotalOpacity => _opacity * (_ignoresOuter ? 1f : Outer?.TotalOpacity ?? 1f);
    internal bool LetsUse => _interactable && (_ignoresOuter || Outer?.LetsUse != false);
    internal bool CatchesTouches => _blocksTouches && (_ignoresOuter || Outer?.CatchesTouches != false);

    /// <summary>The running group around a place, linked to those around it.</summary>
    internal static CanvasGroup? Above(Transform place)
    {
        for (var node = place.Parent; node != null; node = node.Parent)
        {
            if (node.Get<CanvasGroup>() is not { IsRunning: true } group)
                continue;
            group.Outer = Above(node);
            return group;
        }
        return null;
    }

    /// <summary>Whether the groups at and around a place let the player use it.</summary>
    internal static bool AllowsUse(Transform place)
    {
        var group = place.Get<CanvasGroup>() is { IsRunning: true } own ? own : null;
        var outer = Above(place);
        if (group == null)
            return outer?.LetsUse ?? true;
        group.Outer = outer;
        return group.LetsUse;
    }

    protected override void OnEnabled() => Tell();
    protected override void OnDisabled() => Tell();

    void Tell()
    {
        (Transform as RectTransform)?.Canvas?.MarkTreeChanged();
        CanvasSet.Current.MarkTreesBelow(Transform);
    }
}
