namespace Game;

/// <summary>The keys of the red dots.</summary>
public static class NotificationConstants
{
    public const string NAVBAR_HOME = "navbar_home";
    public const string NAVBAR_CHALLENGES = "navbar_challenges";
}
