/*
 * Checks the effects that change a label over time: a number counting to its end, a text typed
 * letter by letter, and short colour signs turned into tags. A test adds the effect to the shared
 * label, steps the app frame by frame and collects what the label shows and which callbacks have
 * come.
 */
using Toolbox;

namespace Tests;

public sealed class TextEffectTests : IDisposable
{
    readonly Sheet _sheet = new();
    readonly Text _label;

    public TextEffectTests() => _label = _sheet.Root.AddChild("label", RectTransform.At(0, 0, 300, 50)).Add<Text>();

    public void Dispose() => _sheet.Dispose();

    /// <summary>
    /// Four steps from 0 to 10 are 2.5 each and are shown without their fraction: 2, 5, 7, 10. No
    /// steps at all means the end value at once.
    /// </summary>
    [Theory]
    [InlineData(4f, 0, 10, "2 5 7 10 ")]
    [InlineData(0f, 0, 10, "10 ")]
    [InlineData(3f, 3, 0, "2 1 0 ")]
    public void A_number_comes_in_even_steps_and_tells_its_end(float steps, int from, int to, string shown)
    {
        var (seen, ends) = ("", 0);
        var change = _label.Object.Add<ZynTextChange>(c => (c.changeSpeed, c.changeTime) = (steps, 0.1f));
        change.UpdateTextValue(from, to, () => ends++);
        // A value is noted when it differs from the last one. The blanks around it keep a 0 from
        // being found at the end of 10, and the second comparison serves the first entry, which
        // has no blank before it.
        for (var i = 0; i < 40; i++, _sheet.App.Step())
            if (!seen.EndsWith($" {_label.Value} ", StringComparison.Ordinal) && seen != $"{_label.Value} ")
                seen += $"{_label.Value} ";
        Assert.Equal((shown, 1), (seen, ends));
    }

    [Fact]
    public void A_count_that_is_broken_off_tells_its_end_as_well()
    {
        var ends = "";
        var change = _label.Object.Add<ZynTextChange>(c => (c.changeSpeed, c.changeTime) = (4f, 0.1f));
        change.UpdateTextValue(0, 10, () => ends += "first ");
        _sheet.App.Run(0.2f);
        change.UpdateTextValue(10, 20, () => ends += "second ");
        // Starting a new count ends the running one and calls its callback at once.
        Assert.Equal("first ", ends);
        _label.Object.Destroy();
        _sheet.App.Run(1f);
        Assert.Equal("first second ", ends);
    }

    [Fact]
    public void A_text_is_written_letter_by_letter_and_its_tags_stay_unseen()
    {
        _label.Value = "Get <color=#4eff00>two</color>\nboxes";
        var (told, letters) = ("", 0);
        var writer = _label.Object.Add<ZynTypewriterEffect>(w => w.charsPerSecond = 10);
        (writer.OnEffectStart, writer.OnEffectEnd, writer.OnUpDate) = (() => told += "start ", () => told += "end", () => letters++);
        // A listener that throws must stop neither the typing nor the other callbacks.
        writer.CustomEvt.Add(() => throw new InvalidOperationException("A listener fails."));
        var lengths = new List<int>();
        _sheet.App.Step();
        Assert.Equal("", _label.Value);
        for (var i = 0; i < 300 && !told.EndsWith("end", StringComparison.Ordinal); i++, _sheet.App.Step())
        {
            // A tag has to appear whole: once there is a '<', the complete opening tag must be
            // there.
            Assert.False(_label.Value.Contains('<') && !_label.Value.Contains("<color=#4eff00>"));
            lengths.Add(_label.LetterCount);
        }
        Assert.Equal("start end", told);
        Assert.Equal(lengths.Order(), lengths);
        Assert.Equal(("Get <color=#4eff00>two</color>\nboxes", 34), (_label.Value, letters));
        // Tags and line break count as typed: 36 characters at ten a second take 3.6 seconds, at
        // 60 frames each.
        Assert.Equal(3.6f, lengths.Count / 60f, 0.1f);
    }

    /// <summary>
    /// A known sign closes the colour before it, and the end of the text closes the last one.
    /// Unknown signs stay as written.
    /// </summary>
    [Theory]
    [InlineData("No colours: #X #5 # #", "No colours: #X #5 # #")]
    [InlineData("Win #Gtwo#W boxes", "Win <color=#4eff00>two</color><color=#ffffff> boxes</color>")]
    [InlineData("#R#R", "<color=#e83828></color><color=#e83828></color>")]
    public void Short_signs_become_colours(string written, string read) => Assert.Equal(read, _label.Fix(written));
}
