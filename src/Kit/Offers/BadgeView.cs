namespace Kit;

/// <summary>Says that something costs less.</summary>
public sealed class BadgeView : Component
{
    [Authored] internal Text[] _texts = [];

    /// <summary>Without a text there is no badge.</summary>
    public void SetText(string value)
    {
        _texts.Write(value);
        Object.SetActive(value != "");
    }
}
