namespace Kit;

/// <summary>Remembers that the player knows the pass, so that a later season doesn't explain it again.</summary>
public static class PassFtueSuppression
{
    const string SEEN_KEY = "Pass.hasSeenFtueEver";
    const string LEGACY_KEY = "qvoPass.isAfterFTUE";

    public static bool HasSeenFtue => Preferences.Current.GetInt(SEEN_KEY) == 1;

    public static void MarkSeen() => Preferences.Current.SetInt(SEEN_KEY, 1);

    /// <summary>Takes over what the pass of earlier versions knew.</summary>
    public static void ImportLegacyFlag()
    {
        if (Preferences.Current.GetInt(LEGACY_KEY) == 1)
            MarkSeen();
    }
}
