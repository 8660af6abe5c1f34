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

    static Material Cloth()
    {
        var cloth = new Material("plastic", Color.White) { Name = "cloth" };
        cloth.Set("shine", 0.02f);
        cloth.Set("rim", 0.6f);
        cloth.Set("roughness", 0.8f);
        return cloth;
    }

    /// <summary>Light comes back from everywhere in a room, so that no wall lies in the dark.</summary>
    static Material Wall()
    {
        var wall = Cloth();
        wall.Name = "wall";
        wall.Set("glow", new Vector4(0.1f, 0.1f, 0.1f, 0));
        return wall;
    }

    /// <summary>Shines by itself: a lamp, a screen, the sky.</summary>
    static Material Glow() => new("unlit", Color.White) { Name = "glow" };

    static Material Shade() => new("unlit", Color.White) { Name = "shade", IsSeeThrough = true };

    static Material Light() => new("additive", Color.White) { Name = "light", IsSeeThrough = true };
}
