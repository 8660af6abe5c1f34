namespace Game;

/// <summary>Says what its template says.</summary>
public sealed class SimpleMessagePopup : PopupView
{
    public override string PopupName => "SimpleMessage";
}
