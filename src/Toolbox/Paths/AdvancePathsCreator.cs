using Clipper2Lib;

namespace Toolbox;

/// <summary>Marks the outlines of what can be seen of the sprite on its object, for whoever lays paths along them.</summary>
public sealed class AdvancePathsCreator : Component
{
    const float MarkerScale = 0.02f;
    const float AlphaCutoff = 0.5f;

    /// <summary>What is put on each corner: a ball, say. Without it there are only places.</summary>
    [Authored] internal SceneObject? _marker;

    /// <summary>Makes a child for each outline, holes included, with a numbered marker on each of its corners.</summary>
    public void CreatePaths()
    {
        if (Get<SpriteRenderer>()?.Sprite is not { Texture: { } texture } sprite)
        {
            Journal.Error("AdvancePathsCreator needs a sprite to trace.", this);
            return;
        }
        var outlines = Trace(new(sprite, texture, AlphaCutoff));
        for (var i = 0; i < outlines.Count; i++)
        {
            var spline = CreateSpline(i);
            for (var k = 0; k < outlines[i].Count; k++)
            {
                var corner = new Vector2(outlines[i][k].X, outlines[i][k].Y);
                Mark(spline, k, (corner / sprite.Size - sprite.Pivot) * sprite.WorldSize);
            }
        }
    }

    public SceneObject CreateSpline(int index) => Object.AddChild($"shape{index}");

    void Mark(SceneObject spline, int number, Vector2 place)
    {
        var marker = _marker.Exists() ? _marker.Copy(spline.Transform) : spline.AddChild("");
        marker.Name = $"{number}";
        marker.Transform.Position = Transform.Position + new Vector3(place, 0f);
        marker.Transform.LocalScale = new(MarkerScale);
    }

    // Each row of neighbouring pixels is a box, and the boxes join to the shapes.
    static Paths64 Trace(SpriteMask mask)
    {
        var boxes = new Paths64();
        for (var y = 0; y < mask.Height; y++)
            for (var x = 0; x < mask.Width; x++)
            {
                var start = x;
                while (mask[x, y])
                    x++;
                if (x > start)
                    boxes.Add(Clipper.MakePath([start, y, x, y, x, y + 1, start, y + 1]));
            }
        var outlines = new Paths64();
        foreach (var outline in Clipper.Union(boxes, FillRule.NonZero))
            outlines.Add(Clipper.TrimCollinear(outline));
        return outlines;
    }
}
