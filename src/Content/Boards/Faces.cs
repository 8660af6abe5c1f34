using static Content.Boards.Hues;

namespace Content.Boards;

/// <summary>What makes a toy look back at the player.</summary>
internal static class Faces
{
    /// <summary>Prints two eyes, a smile and red cheeks around this place of a piece. At size 1 it's 1.5 wide.</summary>
    public static Piece Smile(this Piece piece, float x, float y, float size = 1)
    {
        return piece.Print(Place(Outline.Ellipse(0.26f, 0.16f).Move(0.6f, -0.14f).Both()), Blush)
            .Print(Place(Outline.Arc(0.17f, 0.075f, 200, 340).Move(0, -0.02f)), Ink)
            .Eyes(x, y + 0.1f * size, 0.38f * size, size);

        Outline Place(Outline part) => part.Scale(size).Move(x, y);
    }

    /// <summary>Only the eyes, this far from the middle.</summary>
    public static Piece Eyes(this Piece piece, float x, float y, float apart, float size = 1) =>
        piece.Eye(x - apart, y, size).Eye(x + apart, y, size);

    public static Piece Eye(this Piece piece, float x, float y, float size = 1) => piece
        .Print(Outline.Ellipse(0.23f, 0.3f).Scale(size).Move(x, y), Ink)
        .Print(Outline.Circle(0.05f).Scale(size).Move(x + 0.035f * size, y + 0.07f * size), Glint);
}
