/*
 * The type that ValentineMediator binds to; its fields come from ThemeBundleView.
 */
namespace Game;

public sealed class ValentineView : ThemeBundleView;
