using Game;

namespace Content;

/// <summary>What a button with a limit says of it.</summary>
static class VideoLimits
{
    /// <summary>Lets a video button tell how many videos its place still offers, and when there are new ones.</summary>
    public static IAPRVButton ShowLimits(this IAPRVButton button)
    {
        var (width, height) = (button.Rect._sizeDelta.X, button.Rect._sizeDelta.Y);
        var left = button.Object.AddCornerNote();
        var wait = button.Object.AddChild("wait", RectTransform.Filling());
        wait.AddSpot(Alignment.Left, height * 0.46f, height * 0.05f).AddPicture("clock", height * 0.55f);
        var tip = AddLine(0.2f, 0.2f);
        var time = AddLine(0.3f, -0.08f);
        (button._objNormal, button._objTime) = (button.Object.Find("face"), wait);
        (button._objLevel, button._lblLevel) = (left.Transform.Parent!.Object, left);
        (button._lblTime, button._lblTimeTip) = (time, tip);
        return button;

        Text AddLine(float size, float y) =>
            wait.AddHeadline("", height * size, Paint.Grey.Edge(), RectTransform.At(height * 0.31f, height * y, width - height * 0.98f, height * size * 1.35f));
    }

    /// <summary>A small dark label on the upper edge of a button.</summary>
    public static Text AddCornerNote(this SceneObject button)
    {
        var note = button.AddFree("note", RectTransform.At(Alignment.UpperRight, 8, 16, 92, 44));
        note.Add<Image>(image => (image._sprite, image._isTouchable) = (Art.Sprite("resource-bar"), false));
        return note.AddHeadline("", 26, Paints.Night, RectTransform.Filling(12, 4, 12, 4));
    }
}
