/*
 * Picks which of TickManager's two lists a registered tickable joins.
 */
namespace Game;

public enum ETickUpdateRate { EveryFrame, EverySecond }
