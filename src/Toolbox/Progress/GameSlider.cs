namespace Toolbox;

/// <summary>The sliders of the game's own screens.</summary>
public sealed class GameSlider : Slider;
