namespace Game;

/// <summary>The map of a themed event: a node for each of its levels along a path, over which the player's eye glides.</summary>
public sealed class ThemeMap : Component
{
    [Authored] internal Transform? _nodeRoot;

    /// <summary>Marks between the nodes. They lead as far as the player has come.</summary>
    [Authored] internal Transform? _pointRoot;

    [Authored] internal CameraMover? _camMover;
    [Authored] internal CMCamera? _themeVCam;

    /// <summary>From a node to where the eye stands when it looks at it, along the map.</summary>
    [Authored] internal float _focusOffset;

    /// <summary>Stands at the end of the way, and plays this once all levels are won.</summary>
    [Authored] internal Animator? _goal;
    [Authored] internal string _goalReached = "";

    readonly List<ThemeNode> _nodes = [];

    /// <summary>Those of the event's levels.</summary>
    public IReadOnlyList<ThemeNode> Nodes => _nodes;

    /// <param name="focus">The index of the level in sight.</param>
    public void Init(CMBrain brain, RuntimeActivity activity, Action onTouchBegan, Action onCameraMoved, int focus)
    {
        InitThemeNodes(activity);
        _camMover!.InitMover(onTouchBegan, onCameraMoved, brain.Camera);
        if (_nodes.Count > 0)
        {
            var node = _nodes[Math.Clamp(focus, 0, _nodes.Count - 1)].Transform.Position.Z;
            _camMover.MoveToLocation(node + _focusOffset);
            ShowWayPoints(node);
        }
        brain.SetFocus(_themeVCam);
        if (activity.GetCompleteCount() >= activity.GetAreaCount())
            _goal?.Play(_goalReached);
    }

    void InitThemeNodes(RuntimeActivity activity)
    {
        _nodes.Clear();
        foreach (var place in _nodeRoot!.Children)
        {
            var isUsed = _nodes.Count < activity.GetAreaCount();
            place.Object.SetActive(isUsed);
            if (!isUsed || place.Object.Get<ThemeNode>() is not { } node)
                continue;
            node.Refresh(_nodes.Count, activity);
            _nodes.Add(node);
        }
    }

    void ShowWayPoints(float location)
    {
        foreach (var point in _pointRoot!.Children)
            point.Object.SetActive(point.Position.Z <= location);
    }
}
