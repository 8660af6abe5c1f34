/*
 * Builds the templates that boards share: hole, ice, cover and chain link, along with materials
 * for pieces and ropes. Each method makes a dormant root, hangs meshes below or on it and wires
 * the component that runs it, where there is one. Animated parts are found by child name, so names
 * in clips and hierarchy must agree. Art.Once takes the factory methods for what is used
 * repeatedly, such as Plastic and Sparks.
 */
using Game;
using Runtime;

namespace Content.Boards;

/// <summary>What all boards have in common: the holes and what guards their screws.</summary>
internal static class BoardParts
{
    /// <summary>The width of a screw's head, in units of the board.</summary>
    public const float ScrewSize = 0.6f;

    /// <summary>From the seat of a screw to the middle of what lies behind its plate.</summary>
    const float ReachBehind = 0.45f;

    /// <summary>The pieces bring their own colours; this is their surface.</summary>
    public static Material Plastic() => Glossy(new Material("plastic", Color.White) { Name = "toy" });

    /// <summary>
    /// The empty child "screw" marks the screw's seat.
    /// </summary>
    public static Template Hole()
    {
        var hole = SceneObject.Dormant("hole");
        hole.Add<MeshRenderer>(r => (r._mesh, r._materials) = (Art.Mesh("hole"), [Art.Once(Plastic)]));
        var point = hole.AddChild("screw").Transform;
        // Fingers are wider than screws.
        var pick = hole.Add<SphereCollider>(ball => (ball._radius, ball._center) = (0.62f, new(0, 0.1f, 0)));
        // The reach is given in widths of a screw's head: 0.45 / 0.6 = 0.75, which times ScrewSize
        // is 0.45 units of the board again.
        hole.Add<Hole>(h =>
        {
            (h._screwPoint, h._pickCollider, h._crossDistance) = (point, pick, ReachBehind / ScrewSize);
            (h._rotOutDuration, h._rotDistance) = (0.16f, 0.9f);
            h._playParticleTakeOut = Art.Once(Sparks).Root;
        });
        return new("hole", hole);
    }

    /// <summary>A ring of light and some sparks around the hole from which a screw comes.</summary>
    static Template Sparks()
    {
        var effect = SceneObject.Dormant("sparks");
        // Clear of the piece, which would cut them.
        var flat = new Transform { _position = new(0, 0.3f, 0), _rotation = Angles.FromEuler(90, 0, 0) };
        // Eight stars burst out at once, and drag slows them while they spin.
        effect.AddChild("stars", flat).Add<Particles>(fx =>
        {
            (fx._duration, fx._bursts, fx._isFlat) = (0.1f, [new(0, 8)], true);
            (fx._life, fx._speed, fx._size, fx._angle, fx._spin) = (new(0.3f, 0.55f), new(3, 5.5f), new(0.35f, 0.75f), new(0, 360), new(-240, 240));
            (fx._drag, fx._sprites, fx._sizeOverLife) = (4, [Art.Sprite("sparkle"), Art.Sprite("particle-star")], Curve.Through(0, 0.1f, 0.3f, 1, 1, 0));
        });
        // A single particle that doesn't travel: it grows from 1.5 * 0.35 = 0.525 to 1.5 within
        // 0.3 seconds.
        effect.AddChild("ring").Add<Particles>(fx =>
        {
            (fx._duration, fx._bursts, fx._speed, fx._life, fx._size) = (0.1f, [new(0, 1)], 0, 0.3f, 1.5f);
            (fx._sprites, fx._sizeOverLife) = ([Art.Sprite("ring")], Curve.Line(0, 0.35f, 1, 1));
            // Both keys are white and only alpha falls, so the ring fades without changing its
            // tint.
            fx._colorOverLife = new(new(0, Color.White), new(1, Color.White.WithAlpha(0)));
        });
        return new("sparks", effect);
    }

    /// <summary>Cracks with the first screw of its plate that goes, and breaks with the second.</summary>
    public static Template Ice()
    {
        var ice = SceneObject.Dormant("ice");
        var glass = new Material("plastic", Color.White) { Name = "ice", IsSeeThrough = true };
        glass.Set("rim", 1.5f);
        // Each name serves as mesh, as child and as path in the clips of Look.
        foreach (var stage in new[] { "ice_1", "ice_2", "ice_3" })
            ice.AddChild(stage).Add<MeshRenderer>(r => (r._mesh, r._materials) = (Art.Mesh(stage), [glass]));
        // "whole" and "cracked" are the looks at rest, "crack" and "break" the blows. "crack" ends
        // at scale 1 with "ice_2" shown, just as "cracked" looks; "break" ends at scale 0.
        ice.Add<Animator>(animator => animator._controller = new AnimatorController("ice")
            .State(Look("whole", "ice_1"))
            .State(Look("cracked", "ice_2"))
            .State(Look("crack", "ice_2").Scale("", new(0, 1), new(0.06f, 1.14f, Ease.OutQuad), new(0.2f, 1)))
            .State(Look("break", "ice_3").Scale("", new(0, 1), new(0.12f, 1.25f, Ease.OutQuad), new(0.24f, 0, Ease.InQuad))));
        var player = ice.Add<AniWrapper>();
        // One entry for each screw, in order: the look at rest before it goes, and the clip for
        // when it does. The first leads from "whole" to "crack", the second from "cracked" to
        // "break".
        ice.Add<Ice>(i => (i._aniWrapper, i._aniNames) = (player, [new() { openName = "whole", closeName = "crack" }, new() { openName = "cracked", closeName = "break" }]));
        return new("ice", ice);

        // Sets all three stages each time, so none is left over from the state before: for "ice_2"
        // the values are false, true, false.
        static AnimationClip Look(string name, string shown) => new AnimationClip(name)
            .Show("ice_1", new ClipKey<bool>(0, shown == "ice_1"))
            .Show("ice_2", new ClipKey<bool>(0, shown == "ice_2"))
            .Show("ice_3", new ClipKey<bool>(0, shown == "ice_3"));
    }

    public static Template Cover()
    {
        var cover = SceneObject.Dormant("cover");
        cover.AddChild("frame").Add<MeshRenderer>(r => (r._mesh, r._materials) = (Art.Mesh("cover_frame"), [Art.Once(Plastic)]));
        // Placed at the hinge, so that turning the lid around its own origin swings it open
        // instead of spinning it about its middle.
        cover.AddChild("lid", new Transform { _position = ObstacleModels.CoverHinge })
            .Add<MeshRenderer>(r => (r._mesh, r._materials) = (Art.Mesh("cover_lid"), [Art.Once(LidColour)]));
        var open = new Vector3(ObstacleModels.CoverOpenAngle, 0, 0);
        // The idle states hold a pose, the other two move between them in 0.25 seconds and end
        // exactly in the matching pose.
        cover.Add<Animator>(animator => animator._controller = new AnimatorController("cover")
            .State(new AnimationClip("close_idle").Turn("lid", new ClipKey<Vector3>(0, default)))
            .State(new AnimationClip("open_idle").Turn("lid", new ClipKey<Vector3>(0, open)))
            .State(new AnimationClip("open").Turn("lid", new(0, default), new(0.25f, open, Ease.OutBack)))
            .State(new AnimationClip("close").Turn("lid", new(0, open), new(0.25f, default, Ease.OutBounce))));
        var player = cover.Add<AniWrapper>();
        // Cover gets the player but no state names, unlike Ice, so look at that component before
        // renaming a state above.
        cover.Add<Cover>(c => c._aniWrapper = player);
        return new("cover", cover);
    }

    /// <summary>
    /// The scale of 0.36 lies on the child, which leaves the root at 1 for whoever places the
    /// links.
    /// </summary>
    public static Template ChainLink()
    {
        var link = SceneObject.Dormant("link");
        var metal = new Material("metal", Color.White) { Name = "chain" };
        link.AddChild("model", new Transform { _scale = new(0.36f) }).Add<MeshRenderer>(r => (r._mesh, r._materials) = (Art.Mesh("chain_link"), [metal]));
        return new("link", link);
    }

    public static Material RopeColour() => new("matte", Color.Hex("F2C27B")) { Name = "rope" };

    static Material LidColour() => Glossy(new Material("plastic", Color.Hex("FF7F6B")) { Name = "lid" });

    /// <summary>
    /// Changes the material it is given and returns the same one, so pass a new one, as both
    /// callers do.
    /// </summary>
    static Material Glossy(Material material)
    {
        material.Set("shine", 0.12f);
        return material;
    }
}
