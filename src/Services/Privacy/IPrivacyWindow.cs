namespace Services;

/// <summary>The publisher's own window about what is done with the player's data.</summary>
public interface IPrivacyWindow
{
    void Open();
}
