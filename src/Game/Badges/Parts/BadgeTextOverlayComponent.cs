namespace Game;

/// <summary>The text over a badge.</summary>
public sealed class BadgeTextOverlayComponent : BadgeComponentView<BadgeTextOverlayComponentModel>
{
    [Authored] internal Text _label = null!;

    protected override void Follow(BadgeTextOverlayComponentModel model)
    {
        model.Updated += Show;
        Show(model.Text);
    }

    protected override void Leave(BadgeTextOverlayComponentModel model) => model.Updated -= Show;

    void Show(string text) => _label.Value = text;
}
