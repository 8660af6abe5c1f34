namespace Services;

/// <summary>
/// Gives the player's data, and those of the online services beside them, another name. Each folder moves in one step, the
/// player's own last: wherever the program ends meanwhile, the next start goes on from there.
/// </summary>
public static class PlayerFolder
{
    /// <param name="oldPath">May belong to somebody else, who keeps it.</param>
    /// <returns>Where the player's data lie now: under the old name when they can't move this time.</returns>
    public static string Rename(string oldPath, string name)
    {
        var path = Path.Combine(Path.GetDirectoryName(oldPath)!, name);
        if (Directory.Exists(path))
            return path;
        var (online, oldOnline) = (OnlineFolder.Beside(path), OnlineFolder.Beside(oldPath));
        var isOnlineMoved = false;
        try
        {
            var saved = Path.Combine(oldPath, "preferences");
            // An open game goes on in its folder.
            if (File.Exists(saved))
                File.Open(saved, FileMode.Open, FileAccess.ReadWrite, FileShare.None).Dispose();
            isOnlineMoved = !Directory.Exists(online) && TryMove(oldOnline, online, "account.txt", "store.json");
            TryMove(oldPath, path, "preferences*");
            return path;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            if (isOnlineMoved)
                Directory.Move(online, oldOnline);
            return oldPath;
        }
    }

    /// <param name="signs">Files of which the game's own folder has one.</param>
    static bool TryMove(string from, string to, params ReadOnlySpan<string> signs)
    {
        foreach (var sign in signs)
            if (Directory.Exists(from) && Directory.EnumerateFiles(from, sign).Any())
            {
                Directory.Move(from, to);
                return true;
            }
        return false;
    }
}
