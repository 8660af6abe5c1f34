/*
 * Paints five animal friends, both as artworks of their own and as figures for larger scenes. All
 * picks the tones and a face painter, and Friend moves the origin to the feet before calling
 * Stand. Seasons calls Stand too, under an origin and scale it has set first.
 */
using static Content.Painting.Shapes;

namespace Content.Painting;

/// <summary>The friends who join the player.</summary>
internal static class Friends
{
    public static IEnumerable<Artwork> All() =>
    [
        Friend("cat", Tones.Orange, Tones.Cream, Avatars.Cat),
        Friend("dog", Tones.Cream, Tones.White, Avatars.Dog),
        Friend("bear", Tones.Wood, Tones.Cream, Avatars.Bear),
        Friend("panda", Tones.Ink, Tones.White, Avatars.Panda),
        Friend("rabbit", Tones.White, Tones.Pink, Avatars.Rabbit),
    ];

    static Artwork Friend(string name, Tone coat, Tone belly, Action<Painter> face) => new($"friend-{name}", 150, 222, p =>
    {
        using (p.Lifted(drop: 3, blur: 2, strength: 0.25f))
        using (p.At(75, 216))
            Stand(p, coat, belly, face);
    });

    /// <summary>Puts a friend with the middle between their feet on the origin, 200 units high.</summary>
    public static void Stand(Painter p, Tone coat, Tone belly, Action<Painter> face)
    {
        foreach (var x in new[] { -25f, 25f })
            p.Body(Oval(x, -12, 19, 12), coat, depth: 3);
        p.Body(Oval(0, -46, 39, 40), coat, depth: 6);
        p.Fill(Oval(0, -38, 24, 26), belly.Light);
        foreach (var (x, turn) in new[] { (-36f, 24f), (36f, -24f) })
            p.Body(Oval(x, -54, 10, 20).Turned(turn, x, -54), coat, depth: 3);
        // The face painter works around its own origin, 122 units above the feet, and comes last
        // to lie over the body.
        using (p.At(0, -122, 1.12f))
            face(p);
    }
}
