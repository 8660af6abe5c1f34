namespace Window;

/// <summary>What a window looks like when it opens.</summary>
public sealed record WindowOptions
{
    public string Title { get; init; } = "";
    public int Width { get; init; } = 540;
    public int Height { get; init; } = 960;

    /// <summary>A hidden window draws only when a picture is saved, at any size.</summary>
    public bool IsHidden { get; init; }

    /// <summary>The application runs its frames already while the window opens, which takes some drivers half a second.</summary>
    public bool StepsMeanwhile { get; init; }
}
