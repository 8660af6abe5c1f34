namespace Kit;

public enum ETriggerMode
{
    Full,

    /// <summary>Opens the funnels, and shows no window.</summary>
    Activate,

    /// <summary>Shows the windows of events that run already.</summary>
    Popup,
}
