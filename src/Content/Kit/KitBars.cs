/*
 * Builds two kinds of progress bar on one shared base. AddTrack draws the track and a fill that
 * starts with no width; AddCountingBar lays a text over it, AddSteppedBar a row of dividers, and
 * both give the fill to a bar component that sits on the track. The component also gets the fill's
 * full width, which is the track's less 7 units at each end: 480 leaves 466.
 */
using Kit;

namespace Content;

/// <summary>Bars that fill by themselves when they are told how far.</summary>
static class KitBars
{
    /// <summary>With the amount on it.</summary>
    public static ProgressBarWithText AddCountingBar(this SceneObject parent, Paint paint = Paint.Green, float width = 480, float height = 46)
    {
        var (track, fill) = parent.AddTrack(paint, width, height);
        var amount = track.AddHeadline("", height * 0.6f, Paints.Night, RectTransform.Filling(16, 2, 16, 0));
        return track.Add<ProgressBarWithText>(bar => (bar._width, bar._fill, bar._amount) = (width - 14, fill, amount));
    }

    /// <summary>In equal steps.</summary>
    public static SegmentedProgressBar AddSteppedBar(this SceneObject parent, Paint paint = Paint.Green, float width = 480, float height = 46)
    {
        var (track, fill) = parent.AddTrack(paint, width, height);
        var dividers = track.AddChild("dividers", RectTransform.Filling(7, 8, 7, 6));
        // The row sizes its children and spreads them over its whole width, so the 10 by 10 that a
        // step is made with doesn't last.
        dividers.Add<RowLayout>(row => (row._sizesWidth, row._sizesHeight, row._spreadsWidth, row._spreadsHeight) = (true, true, true, true));
        return track.Add<SegmentedProgressBar>(bar =>
        {
            (bar._width, bar._fill, bar._dividersParent) = (width - 14, fill, dividers.Transform);
            (bar._startDividerPrefab, bar._middleDividerPrefab, bar._endDividerPrefab) = (AddStep(true), AddStep(true), AddStep(false));
        });

        // The last step ends with the bar. The lines are short: beside words of the bar's full height they'd read as a letter.
        SceneObject AddStep(bool hasLine)
        {
            // Samples hang on the track and not in the row, and are switched off, so they take no
            // room among the dividers.
            var step = track.AddChild("step", RectTransform.At(0, 0, 10, 10));
            if (hasLine)
                step.AddChild("line", RectTransform.At(Alignment.LowerRight, 2, 5, 4, 10)).Add<Image>(line =>
                    (line._color, line._isTouchable) = (Color.White.WithAlpha(0.6f), false));
            step.SetActive(false);
            return step;
        }
    }

    static (SceneObject Track, RectTransform Fill) AddTrack(this SceneObject parent, Paint paint, float width, float height)
    {
        var track = parent.AddPart("bar", width, height);
        track.Add<Image>(image => image._sprite = Art.Sprite("bar-track"));
        // Anchors and pivot are at the left edge, so a growing width reaches only to the right.
        // The height follows the track: 46 - 16 = 30, and moved up by 1 that leaves 9 below and 7
        // above.
        var fill = track.AddChild("fill", new RectTransform
        {
            _anchorMin = new(0, 0), _anchorMax = new(0, 1), _pivot = new(0, 0.5f), _anchoredPosition = new(7, 1), _sizeDelta = new(0, -16),
        });
        fill.Add<Image>(image => (image._sprite, image._isTouchable) = (Art.Sprite(paint.Of("bar-fill")), false));
        return (track, (RectTransform)fill.Transform);
    }
}
