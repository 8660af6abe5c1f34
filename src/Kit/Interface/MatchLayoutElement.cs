namespace Kit;

/// <summary>Wishes for as much room as another layout does.</summary>
public sealed class MatchLayoutElement : Component, ILayoutSize
{
    /// <summary>Any component that has such wishes.</summary>
    [Authored] internal Component? _source;

    public int Priority => Source?.Priority ?? 0;

    ILayoutSize? Source => _source.OrNull() as ILayoutSize;

    public float Minimum(LayoutAxis axis) => Source?.Minimum(axis) ?? -1f;
    public float Preferred(LayoutAxis axis) => Source?.Preferred(axis) ?? -1f;
    public float Flexible(LayoutAxis axis) => Source?.Flexible(axis) ?? -1f;
}
