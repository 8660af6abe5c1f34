/*
 * Orders the kinds of feedback as ShakeMgr.Haptic casts them by number.
 */
namespace Runtime;

public enum Feedback
{
    NotificationSuccess,
    NotificationWarning,
    NorificationError,
    ImpactLight,
    ImpactMedium,
    ImpactHeavy,
    Selection,
}
