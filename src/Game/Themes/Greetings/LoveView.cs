/*
 * The type that LoveMediator binds to, with ThemeGreetingView's fields unchanged.
 */
namespace Game;

public sealed class LoveView : ThemeGreetingView;
