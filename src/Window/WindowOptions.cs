namespace Window;

/// <summary>What a window looks like when it opens.</summary>
public sealed record WindowOptions
{
    const int UsualWidth = 540;
    const int UsualHeight = 960;

    public string Title { get; init; } = "";

    /// <summary>A square PNG file, which stands for the window in the system's lists.</summary>
    public string Icon { get; init; } = "";

    public int Width { get; init; } = UsualWidth;
    public int Height { get; init; } = UsualHeight;

    /// <summary>A hidden window draws only when a picture is saved, at any size.</summary>
    public bool IsHidden { get; init; }

    /// <summary>Whether nobody has chosen a size, so that it may follow the monitor's.</summary>
    internal bool HasUsualSize => (Width, Height) == (UsualWidth, UsualHeight);

    /// <summary>The application runs its frames already while the window opens, which takes some drivers half a second.</summary>
    public bool StepsMeanwhile { get; init; }
}
