/*
 * Describes one scene for two ways of drawing it, so that LevelFrame compares like with like.
 * Build makes it from the engine's objects, while BareLevel reads Things, Slot, Badge and the
 * constants and draws them directly. A change to the layout here therefore reaches both sides.
 */
using Content;

namespace Bench;

/// <summary>About what a player sees in a level: 150 things of the board under 120 images and 40 texts.</summary>
static class LevelScene
{
    public const int Columns = 10;
    public const int Rows = 15;
    public const int ImageCount = 120;
    public const int TextCount = 40;
    public const string Words = "Level 12";

    public static readonly Vector3 Eye = new(0, 0, -30);
    /// <summary>
    /// In degrees. BareLevel uses it as the vertical angle: from 30 units away it spans about 17.2
    /// units, enough for the 14.7 between the centres of the lowest and highest rows.
    /// </summary>
    public const float FieldOfView = 32;
    /// <summary>
    /// BareLevel clears with the same colour written as numbers (127, 184, 232), so the two must
    /// change together.
    /// </summary>
    public static readonly Color Sky = Color.Hex("#7FB8E8");
    public static readonly Texture Badge = MakeBadge();

    /// <summary>What stands at each place of the board, and in which colour.</summary>
    public static IEnumerable<(Mesh Mesh, Color Color, Vector3 Place)> Things()
    {
        // Made anew for each enumeration, but shared by all plates within one.
        var plate = Solids.Plate(Outline.Square(1.1f, 0.2f), 0.3f).ToMesh("plate");
        Color[] colors = [Color.Hex("#F23B3B"), Color.Hex("#FFB60F"), Color.Hex("#22B84A"), Color.Hex("#1F7BFF"), Color.Hex("#A246F0")];
        for (var i = 0; i < Columns * Rows; i++)
        {
            // Centres the grid on the origin: thing 0 lies at (-4.725, -7.35) and thing 149 at
            // (4.725, 7.35).
            var place = new Vector3(i % Columns - (Columns - 1) / 2f, i / Columns - (Rows - 1) / 2f, 0) * 1.05f;
            yield return (i % 2 == 0 ? plate : Models.All["coin"], colors[i % colors.Length], place);
        }
    }

    /// <summary>Where images and texts lie, in units of the design from its middle.</summary>
    public static Rect Slot(int index, int count)
    {
        // Eight columns, and rows spread over 1200 units: 120 images give 15 rows 80 apart, 40
        // texts give 5 rows 240 apart. The count should be a multiple of 8, and not below it, or
        // the row distance divides by zero.
        var (column, row) = (index % 8, index / 8);
        return new(column * 90 - 360, row * 1200f / (count / 8) - 600, 60, 40);
    }

    public static void Build()
    {
        var camera = new SceneObject("camera").Add<Camera>(c => (c._fieldOfView, c._background) = (FieldOfView, Sky));
        camera.Transform.Position = Eye;
        foreach (var (mesh, color, place) in Things())
        {
            var thing = new SceneObject(mesh.Name);
            thing.Transform.Position = place;
            thing.Add<MeshRenderer>(r => (r._mesh, r._materials) = (mesh, [new("plastic", color)]));
        }
        var canvas = new SceneObject("canvas", new RectTransform());
        // At distance 10 the canvas lies before the board, which is 30 away.
        canvas.Add<Canvas>(c => (c._camera, c._planeDistance) = (camera, 10));
        var sprite = Sprite.Of(Badge);
        for (var i = 0; i < ImageCount; i++)
            AddItem(canvas, Slot(i, ImageCount)).Add<Image>(image => image._sprite = sprite);
        for (var i = 0; i < TextCount; i++)
            AddItem(canvas, Slot(i, TextCount)).Add<Text>(text => (text._value, text._fontSize) = (Words, 20));
    }

    static SceneObject AddItem(SceneObject canvas, Rect slot)
    {
        var item = canvas.AddChild("item", new RectTransform());
        var rect = (RectTransform)item.Transform;
        (rect.AnchoredPosition, rect.Size) = (slot.Center, slot.Size);
        return item;
    }

    static Texture MakeBadge()
    {
        const int Size = 64;
        var pixels = new byte[Size * Size * 4];
        for (var i = 0; i < Size * Size; i++)
        {
            var fromCenter = new Vector2(i % Size - Size / 2 + 0.5f, i / Size - Size / 2 + 0.5f).Length();
            (pixels[i * 4], pixels[i * 4 + 1], pixels[i * 4 + 2]) = (255, 200, 60);
            // Opaque inside the circle, with an edge about one pixel soft: a pixel 31.504 from the
            // middle gets 0.496 * 255, cut to 126.
            pixels[i * 4 + 3] = (byte)(Math.Clamp(Size / 2 - fromCenter, 0, 1) * 255);
        }
        return Texture.FromPixels("badge", Size, Size, pixels);
    }
}
