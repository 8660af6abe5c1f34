/*
 * Writes the player's current level id and that number plus one into two optional labels whenever
 * Refresh is called; a missing label is skipped.
 */
using System.Globalization;

namespace Game;

/// <summary>The player's level and the one after it.</summary>
public sealed class MainLevelPath : Component
{
    [Authored] internal Text? _lbl_curr_level;
    [Authored] internal Text? _lbl_next_level;

    public void Refresh()
    {
        var level = GameData.Instance.CurId;
        _lbl_curr_level?.Value = level.ToString(CultureInfo.InvariantCulture);
        _lbl_next_level?.Value = (level + 1).ToString(CultureInfo.InvariantCulture);
    }
}
