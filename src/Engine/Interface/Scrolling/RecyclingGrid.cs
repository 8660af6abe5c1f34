namespace Engine;

/// <summary>
/// A scroll view's long list. It keeps only as many cells as can be seen and fills them anew when they come round again.
/// </summary>
public class RecyclingGrid : Arranger
{
    /// <summary>A cell as it should look: an inactive object among the contents, say.</summary>
    [Authored] internal SceneObject? _template;
    [Authored] internal Vector2 _cellSize = new(100);
    [Authored] internal Vector2 _spacing;
    [Authored] internal Padding _padding;

    /// <summary>How many cells lie side by side across the way of scrolling.</summary>
    [Authored] internal int _perLine = 1;

    readonly List<Cell> _shown = [];
    readonly Stack<SceneObject> _spare = [];
    ScrollView? _view;
    Action<SceneObject, int>? _fill;

    public int Count { get; private set; }

    public SceneObject? Template { get => _template; set => _template = value; }

    public virtual Vector2 CellSize => _cellSize;

    public ScrollView View => _view ??= Get<ScrollView>() ?? throw new InvalidOperationException($"{this} needs a scroll view beside it.");

    private protected LayoutAxis Along => View.IsVertical ? LayoutAxis.Vertical : LayoutAxis.Horizontal;

    private protected float Step => CellSize.On(Along) + _spacing.On(Along);

    /// <summary>Shows this many items; <paramref name="fill"/> makes a cell show the item of a number.</summary>
    public void Show(int count, Action<SceneObject, int> fill)
    {
        (Count, _fill) = (count, fill);
        Refresh();
    }

    /// <summary>Fills all visible cells anew.</summary>
    public void Refresh()
    {
        for (var i = _shown.Count - 1; i >= 0; i--)
            if (_shown[i].Index >= Count)
                PutAway(i);
        var count = _shown.Count;
        Update();
        for (var i = 0; i < Math.Min(count, _shown.Count); i++)
            _fill?.Invoke(_shown[i].Item, _shown[i].Index);
    }

    /// <summary>The cell that shows this item now, if it can be seen.</summary>
    public SceneObject? CellOf(int index)
    {
        foreach (var cell in _shown)
            if (cell.Index == index)
                return cell.Item;
        return null;
    }

    /// <summary>Brings an item to the beginning of the view, or as near as the end of the list allows.</summary>
    public void JumpTo(int index)
    {
        Update();
        View.Stop();
        var hidden = View.Content!.Size.On(Along) - View.Viewport.Size.On(Along);
        var share = hidden <= 0 ? 0 : Math.Clamp(OffsetOf(index / Math.Max(1, _perLine)) / hidden, 0f, 1f);
        if (Along == LayoutAxis.Vertical)
            View.VerticalPosition = 1f - share;
        else
            View.HorizontalPosition = share;
        Update();
    }

    public override void Arrange(LayoutAxis axis)
    {
        if (axis == LayoutAxis.Vertical)
            Update();
    }

    protected override void OnCreated()
    {
        if (_template.Exists() && _template.Scene != null)
            _template.SetActive(false);
        View.Scrolled.Add(Update);
        if (View.Content is { } content)
            HangUp(content);
    }

    // From the edge where the list begins, so that it grows away from there.
    void HangUp(RectTransform content)
    {
        var isVertical = Along == LayoutAxis.Vertical;
        content.SetAnchors(isVertical ? new(0, 1) : Vector2.Zero, isVertical ? Vector2.One : new(0, 1));
        content.Pivot = isVertical ? new(0.5f, 1f) : new(0f, 0.5f);
        content.SetOffsets(Vector2.Zero, Vector2.Zero);
    }

    /// <summary>How far a line lies from the beginning.</summary>
    private protected float OffsetOf(int line) => _padding.Before(Along) + line * Step;

    void Update()
    {
        if (_fill == null || !_template.Exists() || View.Content is not { } content)
            return;
        var perLine = Math.Max(1, _perLine);
        var lines = (Count + perLine - 1) / perLine;
        SetLength(content, Math.Max(0, lines * Step - _spacing.On(Along)) + _padding.Along(Along));
        var scrolled = Scrolled(content);
        var first = Math.Max(0, (int)MathF.Floor((scrolled - _padding.Before(Along)) / Step)) * perLine;
        var end = Math.Min(Count, ((int)MathF.Floor((scrolled + View.Viewport.Size.On(Along) - _padding.Before(Along) - 0.01f) / Step) + 1) * perLine);
        for (var i = _shown.Count - 1; i >= 0; i--)
            if (_shown[i].Index < first || _shown[i].Index >= end)
                PutAway(i);
        for (var index = first; index < end; index++)
            if (CellOf(index) == null)
                TakeOut(index, content);
        foreach (var cell in _shown)
            Place(cell, perLine);
    }

    void SetLength(RectTransform content, float length)
    {
        var change = length - content.Size.On(Along);
        if (MathF.Abs(change) <= 0.01f)
            return;
        content.Size = content.Size.With(Along, length);
        // A list that lost its end would show nothing until it has sprung back.
        if (change < 0)
            View.KeepInside();
    }

    float Scrolled(RectTransform content)
    {
        var (view, place) = (View.Viewport.Rect, content.LocalPosition);
        return Along == LayoutAxis.Vertical ? place.Y + content.Rect.Max.Y - view.Max.Y : view.X - place.X - content.Rect.X;
    }

    void PutAway(int i)
    {
        _shown[i].Item.SetActive(false);
        _spare.Push(_shown[i].Item);
        _shown.RemoveAt(i);
    }

    void TakeOut(int index, RectTransform content)
    {
        if (!_spare.TryPop(out var item))
            item = _template!.Copy(content);
        _shown.Add(new(index, item));
        item.SetActive(true);
        _fill!(item, index);
    }

    void Place(Cell cell, int perLine)
    {
        var rect = (RectTransform)cell.Item.Transform;
        var (line, place) = (cell.Index / perLine, cell.Index % perLine);
        var across = Along == LayoutAxis.Vertical ? LayoutAxis.Horizontal : LayoutAxis.Vertical;
        var offset = Vector2.Zero.With(Along, OffsetOf(line)).With(across, _padding.Before(across) + place * (CellSize.On(across) + _spacing.On(across)));
        rect.SetAnchors(new(0, 1), new(0, 1));
        rect.SizeDelta = CellSize;
        rect.AnchoredPosition = new(offset.X + CellSize.X * rect.Pivot.X, -offset.Y - CellSize.Y * (1f - rect.Pivot.Y));
    }

    readonly record struct Cell(int Index, SceneObject Item);
}
