/*
 * Holds the product list that ShopPageMediator sets up while binding.
 */
using Runtime;

namespace Game;

public sealed class ShopPageView : GameView
{
    [Authored] internal StoreContent _content = null!;
}
