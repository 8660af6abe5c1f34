/*
 * Tells ProfileMediator which choices to list; kNone precedes the first page.
 */
namespace Game;

public enum EProfilePage { kNone, kAvatar, kFrame }
