using System.Globalization;
using Game;

namespace Content.Chase;

/// <summary>
/// What the chase event looks like in each theme. Windows are built in the look of the first, which is always there; the
/// others bring settings from which <see cref="ChaseThemeImage"/> takes its pictures.
/// </summary>
sealed class ChaseThemes : IBundleAuthor
{
    public static readonly ChaseLook Candy = new("pinata-candy", "party-candy", "ribbon", "clock-pink", "sweet-bonbon", "gift", "card-pink",
        ["pinata-bonbon", "pinata-heart", "pinata-cupcake", "pinata-star", "pinata-donkey"]);

    public static readonly ChaseLook Flowers = new("pinata-flower", "party-flowers", "ribbon-green", "clock-green", "blossom", "gift-green", "card-green",
        ["pinata-tulip", "pinata-ladybird", "pinata-bee", "pinata-daisy", "pinata-butterfly"]);

    public static IReadOnlyList<ChaseLook> All { get; } = [Candy, Flowers];

    public void Pack(Package package)
    {
        foreach (var look in All)
        {
            var bundle = package.Bundle(look.Group);
            bundle.AddTemplate("fly_icon", Art.Once(MakeCarrier).Root, $"{look.Group}/fly_icon");
            bundle.AddTemplate("widget_counter", CollectedCounter.Make(look.Collect, look.Card), $"{look.Group}/widget_counter");
            foreach (var (i, pinata) in look.Pinatas.Index())
            {
                var badge = string.Create(CultureInfo.InvariantCulture, $"badge-milestone-{i + 1}");
                bundle.AddTemplate(badge, BadgeLook.Make(pinata, look.Card, counts: true), $"{look.Group}/{badge}");
            }
        }
        package.Bundle(Flowers.Group).Add("ThemeSettings", Flowers.ToSettings(Art.Once(Blossom).Root), $"{Flowers.Group}/ThemeSettings");
        package.Bundle("Chase").Add("test_events", TestEvents.Make(), ChaseConfigSO.Address);
    }

    /// <summary>What screws carry, in the look of whichever theme there is.</summary>
    public static Template Collectible()
    {
        var collectible = SceneObject.Dormant("chase item");
        var sweet = Art.Once(Sweet).Root.Copy(collectible.Transform);
        sweet.SetActive(true);
        collectible.Add<ChaseThemeItem>(item => item._itemObj = sweet);
        return new("chase item", collectible);
    }

    static Template Sweet() => MakeItem("sweet");
    static Template Blossom() => MakeItem("blossom");

    static Template MakeItem(string mesh)
    {
        var item = SceneObject.Dormant(mesh);
        item.AddChild("model").Add<MeshRenderer>(r => (r._mesh, r._materials) = (Art.Mesh(mesh), [Art.Once(Boards.BoardParts.Plastic)]));
        item.Add<Animator>(animator => animator._controller = Art.Once(Motions));
        return new(mesh, item);
    }

    static AnimatorController Motions() => new AnimatorController("chase item")
        .State("Rest")
        .On("onFly", new AnimationClip("onFly")
            .Turn("model", new(0, default), new(0.65f, new(0, 360, 0), Ease.OutQuad))
            .Scale("model", new(0, 1), new(0.14f, 1.5f, Ease.OutQuad), new(0.65f, 0.9f, Ease.InQuad)));

    /// <summary>Gives a thing of the board the size that it has there, and turns its front to the player.</summary>
    static Template MakeCarrier()
    {
        var place = RectTransform.At(0, 0, 0, 0);
        (place._scale, place._rotation) = (new(64), Angles.FromEuler(-90, 0, 0));
        var carrier = SceneObject.Dormant("fly_icon", place);
        carrier.Layer = Runtime.UIRoot2d.RenderLayer;
        return new("fly_icon", carrier);
    }
}
