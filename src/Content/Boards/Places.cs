namespace Content.Boards;

/// <summary>Places for screws in patterns that come again and again.</summary>
internal static class Places
{
    /// <summary>Four, this far from the middle.</summary>
    public static (float X, float Y)[] Corners(float x, float y) => [(-x, y), (x, y), (-x, -y), (x, -y)];

    /// <summary>Two, left and right.</summary>
    public static (float X, float Y)[] Sides(float x, float y = 0) => [(-x, y), (x, y)];

    public static (float X, float Y)[] Row(int count, float distance, float y = 0) =>
        [.. Enumerable.Range(0, count).Select(i => ((i - (count - 1) / 2f) * distance, y))];

    public static (float X, float Y)[] Column(int count, float distance, float x = 0) =>
        [.. Enumerable.Range(0, count).Select(i => (x, (i - (count - 1) / 2f) * distance))];

    /// <summary>The first stands at this angle, anticlockwise from the right.</summary>
    public static (float X, float Y)[] Ring(int count, float radius, float first = 90) =>
        [.. Enumerable.Range(0, count).Select(i => MathF.SinCos((first + 360f * i / count) * MathF.PI / 180)).Select(turn => (turn.Cos * radius, turn.Sin * radius))];

    /// <summary>The angles of equal parts around the board.</summary>
    public static float[] Around(int count, float first = 0) => [.. Enumerable.Range(0, count).Select(i => first + 360f * i / count)];

    /// <summary>The wall of a ball, or of a belt of it between two heights given in degrees.</summary>
    public static Vector2[] Ball(float radius, float from = -84, float to = 84) =>
        [.. Enumerable.Range(0, 7).Select(i => MathF.SinCos((from + (to - from) * i / 6) * MathF.PI / 180)).Select(turn => new Vector2(turn.Cos, turn.Sin) * radius)];
}
