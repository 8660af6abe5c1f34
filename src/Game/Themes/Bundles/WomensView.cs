/*
 * Lets WomensMediator have its own view type, with ThemeBundleView's fields unchanged.
 */
namespace Game;

public sealed class WomensView : ThemeBundleView;
