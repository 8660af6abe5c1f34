using System.Diagnostics;
using Game;

namespace Tests;

/// <summary>
/// Watches what each write leaves the player with, since the program may die after any of them. Whoever gives one thing for
/// another must do so in one write, or the player would have paid for nothing, or got it for nothing.
/// </summary>
sealed class OwnedOnDisk(App app)
{
    /// <summary>Before each record on the disk, which begins with its length.</summary>
    const int HeaderSize = 12;

    const string Coins = "goldCount";

    static readonly string[] s_things = [.. Enum.GetValues<EPropType>().Select(static type => PropTerms.Of(type)?.CountKey).OfType<string>().Distinct()];

    readonly string _file = Path.Combine(app.Options.DataFolder, "preferences");
    readonly Dictionary<string, PreferenceValue> _values = [];
    int[]? _owned;
    int _read;

    /// <summary>To be called once a frame. Tells of an exchange that was made by halves, or gives null.</summary>
    public string? FindHalf()
    {
        var (before, now) = (_owned, Count(static key => Preferences.Current.GetInt(key)));
        if (before != null && now.SequenceEqual(before))
            return null;
        _owned = now;
        var writes = ReadWrites(before);
        return writes.Exists(write => IsOnly(write, sign: 1)) && writes.Exists(write => IsOnly(write, sign: -1))
            ? string.Join(", then ", writes.Select(Describe))
            : null;
    }

    /// <summary>What each write since the last time has changed.</summary>
    List<int[]> ReadWrites(int[]? owned)
    {
        var stored = ReadFile();
        // A fresh file has taken the place of a long one, and tells no history.
        if (stored.Length < _read)
            (_read, owned) = (0, null);
        var writes = new List<int[]>();
        while (_read < stored.Length)
        {
            var end = _read + HeaderSize + BitConverter.ToInt32(stored, _read);
            PreferenceRecord.ReadAll(stored[_read..end], _values, out _);
            _read = end;
            if (owned == null)
                continue;
            var left = Count(key => _values.GetValueOrDefault(key).Bits);
            writes.Add([.. left.Zip(owned, static (after, before) => after - before)]);
            owned = left;
        }
        return writes;
    }

    // The running game keeps its files to itself, among programs of its kind.
    byte[] ReadFile()
    {
        var copy = _file + ".copy";
        using (var copying = Process.Start("cp", [_file, copy]))
            copying.WaitForExit();
        return File.ReadAllBytes(copy);
    }

    // Coins on their way to the counter are the player's already.
    static int[] Count(Func<string, int> find) => [.. s_things.Select(key => find(key) + (key == Coins ? find("delayGoldCount") : 0))];

    static bool IsOnly(int[] write, int sign) => Array.Exists(write, change => change * sign > 0) && !Array.Exists(write, change => change * sign < 0);

    static string Describe(int[] write) => string.Join(' ', write.Zip(s_things).Where(static change => change.First != 0).Select(static change => $"{change.First:+0;-0} {change.Second}"));
}
