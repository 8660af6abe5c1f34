using System.Globalization;
using Content.Painting;
using Game;

namespace Content;

/// <summary>The screws, one model for each colour, and the object that wears them.</summary>
static class ScrewTemplates
{
    public static int ColorCount => ScrewColors.All.Count;

    public static string SkinName(int color) => string.Create(CultureInfo.InvariantCulture, $"screw_001_{color:00}");

    /// <summary>What holes take from the pool; it is dressed in the skin of its colour.</summary>
    public static Template Screw()
    {
        var screw = SceneObject.Dormant("screw");
        screw.Add<ScrewObject>();
        return new("screw", screw);
    }

    /// <param name="color">From 1.</param>
    public static Template Skin(int color)
    {
        var skin = SceneObject.Dormant(SkinName(color));
        var look = new Material("plastic", ScrewColors.All[color - 1]) { Name = skin.Name };
        look.Set("shine", 0.6f);
        skin.AddChild("model").Add<MeshRenderer>(r => (r._mesh, r._materials) = (Art.Mesh(ScrewSlot.OfColors[color - 1].Mesh), [look]));
        skin.Add<Animator>(animator => animator._controller = Art.Once(Refresh));
        return new(skin.Name, skin);
    }

    /// <summary>The screw hops and turns while it changes its colour.</summary>
    static AnimatorController Refresh() => new AnimatorController("screw")
        .State("Idle")
        .On("Refresh", new AnimationClip("Refresh")
            .Move("model", new(0, Vector3.Zero), new(0.18f, new(0, 0.5f, 0), Ease.OutQuad), new(0.4f, Vector3.Zero, Ease.OutBounce))
            .Turn("model", new(0, Vector3.Zero), new(0.4f, new(0, 360, 0), Ease.OutQuad)))
        .Go("Refresh", "Idle");
}
