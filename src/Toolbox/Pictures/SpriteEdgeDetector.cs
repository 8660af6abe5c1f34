namespace Toolbox;

/// <summary>
/// Traces the outline of what can be seen of the sprite on its object, pixel by pixel, for a collider, a path or an
/// effect. Of several separate shapes it takes the one furthest to the left.
/// </summary>
public sealed class SpriteEdgeDetector : Component
{
    // Anticlockwise, as (x, y) steps from the lower right.
    static readonly (int X, int Y)[] s_dir8 = [(1, -1), (1, 0), (1, 1), (0, 1), (-1, 1), (-1, 0), (-1, -1), (0, -1)];

    [Authored] internal float _alphaCutoff = 0.5f;
    [Authored] internal int _smoothCount;

    readonly List<Vector3> _edgePoints = [];

    /// <summary>How opaque a pixel has to be, from 0 to 1.</summary>
    public float AlphaCutoff { get => _alphaCutoff; set => _alphaCutoff = Math.Clamp(value, 0f, 1f); }

    /// <summary>How often the outline is smoothed; each time halves its points.</summary>
    public int SmoothCount { get => _smoothCount; set => _smoothCount = Math.Max(0, value); }

    /// <summary>Traces the sprite as it is now. What was known stays when it can't be read.</summary>
    public void Detect()
    {
        if (Get<SpriteRenderer>() is not { } renderer)
            throw new InvalidOperationException($"SpriteEdgeDetector could not be regenerated because there is no SpriteRenderer component on \"{Name}\".");
        if (renderer.Sprite.OrNull()?.Texture is { IsReadable: false })
            throw new InvalidOperationException($"SpriteEdgeDetector could not be regenerated because on \"{Name}\" because the sprite does not allow read/write operations.");
        _edgePoints.Clear();
        DetectTexture(renderer.Sprite, _smoothCount, _edgePoints);
    }

    /// <summary>Traces any sprite into a list, in the space of an object that shows it in its own size.</summary>
    public void DetectTexture(Sprite? sprite, int smooth, List<Vector3> path)
    {
        if (sprite.IsMissing() || sprite.Texture.IsMissing())
            return;
        path.Clear();
        var mask = new SpriteMask(sprite, sprite.Texture, _alphaCutoff);
        foreach (var (x, y) in Trace(mask))
            path.Add(new((new Vector2(x, y) / sprite.Size - sprite.Pivot) * sprite.WorldSize, 0f));
        for (var i = 0; i < smooth; i++)
            SmoothPath(path);
    }

    /// <summary>The outline, anticlockwise, in a list of the caller's own.</summary>
    public List<Vector3> GetEdgePoints(bool isWorldSpace) => isWorldSpace ? _edgePoints.ConvertAll(Transform.Point) : [.. _edgePoints];

    // It walks around the shape with the outside on its right. The head may lie in a neck that it passes more than
    // once: the round is complete when it leaves the head the way it first did.
    static List<(int X, int Y)> Trace(SpriteMask mask)
    {
        var chain = new List<(int X, int Y)>();
        if (FindEdgeHead(mask) is not { } head)
            return chain;
        chain.Add(head);
        var (current, cameFrom) = (head, 7);
        while (SearchEdgePoint(mask, current, ref cameFrom) is { } next)
        {
            if (current == head && chain.Count > 1 && next == chain[1])
            {
                chain.RemoveAt(chain.Count - 1);
                DropWayBack(chain);
                break;
            }
            chain.Add(next);
            current = next;
        }
        return chain;
    }

    // The outline of a mere line ends at its tip: from there it would only turn back, to where it began. It may cut
    // corners on that way.
    static void DropWayBack(List<(int X, int Y)> chain)
    {
        var length = chain.Distinct().Count();
        if (length < chain.Count && chain.Take(length).Distinct().Count() == length
            && chain[length] == chain[length - 2] && chain.IndexOf(chain[^1]) <= 2)
            chain.RemoveRange(length, chain.Count - length);
    }

    static (int X, int Y)? FindEdgeHead(SpriteMask mask)
    {
        for (var x = 0; x < mask.Width; x++)
            for (var y = 0; y < mask.Height; y++)
                if (mask[x, y])
                    return (x, y);
        return null;
    }

    // The way back comes last: it is the only one at the tip of a line.
    static (int X, int Y)? SearchEdgePoint(SpriteMask mask, (int X, int Y) current, ref int cameFrom)
    {
        for (var i = 1; i <= 8; i++)
        {
            var direction = (cameFrom + i) % 8;
            var next = (X: current.X + s_dir8[direction].X, Y: current.Y + s_dir8[direction].Y);
            if (!mask[next.X, next.Y])
                continue;
            cameFrom = (direction + 4) % 8;
            return next;
        }
        return null;
    }

    static void SmoothPath(List<Vector3> path)
    {
        if (path.Count <= 1)
            return;
        if (path.Count % 2 == 1)
            path.Add(path[0]);
        for (var i = 0; i < path.Count / 2; i++)
            path[i] = (path[i * 2] + path[i * 2 + 1]) / 2f;
        path.RemoveRange(path.Count / 2, path.Count / 2);
    }
}
