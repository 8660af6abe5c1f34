/*
 * Describes the lands of the event maps, one method for each, as plans of a name, colours, a small
 * mark for the way, an optional fall of particles and a list of makers for the things that stand
 * about. The makers are functions, so a plan holds no shapes until somebody calls them. Many take
 * a number and pick their colours by its remainder, which gives variety that is the same at each
 * run. Dot and Fall serve the plans with the mark and the particles.
 */
using static Content.Boards.Hues;
using static Content.Maps.Plants;
using static Content.Solids;

namespace Content.Maps;

/// <summary>The lands through which the themed events lead.</summary>
static class Lands
{
    /// <summary>
    /// Runs the thirteen methods anew at each reading, so keep the array rather than ask for it in
    /// a loop. A new land has to be listed here to be found through it.
    /// </summary>
    public static MapPlan[] All => [Winter(), Valentine(), Clover(), Flowers(), Easter(), Orchard(), Beach(), Meadow(), Village(), Fair(), Kitchen(), Desert(), Playroom()];

    /// <summary>
    /// The makers use their number for colour alone: gift 0 is Cherry with Sun, gift 1 is Sea with
    /// white, gift 2 like 0 again. The flakes are tinted blue, so they stand out against a land
    /// that is nearly white. At 14 a second this is the densest fall of them all.
    /// </summary>
    static MapPlan Winter() => new("map-winter", ("FFFFFF", "D3E6FA"), ("C9DDF4", "A9C6E8"), Sea, () => Dot("8FB8E8"), view => Fall(view, 14, "particle-snow", new(0.14f, 0.32f), Color.Hex("#8DB9EE")),
        _ => Fir("4FA88F", "FFFFFF"), _ => Fir("3E9A8C", "FFFFFF"), _ => Fir("5CB89A", "FFFFFF"), _ => Rock("DCE8F7"), _ => Snowman(),
        i => Gift(i % 2 == 0 ? Cherry : Sea, i % 2 == 0 ? Sun : "FFFFFF"), i => House(i % 2 == 0 ? "FFFFFF" : "F4F9FF", i % 2 == 0 ? Coral : Wood), _ => Fir("4FA88F", "FFFFFF"), _ => Tuft("C4DAF2"), _ => Tuft("C4DAF2"), _ => Tuft("C4DAF2"));

    /// <summary>
    /// The one land whose mark is a flat heart instead of a Dot. Its second tree goes by thirds:
    /// numbers 0, 3 and 6 are Berry and the rest pink.
    /// </summary>
    static MapPlan Valentine() => new("map-valentine", ("FFD9E8", "FFBBD6"), ("FFF3E3", "F7A9C6"), Cherry, () => Rooms.Props.Flat(Outline.Heart(0.42f), 0.02f).Paint(Cherry), view => Fall(view, 4, "particle-heart", new(0.2f, 0.45f), new(1, 0.45f, 0.6f)),
        i => HeartTree(i % 2 == 0 ? Rose : Cherry), i => HeartTree(i % 3 == 0 ? Berry : "FF7F9E"), i => Lollipop(i % 2 == 0 ? Cherry : Lilac), i => Flower(i % 2 == 0 ? Cherry : "FFFFFF"), _ => Bush("FFA9C6", "E87BA5"),
        i => Tulip(i % 2 == 0 ? Cherry : Rose), i => Gift(Rose, Cherry), _ => Tree("FFC2D8", "F08FB2"), _ => Tuft("F294B8"), _ => Tuft("F294B8"), _ => Tuft("F294B8"));

    /// <summary>
    /// Plants.Clover needs its class name here, because this class has a Clover of its own, without
    /// parameters, that hides the imported one.
    /// </summary>
    static MapPlan Clover() => new("map-clover", ("A6E07C", "7CCB63"), ("F5E0A8", "D9B871"), Forest, () => Dot(Sun), view => Fall(view, 3, "particle-star", new(0.12f, 0.26f), new(1, 0.9f, 0.4f)),
        _ => Tree("8EDB6E", "3F9F52"), _ => Tree("A5E57E", "54AE58"), _ => Plants.Clover(Forest), _ => Plants.Clover("4FB56A"), _ => Bush("7ED46F", "43A055"), _ => PotOfGold(), _ => Rainbow(), i => Mushroom(i % 2 == 0 ? Leaf : Sun), _ => Plants.Clover(Leaf), _ => Tuft("5DB84F"), _ => Tuft("5DB84F"), _ => Tuft("5DB84F"));

    /// <summary>
    /// The first tulip goes round three colours: 0 Violet, 1 Rose, 2 Sun, 3 Violet again. The
    /// nested choice tests the remainders 0 and 1 and leaves 2 to the last branch.
    /// </summary>
    static MapPlan Flowers() => new("map-flowers", ("BDE98A", "96D879"), ("FFEBC9", "E3C08C"), Violet, () => Dot(Lilac), view => Fall(view, 4, "confetti-round", new(0.1f, 0.2f), new(1, 0.72f, 0.85f)),
        i => Tulip(i % 3 == 0 ? Violet : i % 3 == 1 ? Rose : Sun), i => Flower(i % 2 == 0 ? Lilac : "FFFFFF"), i => Flower(i % 2 == 0 ? Rose : Lemon, Tangerine), _ => Tree("FFC2D8", "E889AE"), _ => Tree("F9D1F2", "C78BD8"), _ => Bush("8EDB6E", "54AE58"), i => House(i % 2 == 0 ? Violet : Coral), i => Tulip(i % 2 == 0 ? Coral : Berry), _ => Tuft("6FC25F"), _ => Tuft("6FC25F"), _ => Tuft("6FC25F"));

    /// <summary>
    /// Both colours of the second egg hang on the same number, so they come as fixed pairs: Lemon
    /// with Coral, or Lilac with Lemon, and no other mixture.
    /// </summary>
    static MapPlan Easter() => new("map-easter", ("C4EFA0", "9BDC86"), ("FFF0CF", "E8C795"), Tangerine, () => Dot(Sun), view => Fall(view, 3, "confetti-round", new(0.1f, 0.2f), new(1, 0.95f, 0.7f)),
        i => Egg(i % 2 == 0 ? Sky : Rose, "FFFFFF"), i => Egg(i % 2 == 0 ? Lemon : Lilac, i % 2 == 0 ? Coral : Lemon), i => Rabbit(i % 2 == 0 ? "FFFFFF" : Sand), _ => Tree("B5EB8A", "62B866"), i => Tulip(i % 2 == 0 ? Sun : Coral), _ => Bush("A5E57E", "5DB55E"), _ => Flower("FFFFFF"), _ => Tree("C7F0A0", "74C46E"), _ => Tuft("72C466"), _ => Tuft("72C466"), _ => Tuft("72C466"));

    /// <summary>
    /// Null in the place of the fall means that nothing drifts through the air, so whoever uses a
    /// plan must check for it before calling.
    /// </summary>
    static MapPlan Village() => new("map-village", ("AEE57F", "85CF6C"), ("F3DCA8", "D2AC70"), Sea, () => Dot("FFFFFF"), null,
        _ => Tree("9BE074", "4BA556"), _ => Tree("7ED46F", "3E9A5C"), i => House(i % 3 == 0 ? Cherry : i % 3 == 1 ? Sea : Tangerine), _ => Fir("4FB56A"), _ => Bush("8EDB6E", "4BA556"), i => Flower(i % 2 == 0 ? "FFFFFF" : Sun, Tangerine), _ => Rock(), i => Mushroom(Cherry), _ => Tuft("5FBE55"), _ => Tuft("5FBE55"), _ => Tuft("5FBE55"));

    /// <summary>
    /// The three fruit trees are entries of their own, not one that changes with its number, so
    /// each fruit has its own place in the list.
    /// </summary>
    static MapPlan Orchard() => new("map-orchard", ("B9EA86", "8BD06A"), ("F6DDB0", "CFA66E"), Cherry, () => Dot(Cherry), null,
        _ => FruitTree(Cherry), _ => FruitTree(Tangerine), _ => FruitTree(Sun), _ => Bush("8EDB6E", "4BA556"), i => Mushroom(i % 2 == 0 ? Cherry : Sun), i => Flower(i % 2 == 0 ? Lemon : "FFFFFF", Tangerine), _ => Tuft("5FBE55"), _ => Tuft("5FBE55"), _ => Tuft("5FBE55"));

    /// <summary>
    /// Palm stands twice in the list, as Tuft does: going through the entries in turn meets it
    /// twice as often as the parasol.
    /// </summary>
    static MapPlan Beach() => new("map-beach", ("FFEFC4", "F7D796"), ("7CD6F2", "F2FCFF"), Sea, () => Dot("FFFFFF"), null,
        _ => Palm(), _ => Palm(), i => Parasol(i % 2 == 0 ? Cherry : Sea), i => BeachBall(i % 2 == 0 ? Cherry : Violet), _ => Rock("E9D2A6"), _ => Starfish(Coral), i => Starfish(i % 2 == 0 ? Tangerine : Rose), _ => Tuft("B7CF7A"), _ => Tuft("B7CF7A"));

    /// <summary>
    /// The clover is written with its class for the same reason as in Clover above; here it changes
    /// between Forest and Leaf.
    /// </summary>
    static MapPlan Meadow() => new("map-meadow", ("C6EE92", "97D97C"), ("EBD7A6", "C39E66"), Leaf, () => Dot("FFFFFF"), null,
        _ => Tree("A5E57E", "54AE58"), _ => Fir("4FB56A"), i => Rabbit(i % 2 == 0 ? "FFFFFF" : Sand), _ => Bush("A5E57E", "5DB55E"), _ => Rock(), i => Tulip(i % 2 == 0 ? Cherry : Sun), i => Plants.Clover(i % 2 == 0 ? Forest : Leaf), _ => Tuft("66B95B"), _ => Tuft("66B95B"), _ => Tuft("66B95B"));

    /// <summary>
    /// Two entries make tents, the first in three colours and the second in two, so neighbouring
    /// numbers give different tents in both.
    /// </summary>
    static MapPlan Fair() => new("map-fair", ("B7E7A0", "86CF93"), ("FFE3B0", "E0A95F"), Violet, () => Dot(Sun), view => Fall(view, 5, "confetti-round", new(0.12f, 0.22f), new(1, 0.8f, 0.4f)),
        i => Tent(i % 3 == 0 ? Cherry : i % 3 == 1 ? Sea : Violet), i => Tent(i % 2 == 0 ? Tangerine : Berry), i => Lollipop(i % 2 == 0 ? Cherry : Violet), i => Lamp(i % 2 == 0 ? Lemon : Coral), i => BeachBall(i % 2 == 0 ? Sea : Berry), i => Gift(i % 2 == 0 ? Violet : Sea, Sun), _ => Bush("8EDB6E", "4BA556"), _ => Tuft("5FBE6A"), _ => Tuft("5FBE6A"));

    /// <summary>
    /// The plan's name is map-sweets and doesn't follow the method's, so look for that name when
    /// searching for its uses.
    /// </summary>
    static MapPlan Kitchen() => new("map-sweets", ("FFE8D2", "FFD0B8"), ("FFFFFF", "E79C8A"), Coral, () => Dot(Coral), null,
        i => Cupcake(i % 3 == 0 ? Rose : i % 3 == 1 ? Mint : Lilac), i => Cupcake(i % 2 == 0 ? Lemon : Rose), i => Lollipop(i % 2 == 0 ? Coral : Sea), i => Lollipop(i % 2 == 0 ? Berry : Tangerine), _ => FruitTree(Cherry), i => Mushroom(i % 2 == 0 ? Coral : Cocoa), _ => Tuft("F2A98F"), _ => Tuft("F2A98F"));

    /// <summary>
    /// Cactus and rock vary by having two entries with fixed colours, and the tent alone changes
    /// with its number: Cream for even, Coral for odd.
    /// </summary>
    static MapPlan Desert() => new("map-desert", ("FFDFA3", "F2B877"), ("8F8A96", "FFFFFF"), Tangerine, () => Dot("FFFFFF"), null,
        _ => Cactus(Forest), _ => Cactus(Leaf), _ => Rock("D98E5F"), _ => Rock("C97B52"), _ => Palm(), i => Tent(i % 2 == 0 ? Cream : Coral), _ => Tuft("C9A45C"), _ => Tuft("C9A45C"));

    /// <summary>
    /// The one land without tufts and the shortest list, seven makers against eleven in Winter, so
    /// an index must keep to the plan's own length. Its first blocks are Cherry, Sun and Leaf for
    /// even numbers and Sea, Leaf and Violet for odd ones.
    /// </summary>
    static MapPlan Playroom() => new("map-playroom", ("BFD4FF", "A3BDF7"), ("FFF6E0", "E8B86C"), Sun, () => Dot(Cherry), null,
        i => Blocks(i % 2 == 0 ? Cherry : Sea, i % 2 == 0 ? Sun : Leaf, i % 2 == 0 ? Leaf : Violet), i => Blocks(i % 2 == 0 ? Violet : Tangerine, Sky, Cherry), i => BeachBall(i % 3 == 0 ? Cherry : i % 3 == 1 ? Leaf : Violet), i => Gift(i % 2 == 0 ? Coral : Leaf, "FFFFFF"), i => House(i % 2 == 0 ? Cherry : Leaf, Lemon), i => Rabbit(i % 2 == 0 ? Rose : Sand), i => Starfish(i % 2 == 0 ? Sun : "FFFFFF"));

    /// <summary>
    /// Colours are written here without the leading #, unlike those given to Color.Hex.
    /// </summary>
    static Shape Dot(string colour) => Cylinder(0.18f, 0.05f, 0.02f).Paint(colour);

    /// <summary>Something light that falls slowly before the player's eyes.</summary>
    static Particles Fall(SceneObject view, float perSecond, string picture, Spread size, Color colour)
    {
        // A child of the view, 6 up and 15 ahead, so the fall goes along with the player and is
        // never left behind on a long map.
        var air = view.AddChild("air", new Transform { _position = new(0, 6, 15) });
        // Lives of 7 to 11 s make the number in the air about nine times perSecond: some 126
        // flakes in Winter at 14, and 27 at 3. Raising the rate or the life raises what has to be
        // drawn in the same measure.
        return air.Add<Particles>(fx =>
        {
            (fx._isLooping, fx._perSecond, fx._shape, fx._shapeSize) = (true, perSecond, ParticleShape.Box, new(16, 3, 10));
            (fx._life, fx._speed, fx._size, fx._angle, fx._spin) = (new(7, 11), new(0.1f, 0.4f), size, new(0, 360), new(-60, 60));
            (fx._gravity, fx._drag, fx._isHiddenByThings, fx._sprites) = (new(0, -0.9f, 0), 0.6f, false, [Art.Sprite(picture)]);
            // A piece that lives 10 s takes 1.5 s to appear and the last 2 s to fade, so none pops
            // in or out within sight.
            fx._colorOverLife = new(new(0, colour.WithAlpha(0)), new(0.15f, colour.WithAlpha(0.9f)), new(0.8f, colour.WithAlpha(0.9f)), new(1, colour.WithAlpha(0)));
        });
    }
}
