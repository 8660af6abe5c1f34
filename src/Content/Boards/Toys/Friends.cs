/*
 * Adds a hidden figure to a board plan through extension methods that all build on Hide and then
 * dress its result with solids, prints and a face. A caller picks the end effect, and for the star
 * the colour too; the toy builders call these once their own parts are in.
 */
using static Content.Boards.Hues;

namespace Content.Boards.Toys;

/// <summary>Who lives in the toys, and comes out when all is unscrewed.</summary>
internal static class Friends
{
    /// <summary>
    /// Each ear is scaled and tilted before it is moved, as a later turn would swing it about the
    /// body's centre. The Rose inside reaches depth -0.2, just past the ear's -0.17, so it shows.
    /// </summary>
    public static void HideRabbit(this BoardPlan toy, string effect) => toy.Hide(Solids.Ball(1.15f), Sky, effect)
        .With(Solids.Ball(1).Scale(0.24f, 0.66f, 0.17f).Turn(0, 0, -12).Move(0.5f, 1.5f).Both(), Sky).With(Solids.Ball(1).Scale(0.13f, 0.46f, 0.1f).Turn(0, 0, -12).Move(0.5f, 1.5f, -0.1f).Both(), Rose).Smile(0, -0.1f, 1.3f);

    public static void HideChick(this BoardPlan toy, string effect) => toy.Hide(Solids.Ball(1.15f), Lemon, effect)
        .With(Solids.Ball(1).Scale(0.2f, 0.46f, 0.4f).Turn(0, 0, 28).Move(1.16f, -0.1f).Both(), Sun).With(Solids.Cone(0.24f, 0.03f, 0.42f, 0.03f).FacePlayer().Move(0, -0.08f, -1.28f) + Solids.Ball(0.3f).Scale(1, 0.4f, 1.4f).Move(0.42f, -1.12f, -0.2f).Both(), Tangerine)
        .With(Solids.Ball(0.16f).Scale(0.6f, 1.6f, 0.6f).Turn(0, 0, -24).Move(0.1f, 1.25f).Both(), Sun).Eyes(0, 0.2f, 0.48f, 1.3f).Print(Outline.Ellipse(0.34f, 0.22f).Move(0.78f, -0.1f).Both(), Blush);

    public static void HideStar(this BoardPlan toy, string colour, string effect) => toy.Hide(Solids.Plate(Outline.Star(5, 1.6f, 0.95f, 0.3f), 0.9f, 0.4f), colour, effect).Smile(0, -0.05f, 1.3f);

    public static void HideHeart(this BoardPlan toy, string effect) => toy.Hide(Solids.Plate(Outline.Heart(2.9f), 0.9f, 0.4f), Cherry, effect).Smile(0, 0.1f, 1.3f);

    public static void HideFlower(this BoardPlan toy, string effect) => toy.Hide(Solids.Ball(0.85f).Scale(1, 1, 0.6f), Sun, effect)
        .With(Solids.Ball(0.62f).Scale(0.95f, 1, 0.35f).Move(0, 1.15f, 0.15f).Repeat(6, petal => petal.Turn(0, 0, 60)), Rose).Smile(0, 0, 1.1f);
}
