/*
 * Gives EggMediator its own view type; ThemeGreetingView holds the fields.
 */
namespace Game;

public sealed class EggView : ThemeGreetingView;
