/*
 * Names the colour changes that ColorDifficultyModifier carries out; reordering them would change
 * what a number in the JSON settings means.
 */
namespace Game;

public enum EColorModifierType { AddColor, RemoveColor }
