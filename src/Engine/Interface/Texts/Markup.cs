/*
 * Turns a text into a flat list of letters, each with its code point, its size as a share of the
 * font size, and its colour, which is null where no tag sets one. Read goes through the text once
 * and hands what stands between angle brackets to TryApply, which changes the present look or adds
 * a line feed. Closing tags bring back the look before, kept on stacks that are made only when a
 * tag needs them.
 */
using System.Globalization;

namespace Engine;

/// <summary>A letter with the looks that tags give it.</summary>
readonly record struct Letter(int Code, float Scale, Color? Color);

/// <summary>Reads texts with tags like &lt;color=#ff0000&gt; and &lt;size=30&gt;; what is no tag stays text.</summary>
static class Markup
{
    static readonly Dictionary<string, Color> s_names = new(StringComparer.OrdinalIgnoreCase)
    {
        ["white"] = Color.White,
        ["black"] = Color.Black,
        ["red"] = new(1, 0, 0),
        ["green"] = new(0, 0.5f, 0),
        ["blue"] = new(0, 0, 1),
        ["yellow"] = new(1, 0.92f, 0.016f),
        ["orange"] = new(1, 0.65f, 0),
        ["purple"] = new(0.5f, 0, 0.5f),
        ["grey"] = new(0.5f, 0.5f, 0.5f),
        ["lime"] = new(0, 1, 0),
        ["cyan"] = new(0, 1, 1),
    };

    public static void Read(string text, float fontSize, bool readsTags, List<Letter> letters)
    {
        letters.Clear();
        Stack<Color?>? colors = null;
        Stack<float>? scales = null;
        var (color, scale) = ((Color?)null, 1f);
        for (var i = 0; i < text.Length; i++)
        {
            // A line feed alone ends a line, so a carriage return before it must not count as a
            // letter.
            if (text[i] == '\r' || IsInvisible(text[i]))
                continue;
            // When TryApply refuses, only the bracket becomes a letter and reading goes on right
            // behind it, so a real tag that opens before the same closing bracket is still found.
            if (text[i] == '<' && readsTags && text.IndexOf('>', i) is > 0 and var end && TryApply(text.AsSpan(i + 1, end - i - 1)))
            {
                i = end;
                continue;
            }
            // A surrogate pair becomes one code, and ++i steps over its second half. Half a pair
            // alone stays as it is.
            var code = char.IsSurrogatePair(text, i) ? char.ConvertToUtf32(text[i], text[++i]) : text[i];
            // Fonts have no sign for a tab.
            letters.Add(new(code == '\t' ? ' ' : code, scale, color));
        }

        bool TryApply(ReadOnlySpan<char> tag)
        {
            switch (tag)
            {
                case "br":
                    letters.Add(new('\n', scale, color));
                    return true;
                case "b" or "/b" or "i" or "/i":
                    return true;
                case "/color":
                    // A closing tag too many finds no stack or an empty one and falls back to the
                    // plain look.
                    color = colors is { Count: > 0 } ? colors.Pop() : null;
                    return true;
                case "/size":
                    scale = scales is { Count: > 0 } ? scales.Pop() : 1f;
                    return true;
            }
            if (tag.StartsWith("color=") && TryReadColor(tag[6..].Trim('"'), out var newColor))
            {
                (colors ??= []).Push(color);
                color = newColor;
                return true;
            }
            if (tag.StartsWith("size=") && TryReadScale(tag[5..].Trim('"'), fontSize, out var newScale))
            {
                (scales ??= []).Push(scale);
                scale = newScale;
                return true;
            }
            return false;
        }
    }

    /// <summary>Whether it only chooses or joins the forms of the signs beside it, and is no letter itself.</summary>
    public static bool IsInvisible(char letter) => letter is '\uFE0E' or '\uFE0F' or '\u200D';

    static bool TryReadColor(ReadOnlySpan<char> text, out Color color) =>
        text.StartsWith("#") ? Color.TryParse(text, out color) : s_names.GetAlternateLookup<ReadOnlySpan<char>>().TryGetValue(text, out color);

    /// <summary>
    /// A percentage is a share of the font size, any other number a size that is divided by it: at
    /// 32, both 24 and 75% give 0.75. Zero and negative numbers are refused, which leaves the tag
    /// in the text.
    /// </summary>
    static bool TryReadScale(ReadOnlySpan<char> text, float fontSize, out float scale)
    {
        var isShare = text.EndsWith("%");
        var isNumber = float.TryParse(text.TrimEnd('%'), NumberStyles.Float, CultureInfo.InvariantCulture, out scale) && scale > 0;
        scale /= isShare ? 100f : fontSize;
        return isNumber;
    }
}
