/*
 * Fills the stage with one centred grid of 130 by 130 cells, walking the rooms in order and giving
 * each piece of furniture an image that keeps its proportions.
 */
using Content.Rooms;

namespace Gallery;

/// <summary>What the player can win for the rooms.</summary>
static class StickersPage
{
    public static void Build(Stage stage)
    {
        var grid = stage.Root.AddChild("stickers", RectTransform.Filling(20, 20, 20, 20));
        grid.Add<GridLayout>(g => (g._cellSize, g._spacing, g._childAlignment) = (new(130, 130), new(12, 12), Alignment.Center));
        foreach (var piece in Home.Rooms.SelectMany(room => room.Furniture))
            grid.AddChild(piece.Name, new RectTransform()).Add<Image>(image => (image._sprite, image._keepsAspect) = (piece.ToSticker(), true));
    }
}
