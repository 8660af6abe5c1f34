using static Content.Boards.Hues;
using static Content.Boards.Places;

namespace Content.Boards.Toys;

internal static class Vehicles
{
    public static BoardPlan Rocket()
    {
        var rocket = new BoardPlan("rocket", Red, Blue, Yellow, Green);
        var fin = Outline.Polygon(0.15f, new(-0.2f, 1), new(0.95f, -0.1f), new(0.95f, -1), new(-0.2f, -0.6f));
        foreach (var side in Around(3, 60))
            rocket.Plate(fin, Tangerine).Turn(0, 90, 0).At(0, -1.9f, -1.45f).Around(side).Hang(0.15f);
        foreach (var side in Around(3))
            rocket.Shell(111, Cherry, new(1.08f, 0.8f), new(0.92f, 1.4f), new(0.6f, 2.1f), new(0.2f, 2.65f)).Around(side).Hang(0.05f);
        foreach (var side in Around(3))
            rocket.Shell(116, Snow, new(0.95f, -2f), new(1.15f, -1.2f), new(1.2f, -0.3f), new(1.13f, 0.4f)).Around(side).Screws((0, 0.1f), (0, -1.5f));
        rocket.Layer();
        rocket.Solid(Solids.Cylinder(0.7f, 3.9f, 0.2f), Navy).At(0, -0.3f).Screws((0, 0.8f)).Screws(Side.Left, (0, 0)).Screws(Side.Right, (0, 0));
        return rocket;
    }

    public static BoardPlan SailingBoat()
    {
        var boat = new BoardPlan("sailing boat", Red, Blue, Yellow, Green, Purple);
        boat.Plate(Outline.Polygon(0.15f, new(0, -1.7f), new(0, 1.8f), new(-1.75f, -1.7f)), Snow).At(-0.18f, 0.9f, -0.4f).Sticker(Outline.Circle(0.3f).Move(-0.6f, -0.9f), Sky).Screws((-0.35f, 0.6f), (-1.25f, -1.35f), (-0.35f, -1.35f));
        boat.Plate(Outline.Polygon(0.15f, new(0, -1.3f), new(0, 1.4f), new(1.5f, -1.3f)), Coral).At(0.2f, 0.75f, -0.1f).Screws((0.35f, 0), (0.95f, -0.95f));
        boat.Plate(Outline.Polygon(0.06f, new(0, -0.3f), new(1, 0), new(0, 0.3f)), Sun).At(0.12f, 2.8f).Hang(0);
        var hull = Outline.Polygon(0.25f, new(-2.6f, 0.6f), new(2.6f, 0.6f), new(1.8f, -0.75f), new(-1.7f, -0.75f));
        foreach (var side in new[] { 0, 180 })
            boat.Plate(hull, Sea).At(0, -1.95f, -0.95f).Around(side).Sticker(Outline.Rectangle(4.1f, 0.22f, 0.1f).Move(0, 0.25f), Snow).Screws(Row(5, 0.8f, -0.25f));
        boat.Layer();
        boat.Solid(Solids.Cylinder(0.17f, 4.8f, 0.05f), Bark).At(0, 0.75f, 0.25f).Screws(Side.Back, (0, 1.2f), (0, 0));
        boat.Block(Solids.Box(4.2f, 0.9f, 1.5f, 0.2f), Wood).At(0, -1.9f);
        return boat;
    }

    public static BoardPlan Balloon()
    {
        var balloon = new BoardPlan("balloon", Red, Blue, Yellow, Green, Purple) { LayerColours = [Coral, Sun, Sky, Mint, Lilac] };
        foreach (var first in new[] { 0, 60 })
        {
            foreach (var side in Around(3, first))
                balloon.Shell(57, Snow, new(0.5f, -0.95f), new(1.5f, 0), new(1.95f, 1), new(1.6f, 2), new(0.25f, 2.75f)).Around(side).Screws((0, 1.9f), (0, 0.95f), (0, 0));
            balloon.Layer();
        }
        foreach (var side in Around(4))
            balloon.Plate(Outline.Rectangle(0.95f, 0.95f, 0.12f), Snow).At(0, -2.5f, -0.66f).Around(side).Hang(0.15f);
        balloon.Solid(Solids.Cylinder(0.2f, 1.5f), Snow).At(0, -1.4f).Screws((0, 0)).Screws(Side.Back, (0, 0));
        return balloon;
    }

    public static BoardPlan Aeroplane()
    {
        var plane = new BoardPlan("aeroplane", Red, Blue, Yellow, Green, Orange);
        plane.Plate(Outline.Ellipse(0.42f, 3f), Sun, 0.18f).Turn(0, 90, 0).At(-3.1f, 0.1f).Hang(0.05f);
        foreach (var way in new[] { 1, -1 })
            plane.Plate(Outline.Rectangle(1.25f, 2.1f, 0.5f), Cherry).Turn(90, 0, 0).At(-0.4f, 0, -1.9f * way).Screws((0, -0.55f * way)).Screws(Side.Back, (0, 0));
        plane.Plate(Outline.Polygon(0.2f, new(-0.7f, -0.6f), new(0.6f, -0.6f), new(0.6f, 0.8f), new(0.15f, 0.8f)), Cherry).At(2.3f, 1.2f).Hang(0.1f);
        plane.Plate(Outline.Rectangle(0.8f, 2.6f, 0.3f), Cherry).Turn(90, 0, 0).At(2.35f, 0.35f).Screws(Column(2, 1.8f));
        plane.Solid(Solids.Ball(0.62f).Scale(1.3f, 1, 0.85f), Sky).At(-0.5f, 0.85f).Screws(Side.Top, Sides(0.35f));
        plane.Layer();
        foreach (var side in new[] { 0, 180 })
            plane.Shell(176, Snow, new(0.14f, -2.75f), new(0.5f, -1.9f), new(0.88f, -0.6f), new(0.98f, 0.8f), new(0.8f, 2.1f), new(0.14f, 2.65f)).Turn(0, 0, 90).Turn(side, 0, 0)
                .Screws((0, 1.75f), (0, -0.45f), (0, -1.4f));
        plane.Layer();
        plane.Solid(Solids.Cylinder(0.5f, 4, 0.1f).Turn(0, 0, 90), Stone).Screws(Row(3, 1.1f)).Screws(Side.Back, Row(2, 1.1f));
        return plane;
    }

    public static BoardPlan Car()
    {
        var car = new BoardPlan("car", Red, Blue, Yellow, Green, Purple, White, Cyan);
        var cabin = Outline.Polygon(0.25f, new(-1.3f, -0.6f), new(1.45f, -0.6f), new(0.95f, 0.75f), new(-0.7f, 0.75f));
        var windows = (cabin.Grow(-0.24f) - Outline.Rectangle(0.22f, 3)) & Outline.Rectangle(3, 0.75f);
        foreach (var side in new[] { 0, 180 })
        {
            foreach (var (x, _) in Sides(1.45f))
                car.Solid(Solids.Cylinder(0.72f, 0.5f, 0.12f).FacePlayer(), Ink).At(x, -1.35f, -1.45f).Around(side).With(Solids.Cylinder(0.42f, 0.1f, 0.04f).FacePlayer().Move(0, 0, -0.24f), Ash).Hang(0);
            car.Plate(cabin, Cherry).At(0, 0.55f, -1.02f).Around(side).Sticker(windows, Sky).Screws((-0.7f, -0.2f), (0.85f, -0.2f));
        }
        car.Plate(Outline.Rectangle(1.75f, 1.9f, 0.3f), Coral).Turn(90, 0, 0).At(0.1f, 1.35f).Screws(Sides(0.55f));
        car.Layer();
        var body = Outline.Rectangle(5.3f, 1.25f, 0.4f) - Outline.Circle(0.85f).Move(1.45f, -0.6f).Both();
        foreach (var side in new[] { 0, 180 })
            car.Plate(body, Cherry).At(0, -0.7f, -1.02f).Around(side).Screws((0, 0.1f), (-2.25f, 0.3f), (2.25f, 0.3f));
        car.Solid(Solids.Box(1.3f, 0.3f, 1.8f, 0.12f), Coral).At(-1.95f, -0.05f).Screws(Side.Top, Column(2, 1));
        car.Solid(Solids.Box(1.1f, 0.3f, 1.8f, 0.12f), Coral).At(2.05f, -0.05f).Screws(Side.Top, Column(2, 1));
        car.Solid(Solids.Box(0.3f, 0.5f, 1.9f, 0.12f), Snow).At(-2.7f, -0.95f).Screws(Side.Left, Sides(0.6f));
        car.Layer();
        car.Solid(Solids.Box(4, 0.9f, 1.6f, 0.2f), Stone).At(0, -0.85f).Screws(Side.Top, Sides(1)).Screws(Side.Bottom, Row(4, 1)).Screws((0, 0)).Screws(Side.Back, (0, 0));
        return car;
    }

    public static BoardPlan Train()
    {
        var train = new BoardPlan("train", Red, Blue, Yellow, Green, Orange, White, Purple, Pink);
        foreach (var side in new[] { 0, 180 })
        {
            foreach (var (x, _) in Row(3, 1.5f))
                train.Solid(Solids.Cylinder(0.62f, 0.34f, 0.1f).FacePlayer(), Cherry).At(x - 0.15f, -1.85f, -1.2f).Around(side).Hang(0);
            train.Plate(Outline.Rectangle(1.7f, 2.5f, 0.15f) - Outline.Rectangle(0.9f, 0.8f, 0.12f).Move(0, 0.55f), Leaf).At(side == 0 ? 1.5f : -1.5f, 0.1f, -1.02f).Around(side).Screws(Sides(0.5f, -0.6f));
        }
        train.Plate(Outline.Rectangle(2.2f, 2.7f, 0.2f), Forest).Turn(90, 0, 0).At(1.5f, 1.6f).Screws(Corners(0.7f, 0.9f));
        train.Solid(Solids.Cone(0.28f, 0.5f, 1.1f, 0.1f), Ink).At(-1.75f, 1.2f).Screws((0, 0.1f)).Screws(Side.Back, (0, 0.1f));
        train.Solid(Solids.Cylinder(0.35f, 0.6f, 0.15f), Sun).At(-0.5f, 0.95f).Screws(Side.Top, (0, 0));
        train.Layer();
        train.Solid(Solids.Cylinder(0.98f, 0.35f, 0.12f).Turn(0, 0, 90), Ash).At(-2.5f, -0.2f).Screws(Side.Left, Corners(0.45f, 0.45f));
        train.Solid(Solids.Cylinder(0.88f, 2.9f, 0.1f).Turn(0, 0, 90), Sea).At(-0.85f, -0.2f).Screws(Row(3, 0.85f, 0.1f)).Screws(Side.Back, Row(3, 0.85f, 0.1f));
        train.Layer();
        train.Solid(Solids.Box(5.2f, 0.45f, 1.8f, 0.12f), Stone).At(0, -1.35f).Screws(Side.Right, Sides(0.5f)).Screws(Side.Bottom, Row(3, 1.5f)).Screws(Side.Top, (-2, 0), (1, 0), (2, 0)).Screws(Side.Left, (0, 0));
        return train;
    }

    /// <summary>Its portholes have lids.</summary>
    public static BoardPlan Submarine()
    {
        var submarine = new BoardPlan("submarine", Red, Blue, Green, White);
        submarine.Solid(Solids.Tube(0.13f, new(0, -0.7f, 0), new(0, 0.45f, 0), new(-0.12f, 0.65f, 0), new(-0.5f, 0.68f, 0)), Ash).At(0.35f, 2.6f).Screws((0, -0.4f), (0, 0.35f));
        submarine.Solid(Solids.Box(1.7f, 0.9f, 0.9f, 0.35f), Tangerine).At(0.2f, 1.42f).Screws(Sides(0.5f)).Screws(Side.Back, Sides(0.5f));
        foreach (var side in new[] { 0, 180 })
            foreach (var (x, _) in Row(3, 1.35f))
                submarine.Plate(Outline.Circle(0.5f), Tangerine).At(x, -0.25f, -1.42f).Around(side).Sticker(Outline.Circle(0.32f), Sky).Hang(0).Lids(0);
        submarine.Plate(Outline.Ellipse(0.5f, 1.1f).Move(0, 0.75f) + Outline.Ellipse(0.5f, 1.1f).Move(0, -0.75f), Ash, 0.2f).With(Solids.Ball(0.26f), Tangerine).Turn(0, 90, 0).At(3.2f, -0.25f).Hang(0.7f);
        submarine.Layer();
        foreach (var side in new[] { 0, 180 })
            submarine.Shell(176, Lemon, new(0.14f, -2.75f), new(0.6f, -2.3f), new(1.02f, -1.2f), new(1.08f, 0.4f), new(0.95f, 1.7f), new(0.5f, 2.5f), new(0.14f, 2.75f)).Turn(0, 0, 90).Turn(side, 0, 0).At(0, -0.25f)
                .Screws((0, 2), (0, -2), (0.66f, 0));
        submarine.Layer();
        submarine.Solid(Solids.Cylinder(0.6f, 3.6f, 0.15f).Turn(0, 0, 90), Cherry).At(0, -0.25f).Screws(Row(4, 0.85f)).Screws(Side.Back, Row(4, 0.85f));
        return submarine;
    }
}
