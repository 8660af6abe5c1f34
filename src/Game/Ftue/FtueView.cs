namespace Game;

/// <summary>Shows one kind of <see cref="FtueViewComponent"/>.</summary>
public abstract class FtueView : Component
{
    public abstract Type ExpectedComponent { get; }

    public abstract void Show(FtueViewComponent component);
    public abstract void Hide();
}
