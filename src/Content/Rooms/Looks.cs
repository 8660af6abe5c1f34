using Content.Boards;

namespace Content.Rooms;

/// <summary>The surfaces of what stands in rooms.</summary>
enum Look { Toy, Cloth, Wall, Glow, Shade, Light }

static class Looks
{
    /// <summary>The models bring their own colours.</summary>
    public static Material Of(Look look) => Art.Once<Material>(look switch
    {
        Look.Toy => BoardParts.Plastic,
        Look.Cloth => Cloth,
        Look.Wall => Wall,
        Look.Glow => Glow,
        Look.Shade => Shade,
        _ => Light,
    });

    /// <summary>A piece that's still to come.</summary>
    public static Material Ghost() => new("xray", new(1, 0.95f, 0.75f, 0.4f)) { Name = "ghost", IsSeeThrough = true };

    // Both are brighter than their colours: light comes back from everywhere in a room.
    static Material Cloth() => new("matte", new(1.1f, 1.1f, 1.1f)) { Name = "cloth" };
    static Material Wall() => new("matte", new(1.3f, 1.3f, 1.3f)) { Name = "wall" };

    /// <summary>Shines by itself: a lamp, a screen, the sky.</summary>
    static Material Glow() => new("unlit", Color.White) { Name = "glow" };

    static Material Shade() => new("unlit", Color.White) { Name = "shade", IsSeeThrough = true };

    static Material Light() => new("additive", Color.White) { Name = "light", IsSeeThrough = true };
}
