namespace Game;

/// <summary>A view that stands in the scene already and becomes the badge.</summary>
public sealed class ExistingViewComponentModel(BadgeView view) : BadgeComponentModel
{
    public BadgeView View { get; } = view;
}
