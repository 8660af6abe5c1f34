namespace Engine;

/// <summary>Does something when it is clicked.</summary>
public class Button : Control, IClickable
{
    [Authored] internal BoundEvent _clicked = new();

    public BoundEvent Clicked => _clicked;

    public void OnClick(Pointer pointer) => Click();

    /// <summary>Clicks it as a player would: nothing happens while it can't be used.</summary>
    public void Click()
    {
        if (IsUsable)
            _clicked.Raise();
    }
}
