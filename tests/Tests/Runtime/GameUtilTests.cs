/*
 * Checks the helpers in GameUtil: short amounts, points in an outline, rays through clear pixels,
 * random levels and badges. All but the outline test open an app first, and the tests share
 * nothing with each other. Badges are recognised by name, either that of their corner or that of
 * their template, which is how a second call knows that one is already there.
 */
using Content;
using Runtime;

namespace Tests;

public class GameUtilTests
{
    /// <summary>
    /// Rounding never moves an amount to the next unit: 999999 stays at 999K. The decimals depend
    /// on the amount before rounding, so 9999 gives 10.0K but 10000 gives 10K. The amount -5000 is
    /// not shortened, and at the largest unit shown the number grows to four digits.
    /// </summary>
    [Theory]
    [InlineData(-5000, "-5000")]
    [InlineData(999, "999")]
    [InlineData(1000, "1.0K")]
    [InlineData(1234, "1.23K")]
    [InlineData(1500, "1.5K")]
    [InlineData(9999, "10.0K")]
    [InlineData(10000, "10K")]
    [InlineData(12345, "12.3K")]
    [InlineData(99999, "100K")]
    [InlineData(999999, "999K")]
    [InlineData(2147483647, "2.15B")]
    [InlineData(1_000_000_000_000_000_000, "1000Qa")]
    public void Amounts_are_shown_short(long amount, string text)
    {
        using var app = TestApp.New();
        Assert.Equal(text, GameUtil.FormatCurrencyNum(amount));
    }

    /// <summary>
    /// The notch of the M comes down to z = 1 at x = 2, so (2, 1.5) is outside although it is
    /// within the outer bounds. The point (1, 0) lies on the edge and counts as inside. Height is
    /// ignored: the outline is at 9 and the points are at 0.
    /// </summary>
    [Theory]
    [InlineData(1f, 0.5f, true)]
    [InlineData(3f, 0.5f, true)]
    [InlineData(2f, 1.5f, false)]
    [InlineData(1f, 0f, true)]
    [InlineData(-1f, 0.5f, false)]
    [InlineData(5f, 0.5f, false)]
    public void A_place_is_in_an_outline_or_beside_it(float x, float z, bool isInside)
    {
        // An M on the ground.
        Vector3[] outline = [new(0, 9, 0), new(0, 9, 2), new(2, 9, 1), new(4, 9, 2), new(4, 9, 0)];
        Assert.Equal(isInside, GameUtil.IsInPolygonXZ(new(x, 0, z), outline));
    }

    [Fact]
    public void A_ray_goes_through_the_clear_part_of_a_picture()
    {
        using var app = TestApp.New();
        // Clear above, red below.
        Add("fence", 1f, Texture.FromPixels("fence", 1, 2, [0, 0, 0, 0, 255, 0, 0, 255]));
        Add("house", 2f, null);
        app.Step();

        // The fence at z = 1 is in front of the house at z = 2. At 0.5 the ray meets its clear
        // half and goes on, at -0.5 it meets red and stops, and at 1.5 it passes over both. The
        // house has no picture and counts as solid.
        Assert.Equal("house", At(0.5f)!.Name);
        Assert.Equal("fence", At(-0.5f)!.Name);
        Assert.Null(At(1.5f));

        static SceneObject? At(float y) => GameUtil.RayFitterTransparency(new(new(0.1f, y, 0), Vector3.UnitZ), layerMask: -1);

        static void Add(string name, float z, Texture? picture)
        {
            var mesh = new Mesh();
            // The v coordinate runs downwards: the upper corners have v = 0, which is the first
            // row of pixels, the clear one.
            mesh.Set([new(-1, -1, 0), new(-1, 1, 0), new(1, 1, 0), new(1, -1, 0)], [0, 1, 2, 0, 2, 3], uvs: [new(0, 1), new(0, 0), new(1, 0), new(1, 1)]);
            var item = new SceneObject(name, new Transform { _position = new(0, 0, z) });
            item.Add<MeshRenderer>(r => (r._mesh, r._materials) = (mesh, [new Material { Texture = picture }]));
            item.Add<MeshCollider>(c => c._mesh = mesh);
        }
    }

    [Fact]
    public void A_level_is_never_drawn_twice_in_a_row()
    {
        using var app = TestApp.New();
        // Of the levels 1 to 3 the current one, 2, must not come up. In 200 draws it is all but
        // impossible to miss either of the others.
        var levels = Enumerable.Range(0, 200).Select(_ => GameUtil.RandomLevelNum(2, 3)).ToHashSet();
        Assert.Equal([1, 3], levels.Order());
        // With a single level there is no other to draw, so it has to repeat.
        Assert.Equal(1, GameUtil.RandomLevelNum(1, 1));
    }

    [Fact]
    public void A_badge_sits_in_its_corner_once()
    {
        using var sheet = new Sheet();
        var target = (RectTransform)sheet.Add("button", 0, 0, 100, 60).Transform;
        var template = SceneObject.Dormant("dot", RectTransform.At(0, 0, 20, 20));
        // Half the button is 50 by 30 and half the dot 10 by 10, so the corner is at (40, 20), and
        // the offset makes it (42, 20). The second call for this corner neither adds a dot nor
        // moves the first.
        GameUtil.AddRedDot(template, target, GameUtil.RedDotPos.TopRight, new(2, 0));
        GameUtil.AddRedDot(template, target, GameUtil.RedDotPos.TopRight);
        GameUtil.AddRedDot(template, target, GameUtil.RedDotPos.BottomLeft);

        Assert.Equal([new(42, 20, 0), new(-40, -20, 0)], target.Children.Select(dot => dot.LocalPosition));
        GameUtil.RemoveRedDot(target, GameUtil.RedDotPos.TopRight);
        GameUtil.RemoveRedDot(target, GameUtil.RedDotPos.BottomLeft);
        // Adding in the same frame as the removal must give a new badge, and the step may clear
        // away only the old ones.
        GameUtil.AddRedDot(template, target, GameUtil.RedDotPos.BottomLeft);
        sheet.App.Step();
        Assert.Equal("BottomLeft", Assert.Single(target.Children).Name);
    }

    [Fact]
    public void A_badge_comes_and_goes_by_the_path_of_its_place_and_leaves_the_rest_there()
    {
        var folder = Directory.CreateTempSubdirectory("badges").FullName;
        // The app that writes the bundle is closed before the one that loads from the same folder
        // opens.
        using (TestApp.New())
        {
            var package = new Package();
            package.Bundle("badges").AddTemplate("new", SceneObject.Dormant("anything"));
            package.Write(folder, folder);
        }
        using var app = TestApp.New(out var log, new AppOptions { ContentFolder = folder, DataFolder = folder });
        var gifts = new SceneObject("lobby").AddChild("gifts");
        gifts.AddChild("ribbon");
        GameUtil.Add3dUiRedDot("badges", "lobby/gifts", "new");
        // The badge bears the name it has in the bundle, "new", not "anything", and by that name
        // the second call finds it and adds nothing.
        GameUtil.Add3dUiRedDot("badges", "lobby/gifts", "new");
        Assert.Equal(["ribbon", "new"], gifts.Transform.Children.Select(child => child.Name));

        GameUtil.RemoveRedDot("lobby/gifts", "new");
        Assert.Equal("ribbon", Assert.Single(gifts.Transform.Children).Name);
        // A path that leads nowhere is logged, and nothing is thrown.
        GameUtil.Add3dUiRedDot("badges", "lobby/shop", "new");
        Assert.Contains("找不到节点: lobby/shop", Assert.Single(log).Text);
        Directory.Delete(folder, recursive: true);
    }
}
