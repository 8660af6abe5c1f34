namespace Content;

/// <summary>Divides a strip of the season's window: a column for each tier, and between the first two one for the milestones.</summary>
static class PassColumns
{
    public const float Width = 718, Middle = 92;

    /// <summary>Tiers that a season doesn't have leave their room to the others.</summary>
    public static void AddColumns(this SceneObject strip) => strip.Add<RowLayout>(row =>
        (row._sizesWidth, row._sizesHeight, row._childAlignment) = (true, true, Alignment.Center));

    public static SceneObject AddColumn(this SceneObject strip, string name)
    {
        var column = strip.AddChild(name, RectTransform.At(0, 0, 100, 100));
        column.Add<LayoutElement>(element => (element._preferred, element._flexible) = (Vector2.Zero, Vector2.One));
        return column;
    }

    public static SceneObject AddMiddle(this SceneObject strip, string name)
    {
        var middle = strip.AddChild(name, RectTransform.At(0, 0, Middle, 100));
        middle.Add<LayoutElement>(element => (element._minimum, element._preferred, element._flexible) = (new(Middle, 0), new(Middle, 0), new(0, 1)));
        return middle;
    }
}
