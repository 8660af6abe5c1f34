using Runtime;

namespace Game;

/// <summary>A window that sells one thing, which the player can refuse.</summary>
public abstract class OfferView : GameView
{
    [Authored] internal List<Button> _refusals = [];
}
