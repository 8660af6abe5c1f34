using Runtime;

namespace Toolbox;

/// <summary>Follows the finger through the world, always as far from the camera, and keeps to its line if it's told to.</summary>
public sealed class ZynDragable3d : Component, IDraggable
{
    /// <summary>Without one, the camera through which the player drags.</summary>
    [Authored] internal Camera? renderCam;

    /// <summary>The axis along which it stays where it was.</summary>
    [Authored] internal EAxis lockAxis;

    Vector3 _start;

    // They get the place of the pointer on the screen, in pixels.
    public Action<Vector2>? beginDragAction { get; set; }
    public Action<Vector2>? draggingAction { get; set; }
    public Action<Vector2>? endDragAction { get; set; }

    void IDraggable.OnBeginDrag(Pointer pointer)
    {
        _start = Transform.Position;
        beginDragAction?.Invoke(pointer.Position);
    }

    void IDraggable.OnDrag(Pointer pointer)
    {
        if ((renderCam.OrNull() ?? pointer.Camera) is not { } eye)
            return;
        var place = CoordinateHelper.WorldFollowMousePos(Transform, eye, pointer.Position);
        Transform.Position = lockAxis switch
        {
            EAxis.kX => place with { X = _start.X },
            EAxis.kY => place with { Y = _start.Y },
            EAxis.kZ => place with { Z = _start.Z },
            _ => place,
        };
        draggingAction?.Invoke(pointer.Position);
    }

    void IDraggable.OnEndDrag(Pointer pointer) => endDragAction?.Invoke(pointer.Position);
}
