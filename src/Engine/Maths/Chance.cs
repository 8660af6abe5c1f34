namespace Engine;

/// <summary>Numbers, places and ways drawn by lot, all equally likely.</summary>
public static class Chance
{
    public static float Between(this Random random, float min, float max) => min + (max - min) * random.NextSingle();

    /// <summary>A point in the circle of radius 1 around the origin.</summary>
    public static Vector2 InCircle(this Random random)
    {
        var (sin, cos) = MathF.SinCos(random.NextSingle() * MathF.Tau);
        return new Vector2(cos, sin) * MathF.Sqrt(random.NextSingle());
    }

    /// <summary>A point in the ball of radius 1 around the origin.</summary>
    public static Vector3 InBall(this Random random)
    {
        while (true)
        {
            var point = new Vector3(random.NextSingle(), random.NextSingle(), random.NextSingle()) * 2f - Vector3.One;
            if (point.LengthSquared() <= 1f)
                return point;
        }
    }

    /// <summary>Any way in space, with length one.</summary>
    public static Vector3 Direction(this Random random)
    {
        var (height, turn) = (random.NextSingle() * 2f - 1f, random.NextSingle() * MathF.Tau);
        var width = MathF.Sqrt(1f - height * height);
        return new(width * MathF.Cos(turn), width * MathF.Sin(turn), height);
    }
}
