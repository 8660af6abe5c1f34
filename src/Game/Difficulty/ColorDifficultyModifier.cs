/*
 * Changes the caller's box list in place, one colour change after another, so each works on the
 * counts that the one before it left.
 */
using Runtime;

namespace Game;

/// <summary>Adds colours to the boxes of a level, or takes some away. The number of boxes stays.</summary>
public sealed class ColorDifficultyModifier(List<EColorModifierType>? colorModifiers, List<BoxInfo>? boxInfos) : IDifficultyModifier
{
    /// <summary>
    /// kNone and kEnd only bound the range, so neither can be drawn as a colour.
    /// </summary>
    static readonly EScrewType[] s_colors = [.. Enum.GetValues<EScrewType>().Where(static type => type is > EScrewType.kNone and < EScrewType.kEnd)];

    public void Apply()
    {
        if (boxInfos == null)
        {
            Log.Error("[ColorDifficultyModifier] Invalid param");
            return;
        }
        foreach (var change in colorModifiers ?? [])
            if (change == EColorModifierType.AddColor)
                AddColor(boxInfos);
            else if (change == EColorModifierType.RemoveColor)
                RemoveRarestColor(boxInfos);
    }

    // It gets half the boxes of the most common colour.
    static void AddColor(List<BoxInfo> boxes)
    {
        var free = s_colors.Except(boxes.Select(box => box.screwType)).ToArray();
        if (free.Length == 0 || boxes.MaxBy(box => box.boxCount) is not { } most)
            return;
        // Rounds up: of 7 boxes 4 move and 3 stay, while a single box moves whole and leaves its
        // old entry at 0.
        var moved = (most.boxCount + 1) / 2;
        most.boxCount -= moved;
        boxes.Add(new() { screwType = free[App.Current.Random.Next(free.Length)], boxCount = moved });
    }

    static void RemoveRarestColor(List<BoxInfo> boxes)
    {
        // The last colour must stay, as no other could take its boxes and the division below would
        // be by zero.
        if (boxes.Count < 2)
            return;
        var rarest = boxes.MinBy(box => box.boxCount)!;
        boxes.Remove(rarest);
        // With 5 boxes for 3 colours, share is 1 and rest is 2, so the entries gain 2, 2 and 1.
        var (share, rest) = Math.DivRem(rarest.boxCount, boxes.Count);
        for (var i = 0; i < boxes.Count; i++)
            boxes[i].boxCount += share + (i < rest ? 1 : 0);
    }
}
