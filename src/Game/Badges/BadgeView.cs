namespace Game;

/// <summary>A badge on the screen. Its parts, beside it, show what the models of the badge say.</summary>
public sealed class BadgeView : Component
{
    [Authored] internal Button _button = null!;

    /// <summary>It begins to go: the moment to play how.</summary>
    [Authored] internal BoundEvent _destroyCalled = new();

    /// <summary>How long it stays in sight after its badge has gone, in seconds.</summary>
    [Authored] internal float _destroyDelay;

    BadgeData? _badgeData;

    /// <summary>One that belongs to no badge stands above all others.</summary>
    public uint Priority => _badgeData?.SortPriority ?? int.MaxValue;

    public float DestroyDelay => _destroyDelay;

    public void Init(BadgeData badgeData)
    {
        _badgeData = badgeData;
        foreach (var component in Object.Components)
            if (component is IBadgeComponentView part && badgeData.GetComponentModelByType(part.ExpectedType) is { } model)
                part.Init(model);
    }

    public void DestroyView(bool forceDestroy)
    {
        _destroyCalled.Raise();
        _button.Clicked.Remove(Clicked);
        if (forceDestroy || _destroyDelay <= 0f)
            Object.Destroy();
        else
            Motion.After(_destroyDelay, Object.Destroy).Unscaled().Bind(this);
    }

    protected override void OnCreated() => _button.Clicked.Add(Clicked);

    void Clicked() => _badgeData?.Clicked?.Invoke();
}
