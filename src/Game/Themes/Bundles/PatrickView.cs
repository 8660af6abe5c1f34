/*
 * Adds nothing to ThemeBundleView but the type that PatrickMediator needs.
 */
namespace Game;

public sealed class PatrickView : ThemeBundleView;
