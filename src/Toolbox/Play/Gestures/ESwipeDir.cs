/*
 * SwipeMgr picks one of four ways by the longer axis, not kNone.
 */
namespace Toolbox;

public enum ESwipeDir { kNone, kLeft, kRight, kUp, kDown }
