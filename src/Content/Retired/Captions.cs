/*
 * Builds a caption with light rays, one picture object for each given pair and a single headline
 * for the words, and hands them to a ResultCaption.
 */
using Game;

namespace Content;

/// <summary>A word about how a level went, with a picture of its own.</summary>
static class Captions
{
    public static ResultCaption AddCaption(this SceneObject stage, Color light, params (string Words, string Picture)[] captions)
    {
        var place = stage.AddPart("caption", 640, 430);
        place.AddSpot(0, 60).AddRays(1100, light);
        // Pictures and words keep the order of the arguments, so one index finds both.
        var pictures = captions.Select(caption => place.AddSpot(0, 60).AddPicture(caption.Picture, 280).Object).ToArray();
        var words = place.AddHeadline("", 76, Paints.Night, RectTransform.At(0, -160, 640, 104));
        return place.Add<ResultCaption>(caption => (caption._words, caption._captions, caption._pictures) = (words, [.. captions.Select(static caption => caption.Words)], pictures));
    }
}
