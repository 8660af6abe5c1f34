using Runtime;

namespace Toolbox;

/// <summary>Keeps a part of the interface over a point of the world, or over another part of the interface.</summary>
public sealed class UIAnchorBinder : Component
{
    public enum EBindMoment
    {
        Created, Shown, FirstFrame, EveryFrame,

        /// <summary>Every frame, after all else has moved.</summary>
        EveryLateFrame,

        /// <summary>Only when <see cref="Manaual"/> is called.</summary>
        Manual,
    }

    public enum ETargetSpace { UI, World }

    [Authored] internal EBindMoment _bindMoment = EBindMoment.EveryLateFrame;
    [Authored] internal ETargetSpace _targetSpace;
    [Authored] internal Transform? _targetPoint;
    [Authored] internal Vector2 _anchorOffset;

    /// <summary>It stays wholly within its parent, also when the point has left it.</summary>
    [Authored] internal bool _staysInside;

    public EBindMoment BindMoment { get => _bindMoment; set => _bindMoment = value; }
    public ETargetSpace TargetSpace { get => _targetSpace; set => _targetSpace = value; }
    public Transform? TargetPoint { get => _targetPoint; set => _targetPoint = value; }
    public Vector2 AnchorOffset { get => _anchorOffset; set => _anchorOffset = value; }

    public void Manaual() => Bind();

    public void Bind()
    {
        if (_targetPoint.IsMissing() || Transform.Parent is not RectTransform outer || UIRoot2d.Instance?.UiCam is not { } eye)
            return;
        if ((_targetSpace == ETargetSpace.World ? Camera.Main : eye) is not { } targetEye)
            return;
        var screen = targetEye.WorldToScreen(_targetPoint.Position);
        if (!outer.TryFromScreen(eye, new(screen.X, screen.Y), out var point))
            return;
        var own = (RectTransform)Transform;
        var room = (outer.Rect.Size - own.Rect.Size) / 2;
        own.AnchoredPosition = _staysInside ? Vector2.Clamp(point + _anchorOffset, -room, room) : point + _anchorOffset;
    }

    protected override void OnCreated() => BindAt(EBindMoment.Created);
    protected override void OnEnabled() => BindAt(EBindMoment.Shown);
    protected override void OnFirstFrame() => BindAt(EBindMoment.FirstFrame);
    protected override void OnFrame() => BindAt(EBindMoment.EveryFrame);
    protected override void OnLateFrame() => BindAt(EBindMoment.EveryLateFrame);

    void BindAt(EBindMoment moment)
    {
        if (_bindMoment == moment)
            Bind();
    }
}
