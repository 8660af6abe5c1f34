namespace Engine;

/// <summary>Does something when it is clicked.</summary>
public class Button : Control, IClickable
{
    [Authored] internal BoundEvent _clicked = new();

    public BoundEvent Clicked => _clicked;

    /// <summary>Comes before <see cref="Clicked"/>, and stays when the listeners of that are replaced: for its sound, say.</summary>
    public event Action? Clicking;

    public void OnClick(Pointer pointer) => Click();

    /// <summary>Clicks it as a player would: nothing happens while it can't be used.</summary>
    public void Click()
    {
        if (!IsUsable)
            return;
        Clicking?.Invoke();
        _clicked.Raise();
    }
}
