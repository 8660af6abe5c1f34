namespace Game;

/// <summary>Plays the game's sounds by name. A loop may have an end; asked for again, it goes on for its full time.</summary>
public static class GameSoundMgr
{
    public static void PlayAudio(string? type, float volume = 1f, bool isLoop = false, float loopDuration = float.MaxValue) { }

    /// <summary>Plays one of the variants name01, name02, …</summary>
    public static void RandomAudio(string type, int count, float volume = 1f, bool isLoop = false, float loopDuration = float.MaxValue) { }

    /// <summary>Ends the loops of this name; other sounds play out.</summary>
    public static void StopAudio(string type) { }

    public static void StopAllAudios() { }
}
