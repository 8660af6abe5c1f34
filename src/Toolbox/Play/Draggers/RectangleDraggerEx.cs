namespace Toolbox;

/// <summary>Puts the object into the rectangle when the drag begins; from then on it goes with the pointer, also beyond the edges.</summary>
public sealed class RectangleDraggerEx : RectangleDragger
{
    Vector3? _currentPos;

    public override void DragBegin(Transform? target, Vector3 pointerPosition)
    {
        _currentPos = null;
        base.DragBegin(target, pointerPosition);
    }

    public override void DragUpdate(Vector3 pointerPosition)
    {
        if (Target is not { } target)
            return;
        var pointer = ConvertScreenPositionToLocalPositionOnPanel(pointerPosition);
        var way = pointer - (_currentPos ?? pointer);
        _currentPos = pointer;
        target.LocalPosition += new Vector3(way.X * _dragScale.X, 0f, way.Z * _dragScale.Y);
        OnDragUpdate?.Invoke();
    }
}
