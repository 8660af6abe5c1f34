/*
 * Checks how text is broken into lines, shrunk, tagged, outlined and counted in letters. The tests
 * set a value on a Text and read the measures straight away without an app step, so these must be
 * worked out on demand. Where only the drawing can tell, they read colours and places from the
 * vertices of the canvas batch.
 */
namespace Tests;

public class TextTests
{
    /// <summary>
    /// Both a line feed and a br tag end a line. The long word has no blank to break at, so it is
    /// cut within to fit 200, and an empty text still counts as one line.
    /// </summary>
    [Theory]
    [InlineData("one two three four", 1000, 1)]
    [InlineData("one two three four", 200, 2)]
    [InlineData("one\ntwo<br>three", 1000, 3)]
    [InlineData("Donaudampfschifffahrtsgesellschaft", 200, 3)]
    [InlineData("", 200, 1)]
    public void Text_breaks_between_words_at_line_feeds_and_only_then_within_words(string value, float width, int lines)
    {
        using var sheet = new Sheet();
        var text = AddText(sheet, value, width, 100);

        Assert.Equal(lines, text.LineCount);
    }

    [Fact]
    public void Centred_lines_leave_no_word_alone()
    {
        using var sheet = new Sheet();
        // A width of 255 has room for "one two three", which would leave "four" alone. The centred
        // text moves "three" down as well; set to the left, it stays on the first line.
        var text = AddText(sheet, "one two three four", 255, 100);

        Assert.Equal(2, text.LineCount);
        // The first letter of "three" begins the second line.
        Assert.True(text.LetterRect("one two ".Length).Y < text.LetterRect(0).Y);
        text.Alignment = Alignment.Left;
        Assert.Equal(text.LetterRect(0).Y, text.LetterRect("one two ".Length).Y);
    }

    [Fact]
    public void Text_shrinks_into_its_rectangle_down_to_its_smallest_size()
    {
        using var sheet = new Sheet();
        var text = AddText(sheet, "Unlock the next area", 200, 44);
        text.SmallestSize = 12;

        Assert.InRange(text.ShownSize, 12.5f, 31f);
        ((RectTransform)text.Transform).Width = 800;
        // With enough room the text returns to its full size of 32 and grows no further. At a
        // width of 20 it stops at the smallest size, even though it may not fit.
        Assert.Equal(32, text.ShownSize);
        ((RectTransform)text.Transform).Width = 20;
        Assert.Equal(12, text.ShownSize);
    }

    [Fact]
    public void Tags_change_looks_and_take_no_room_while_other_brackets_stay()
    {
        using var sheet = new Sheet();
        var plain = AddText(sheet, "3 < 5 is red", 500, 50);
        var tagged = AddText(sheet, "3 < 5 is <color=#ff0000>red</color>", 500, 50);
        var large = AddText(sheet, "3 < 5 is <size=64>red</size>", 500, 50);

        Assert.Equal(plain.PreferredSize, tagged.PreferredSize);
        // Size 64 is twice the normal 32, so the line must become clearly higher, not just wider.
        Assert.True(large.PreferredSize.X > plain.PreferredSize.X && large.PreferredSize.Y > plain.PreferredSize.Y * 1.5f);
        var colors = sheet.Canvas.Batch(sheet.Camera).Vertices.ToArray().Select(v => v.Color).Distinct();
        Assert.Equal([Color.White, new(1, 0, 0)], colors);
    }

    [Fact]
    public void A_moved_letter_takes_its_outline_along()
    {
        using var sheet = new Sheet();
        var text = AddText(sheet, "ab", 500, 50);
        text.Outline = 3;
        var before = sheet.Canvas.Batch(sheet.Camera).Vertices.ToArray();

        text.MoveLetter(1, Matrix3x2.CreateTranslation(0, 30));
        var after = sheet.Canvas.Batch(sheet.Camera).Vertices.ToArray();

        var moved = Enumerable.Range(0, before.Length).Where(i => before[i].Position.Y + 0.01f < after[i].Position.Y);
        // The batch holds the two letters twice, once for the outline and once for the face, with
        // four corners each. The second letter therefore owns 4 to 7 and 12 to 15, and the first
        // letter's corners must stay.
        Assert.Equal([4, 5, 6, 7, 12, 13, 14, 15], moved);
    }

    [Fact]
    public void Texts_that_share_a_look_change_as_one_and_scale_it_to_their_letters()
    {
        using var sheet = new Sheet();
        var (small, large) = (AddText(sheet, "a", 100, 50), AddText(sheet, "a", 100, 100));
        large.FontSize = small.FontSize * 2;
        var plain = (WidthOf(small), WidthOf(large));

        small.Look = large.Look = new() { Outline = 0.1f, OutlineColor = new(1, 0, 0) };

        // The outline is a share of the font size and widens both sides: 2 * 0.1 * 32 = 6.4 for
        // the small text and 2 * 0.1 * 64 = 12.8 for the large one.
        Assert.Equal(plain.Item1 + 6.4f, WidthOf(small), 2f);
        Assert.Equal(plain.Item2 + 12.8f, WidthOf(large), 2f);

        float WidthOf(Text text)
        {
            (small.Enabled, large.Enabled) = (text == small, text == large);
            var places = sheet.Canvas.Batch(sheet.Camera).Vertices.ToArray().Select(v => sheet.Camera.WorldToScreen(v.Position).X);
            return places.Max() - places.Min();
        }
    }

    [Fact]
    public void A_heart_is_one_letter_a_tab_is_a_blank_and_half_a_sign_harms_nobody()
    {
        using var sheet = new Sheet();

        // The heart consists of two characters, a sign and a mark for its look, but counts as one
        // letter next to the arrow and the blank.
        Assert.Equal(3, AddText(sheet, "→ ❤️", 500, 50).LetterCount);
        // Cutting the face after one character leaves half of a surrogate pair, which must still
        // count as a letter and not throw.
        Assert.Equal(2, AddText(sheet, "🙂"[..1] + "a", 500, 50).LetterCount);
        Assert.Equal(AddText(sheet, "a b", 500, 50).PreferredSize, AddText(sheet, "a\tb", 500, 50).PreferredSize);
    }

    static Text AddText(Sheet sheet, string value, float width, float height)
    {
        // The text is added without Sheet.Add, whose Image would put four more vertices into the
        // batch.
        var text = sheet.Root.AddChild("text", RectTransform.At(0, 0, width, height)).Add<Text>();
        text.Value = value;
        return text;
    }
}
