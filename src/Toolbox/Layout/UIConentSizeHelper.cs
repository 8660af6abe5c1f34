namespace Toolbox;

/// <summary>Makes a container as long as its shown children need, and hides it when there are none.</summary>
public sealed class UIConentSizeHelper : Component
{
    public enum EFilterDirection { Width, Height }

    [Authored] internal RectTransform? _filterTarget;
    [Authored] internal EFilterDirection _filterDirection;
    [Authored] internal float _childSize = 100f;
    [Authored] internal float _childSpace;
    [Authored] internal bool _autoHide;

    int _childCount = -1;

    /// <summary>Has it measured anew in the next frame.</summary>
    public void ResetChildCount() => _childCount = -1;

    protected override void OnEnabled() => ResetChildCount();

    protected override void OnLateFrame()
    {
        if (_filterTarget.IsMissing())
            return;
        var count = 0;
        for (var i = 0; i < _filterTarget.ChildCount; i++)
            if (_filterTarget.Children[i].Object.IsActiveSelf)
                count++;
        if (_autoHide)
            _filterTarget.Object.SetActive(count > 0);
        if (count == _childCount)
            return;
        _childCount = count;
        var length = _childSize * count + _childSpace * Math.Max(count - 1, 0);
        _filterTarget.SizeDelta = _filterDirection == EFilterDirection.Width
            ? _filterTarget.SizeDelta with { X = length }
            : _filterTarget.SizeDelta with { Y = length };
    }
}
