/*
 * Lets PsdMediator have its own view type, based on ThemeGreetingView.
 */
namespace Game;

public sealed class PsdView : ThemeGreetingView;
