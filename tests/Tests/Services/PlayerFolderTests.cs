/*
 * Tests PlayerFolder.Rename, which moves a player's folder and its "-online" neighbour to a new
 * name. Each test builds a small tree of files in a temporary home, calls Rename and compares the
 * list of all files afterwards. The result of Rename is the folder that the game is to use: the
 * new one, or the old one while that is still in use.
 */
using Services;

namespace Tests;

public sealed class PlayerFolderTests : IDisposable
{
    readonly string _home = Directory.CreateTempSubdirectory("home-").FullName;

    public void Dispose() => Directory.Delete(_home, recursive: true);

    /// <summary>
    /// Each row lists the files before and after. Folders move only if they hold files the game
    /// knows: a letter and a photo stay where they are. If both folders have preferences, nothing
    /// moves, so neither game is overwritten.
    /// </summary>
    [Theory]
    [InlineData("old/preferences old-online/store.json", "new-online/store.json new/preferences")]
    [InlineData("old/preferences.spare old-online/account.txt", "new-online/account.txt new/preferences.spare")]
    // The program ended between the two steps.
    [InlineData("old/preferences new-online/store.json", "new-online/store.json new/preferences")]
    // Who began anew keeps what was bought.
    [InlineData("old-online/store.json", "new-online/store.json")]
    [InlineData("old/letter.txt old-online/photo.jpg", "old-online/photo.jpg old/letter.txt")]
    [InlineData("old/preferences new/preferences", "new/preferences old/preferences")]
    public void Players_keep_their_game_when_its_folder_gets_another_name(string before, string after)
    {
        foreach (var file in before.Split(' '))
        {
            Directory.CreateDirectory(Path.GetDirectoryName(In(file))!);
            File.WriteAllText(In(file), file);
        }
        Assert.Equal(In("new"), PlayerFolder.Rename(In("old"), "new"));
        Assert.Equal(after, Files());
    }

    [Fact]
    public void A_game_that_is_open_keeps_its_folder()
    {
        Directory.CreateDirectory(In("old"));
        Directory.CreateDirectory(In("old-online"));
        File.WriteAllText(In("old-online/store.json"), "");
        // The open file, shared with nobody, stands for a running game. Rename must then give back
        // the old folder and leave the online one in place too.
        using (File.Open(In("old/preferences"), FileMode.Create, FileAccess.ReadWrite, FileShare.None))
            Assert.Equal(In("old"), PlayerFolder.Rename(In("old"), "new"));
        Assert.Equal("old-online/store.json old/preferences", Files());
    }

    string In(string file) => Path.Combine(_home, file);

    /// <summary>
    /// Ordinal order makes the text the same on every system. It puts "-" before "/", so
    /// "new-online/store.json" comes ahead of "new/preferences" in the rows above.
    /// </summary>
    string Files() => string.Join(' ', Directory.GetFiles(_home, "*", SearchOption.AllDirectories)
        .Select(file => Path.GetRelativePath(_home, file).Replace('\\', '/')).Order(StringComparer.Ordinal));
}
