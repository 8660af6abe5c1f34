using Game;
using Runtime;

namespace Content;

/// <summary>What the player presses.</summary>
static class Buttons
{
    /// <summary>A button with a label, and a picture before it if one is named. Green ones take coins.</summary>
    public static Button AddButton(this SceneObject parent, string label, Paint paint = Paint.Green, string? icon = null, float width = 250, float height = 108) =>
        parent.AddButtonFace(label, paint, icon, width, height).AddClick();

    /// <summary>A button that shows a video and then gives something. Players know it by its colour.</summary>
    /// <param name="placement">Names the button's place in the game to the publisher.</param>
    public static IAPRVButton AddVideoButton(this SceneObject parent, string label, string placement, float width = 300, float height = 108)
    {
        var face = parent.AddButtonFace(label, Paint.Yellow, "sign-video", width, height);
        face.Add<VsqPurchaseInfo>();
        return face.AddClick<IAPRVButton>(button => button._placement = placement).ShowLimits();
    }

    /// <summary>A round button with a sign on it.</summary>
    public static Button AddRoundButton(this SceneObject parent, string sign, Paint paint = Paint.Blue, float size = 84) =>
        parent.AddPart("button", size, size * 1.06f).MakeRound(sign, paint);

    /// <summary>Says on a corner of something that it costs a video.</summary>
    public static SceneObject AddVideoMark(this SceneObject owner, RectTransform place)
    {
        var mark = owner.AddFree("mark", place);
        mark.Add<Image>(image => (image._sprite, image._isTouchable) = (Art.Sprite("button-round-yellow"), false));
        mark.AddSpot(0, 2).AddPicture("sign-video", place._sizeDelta.X * 0.7f);
        return mark;
    }

    /// <summary>The text on a button.</summary>
    public static Text Label(this Button button) => button.Object.GetInChildren<Text>(includeInactive: true)!;

    /// <summary>How a button looks while it shows a video, if it doesn't always.</summary>
    public static Sprite VideoFace(this Button button) => Face(Paint.Yellow, ((RectTransform)button.Transform)._sizeDelta.Y);

    /// <summary>The picture on a button.</summary>
    public static Image? Icon(this Button button) => button.Object.GetAllInChildren<Image>(includeInactive: true).ElementAtOrDefault(1);

    internal static Button MakeRound(this SceneObject item, string sign, Paint paint)
    {
        item.Add<Image>(image => image._sprite = Art.Sprite(paint.Of("button-round")));
        var size = ((RectTransform)item.Transform)._sizeDelta.X;
        item.AddChild("sign", RectTransform.At(0, size * 0.035f, size * 0.64f, size * 0.64f)).Add<Image>(image => image._sprite = Art.Sprite(sign));
        return item.AddClick();
    }

    internal static Button AddClick(this SceneObject item) => item.AddClick<Button>();

    static T AddClick<T>(this SceneObject item, Action<T>? setup = null) where T : Button, new()
    {
        item.Add<ZynAudio>(audio => audio._clip = Art.Clip("menu"));
        return item.Add(setup);
    }

    static Sprite Face(Paint paint, float height) => Art.Sprite(paint.Of(height < 100 ? "button-small" : "button"));

    static SceneObject AddButtonFace(this SceneObject parent, string label, Paint paint, string? icon, float width, float height)
    {
        var button = parent.AddPart("button", width, height);
        button.Add<Image>(image => image._sprite = Face(paint, height));
        var face = button.AddChild("face", RectTransform.Filling(height * 0.18f, height * 0.2f, height * 0.18f, height * 0.08f));
        face.Add<RowLayout>(row => (row._spacing, row._sizesWidth, row._childAlignment) = (height * 0.08f, true, Alignment.Center));
        if (icon != null)
            face.AddPicture(icon, height * 0.58f).Object.Get<LayoutElement>()!._minimum = new(height * 0.58f);
        var text = face.AddHeadline(label, height * 0.37f, paint.Edge(), RectTransform.At(0, 0, 100, height * 0.6f));
        text.Object.Add<LayoutElement>(element => element._minimum = Vector2.Zero);
        return button;
    }
}
