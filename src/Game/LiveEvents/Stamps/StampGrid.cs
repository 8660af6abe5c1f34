namespace Game;

/// <summary>The places on the stamp card. The more there are, the smaller they become.</summary>
public sealed class StampGrid : Component
{
    /// <summary>The sizes below hold for a grid of this width.</summary>
    const float Width = 400f;

    const float OpeningSeconds = 0.4f;
    const float LongestPause = 0.24f;
    const float MostSeconds = 1.4f;

    /// <summary>More wouldn't be told apart.</summary>
    const int MostPlaces = 100;

    [Authored] internal GridLayout _grid = null!;
    [Authored] internal LayoutElement _size = null!;

    /// <summary>Copied for each place; it's hidden itself.</summary>
    [Authored] internal StampItem _item = null!;

    readonly List<StampItem> _places = [];

    /// <param name="stamps">There may be more than places.</param>
    /// <param name="seen">The player knows so many of them. The others come down one after another.</param>
    public void Show(int places, int stamps, int seen)
    {
        places = Math.Min(places, MostPlaces);
        stamps = Math.Min(stamps, places);
        seen = Math.Min(stamps, seen);
        Arrange(places);
        var pause = Math.Min(LongestPause, MostSeconds / Math.Max(1, stamps - seen));
        for (var i = 0; i < places; i++)
        {
            _places[i].RefreshUI(_grid.CellSize, isShowStamp: i < seen);
            if (i >= seen && i < stamps)
                _places[i].Press(OpeningSeconds + pause * (i - seen));
        }
    }

    void Arrange(int places)
    {
        var (height, cell, spacing) = SizesOf(places);
        var scale = _grid.Rect.Width / Width;
        _size.PreferredSize = _size.PreferredSize with { Y = height * scale };
        (_grid.CellSize, _grid.Spacing) = (new(cell * scale), spacing * scale);
        while (_places.Count < places)
            _places.Add(_item.Object.Copy(_grid.Transform).Get<StampItem>()!);
        for (var i = 0; i < _places.Count; i++)
            _places[i].Object.SetActive(i < places);
    }

    static (float Height, float Cell, Vector2 Spacing) SizesOf(int places) => places switch
    {
        <= 6 => (280f, 120f, new(5f, 20f)),
        <= 9 => (370f, 110f, new(20f, 15f)),
        <= 12 => (285f, 85f, new(10f)),
        <= 16 => (390f, 85f, new(10f)),
        _ => (Width, 60f, new(10f)),
    };
}
