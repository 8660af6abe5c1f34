/*
 * Shows the model's text at the start and after each change, and hides the plate when the text is
 * empty, so that no bare plate is left over the badge.
 */
namespace Game;

/// <summary>The text over a badge.</summary>
public sealed class BadgeTextOverlayComponent : BadgeComponentView<BadgeTextOverlayComponentModel>
{
    [Authored] internal Text _label = null!;

    /// <summary>What the text stands on.</summary>
    [Authored] internal SceneObject _plate = null!;

    protected override void Follow(BadgeTextOverlayComponentModel model)
    {
        model.Updated += Show;
        Show(model.Text);
    }

    protected override void Leave(BadgeTextOverlayComponentModel model) => model.Updated -= Show;

    void Show(string text)
    {
        _label.Value = text;
        _plate.SetActive(text.Length > 0);
    }
}
