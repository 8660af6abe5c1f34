/*
 * Gives EasterMediator a view type of its own; ThemeBundleView holds the fields.
 */
namespace Game;

public sealed class EasterView : ThemeBundleView;
