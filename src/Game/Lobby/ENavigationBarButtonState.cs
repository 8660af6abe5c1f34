/*
 * Names the state of a navigation bar button, Normal by default.
 */
namespace Game;

public enum ENavigationBarButtonState { Normal, Selected, Locked }
