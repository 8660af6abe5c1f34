/*
 * Adds nothing to ThemeGreetingView but the type GirlMediator needs.
 */
namespace Game;

public sealed class GirlView : ThemeGreetingView;
