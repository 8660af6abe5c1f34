/*
 * Holds wishes for room set by hand and answers the layout with them, one axis at a time. A
 * changed value, like enabling or disabling, marks the rectangle so that the arrangers around it
 * run again.
 */
namespace Engine;

/// <summary>Overrides what the other components of its object say about the room they need; a negative value doesn't.</summary>
public sealed class LayoutElement : Component, ILayoutSize
{
    /// <summary>
    /// Starts at -1 on both axes and so overrides nothing; 0 would be a real wish for no room.
    /// </summary>
    [Authored] internal Vector2 _minimum = new(-1);
    [Authored] internal Vector2 _preferred = new(-1);
    [Authored] internal Vector2 _flexible = new(-1);
    [Authored] internal bool _ignoresLayout;

    public Vector2 MinimumSize { get => _minimum; set => Change(ref _minimum, value); }
    public Vector2 PreferredSize { get => _preferred; set => Change(ref _preferred, value); }
    public Vector2 FlexibleSize { get => _flexible; set => Change(ref _flexible, value); }

    /// <summary>Rows and grids leave it where it is.</summary>
    public bool IgnoresLayout { get => _ignoresLayout; set => Change(ref _ignoresLayout, value); }

    /// <summary>
    /// Ranks above the interface's default of 0, which lets its values win over a text or picture.
    /// </summary>
    public int Priority => 1;

    public float Minimum(LayoutAxis axis) => _minimum.On(axis);
    public float Preferred(LayoutAxis axis) => _preferred.On(axis);
    public float Flexible(LayoutAxis axis) => _flexible.On(axis);

    protected override void OnEnabled() => LayoutPass.Current.Mark((RectTransform)Transform);
    protected override void OnDisabled() => LayoutPass.Current.Mark((RectTransform)Transform);

    void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        // Before it runs there is nothing to mark; OnEnabled does it then.
        if (IsRunning)
            LayoutPass.Current.Mark((RectTransform)Transform);
    }
}
