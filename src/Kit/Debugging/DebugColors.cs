namespace Kit;

/// <summary>By these the log, its filters and the marker tell what something is.</summary>
static class DebugColors
{
    public static readonly Color Yellow = new(1f, 235f / 255f, 4f / 255f);
    public static readonly Color Red = new(1f, 0f, 0f);
    public static readonly Color Green = new(0f, 1f, 0f);
}
