namespace Engine;

public enum ReminderPermission
{
    /// <summary>The player hasn't answered yet.</summary>
    Pending,
    Allowed,
    Denied,
}
