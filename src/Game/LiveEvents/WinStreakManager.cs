namespace Game;

/// <summary>Counts the levels won in a row and rewards them.</summary>
public sealed class WinStreakManager
{
    /// <summary>In this level, a finger that rests on a plate looks through it.</summary>
    public bool StartXRay
    {
        get => Preferences.Current.GetInt("startXRay") == 1;
        set => Preferences.Current.SetInt("startXRay", value ? 1 : 0);
    }
}
