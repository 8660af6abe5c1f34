/*
 * Tells AlertMediator which message is up; KNone holds until the first.
 */
namespace Runtime;

public enum EnumAlertViewType { KOfflineReconnect, KWin, KNone }
