namespace Toolbox;

/// <summary>The arrow that leads from one thing in an <see cref="AlternatingGridLayout"/> to the next.</summary>
public sealed class AlternatingFlowArrows : Component
{
    public enum FlowDirection { None, Left, Right, Down }

    /// <summary>The thing in the grid after which the arrow stands.</summary>
    [Authored] internal Transform? _flowPoint;
    [Authored] internal int _flowColumn = 2;
    [Authored] internal SceneObject? _arrowLeft;
    [Authored] internal SceneObject? _arrowRight;
    [Authored] internal SceneObject? _arrowDown;

    public void Refresh()
    {
        var direction = GetFlowDirection();
        _arrowLeft.OrNull()?.SetActive(direction == FlowDirection.Left);
        _arrowRight.OrNull()?.SetActive(direction == FlowDirection.Right);
        _arrowDown.OrNull()?.SetActive(direction == FlowDirection.Down);
    }

    public FlowDirection GetFlowDirection()
    {
        if (_flowPoint is not { IsDestroyed: false, Parent: { } grid } || _flowColumn < 1 || _flowPoint.SiblingIndex == grid.ChildCount - 1)
            return FlowDirection.None;
        var (row, column) = Math.DivRem(_flowPoint.SiblingIndex, _flowColumn);
        return column == _flowColumn - 1 ? FlowDirection.Down : row % 2 == 0 ? FlowDirection.Right : FlowDirection.Left;
    }

    protected override void OnFirstFrame() => Refresh();
}
