namespace Game;

/// <summary>A season's picture, what is in its pack, and the price.</summary>
public abstract class ThemeBundleView : OfferView
{
    [Authored] internal StoreProduct _product = null!;
    [Authored] internal ProductContents _contents = null!;

    /// <summary>In the place of the price once the player has the pack.</summary>
    [Authored] internal SceneObject _owned = null!;

    /// <summary>Not every season counts down before the player's eyes.</summary>
    [Authored] internal Text? _lbl_love_time;
}
