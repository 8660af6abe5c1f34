/*
 * Picks whom StreakRoad.Move animates: the others or the player hopping on, or the player falling.
 */
namespace Game;

public enum EStreakMove
{
    OthersGoOn,
    PlayerGoesOn,
    PlayerFalls,
}
