using System.Runtime.CompilerServices;
using Game;
using Microsoft.Win32.SafeHandles;

namespace Tests;

/// <summary>
/// Watches what each write leaves the player with, since the program may die after any of them. Whoever gives one thing for
/// another must do so in one write, or the player would have paid for nothing, or got it for nothing.
/// </summary>
sealed class OwnedOnDisk
{
    /// <summary>Before each record on the disk, which begins with its length.</summary>
    const int HeaderSize = 12;

    const string Coins = "goldCount";

    static readonly string[] s_things = [.. Enum.GetValues<EPropType>().Select(static type => PropTerms.Of(type)?.CountKey).OfType<string>().Distinct()];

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
        var file = HandleOf(FileOf(Preferences.Current))!;
        var length = (int)RandomAccess.GetLength(file);
        // A fresh file has taken the place of a long one, and tells no history.
        if (length < _read)
            (_read, owned) = (0, null);
        var stored = new byte[length - _read];
        RandomAccess.Read(file, stored, _read);
        _read = length;
        var writes = new List<int[]>();
        for (var (start, end) = (0, 0); start < stored.Length; start = end)
        {
            end = start + HeaderSize + BitConverter.ToInt32(stored, start);
            PreferenceRecord.ReadAll(stored[start..end], _values, out _);
            if (owned == null)
                continue;
            var left = Count(key => _values.GetValueOrDefault(key).Bits);
            writes.Add([.. left.Zip(owned, static (after, before) => after - before)]);
            owned = left;
        }
        return writes;
    }

    // The running game lets nobody else open it.
    [UnsafeAccessor(UnsafeAccessorKind.Field, Name = "_file")]
    static extern ref PreferenceFile FileOf(Preferences preferences);

    [UnsafeAccessor(UnsafeAccessorKind.Field, Name = "_handle")]
    static extern ref SafeFileHandle? HandleOf(PreferenceFile file);

    // Coins on their way to the counter are the player's already.
    static int[] Count(Func<string, int> find) => [.. s_things.Select(key => find(key) + (key == Coins ? find("delayGoldCount") : 0))];

    static bool IsOnly(int[] write, int sign) => Array.Exists(write, change => change * sign > 0) && !Array.Exists(write, change => change * sign < 0);

    static string Describe(int[] write) => string.Join(' ', write.Zip(s_things).Where(static change => change.First != 0).Select(static change => $"{change.First:+0;-0} {change.Second}"));
}
