using Content.Rooms;

namespace Gallery;

/// <summary>What the player can win for the rooms.</summary>
static class StickersPage
{
    public static void Build(Stage stage)
    {
        var grid = stage.Root.AddChild("stickers", RectTransform.Filling(20, 20, 20, 20));
        grid.Add<GridLayout>(g => (g._cellSize, g._spacing, g._childAlignment) = (new(150, 150), new(20, 20), Alignment.Center));
        foreach (var piece in Home.Rooms.SelectMany(room => room.Furniture))
            grid.AddChild(piece.Name, RectTransform.At(0, 0, 150, 150)).Add<Image>(image => image._sprite = piece.ToSticker());
    }
}
