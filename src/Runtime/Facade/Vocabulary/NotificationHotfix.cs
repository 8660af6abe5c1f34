/*
 * Names three signals by strings that differ from their constants in case.
 */
namespace Runtime;

public static class NotificationHotfix
{
    public const string TRY_NEXT = "TryNext";
    public const string TRY_AGAIN = "TryAgain";
    public const string TRY_BACK = "TryBack";
}
