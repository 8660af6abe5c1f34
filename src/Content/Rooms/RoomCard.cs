/*
 * Builds the sheet that shows a room when a piece of furniture has been won, with its backdrop,
 * texts, progress bar and a button over everything. AddRoomCard creates the parts from back to
 * front and hands those that change later to the RoomItem it returns. Motions supplies the clips
 * for appearing and leaving, which find the room by its child name.
 */
using Game;

namespace Content.Rooms;

/// <summary>The sheet on which a won piece of furniture flies into its room.</summary>
static class RoomCard
{
    /// <summary>Seen from where the lobby sees it.</summary>
    static readonly Quaternion s_view = Quaternion.Inverse(Angles.FromEuler(27, 45, 0));

    /// <summary>Units of the design to one of the room.</summary>
    const float Scale = 47;

    /// <summary>
    /// The card starts hidden, so the caller has to get it activated through the item or its
    /// object. Name, bar and picture have no content of their own until then.
    /// </summary>
    public static RoomItem AddRoomCard(this SceneObject screen)
    {
        var card = screen.AddChild("room card", RectTransform.Filling());
        card.SetActive(false);
        // Over the play table, which has a canvas of its own.
        card.Add<Canvas>(canvas => (canvas._sortsItself, canvas._sortingOrder) = (true, 6));
        // Lets the clips fade the card and all that's in it as one.
        card.Add<CanvasGroup>();
        card.Add<Animator>(animator => animator._controller = Art.Once(Motions));
        card.AddBackdrop(0.82f);
        card.AddFree("glow", RectTransform.At(0, 40, 1300, 1300)).Add<Image>(image => (image._sprite, image._color, image._isTouchable) = (Art.Sprite("glow"), new(0.45f, 0.75f, 1, 0.55f), false));
        // All of it before the sheet, which would cut it.
        var room = card.AddChild("room", new Transform { _position = new(0, -40, -10 * Scale), _rotation = s_view, _scale = new(Scale) });
        var news = card.AddSpot(0, 520);
        var title = news.AddPart("title", 520, 130);
        title.Add<Image>(image => (image._sprite, image._isTouchable) = (Art.Sprite("ribbon"), false));
        title.AddHeadline("A new room!", 52, Paint.Red.Edge(), RectTransform.Filling(70, 36, 70, 14));
        var name = card.AddHeadline("", 52, Paints.Night, RectTransform.At(0, -420, 440, 70));
        var (fill, step) = card.AddSpot(0, -490).AddBar(Paint.Yellow, 380, 50);
        // The bar begins at -190 and this reaches from -266 to -154, so it covers the bar's left
        // end.
        var piece = card.AddSpot(-210, -484).AddChild("piece", RectTransform.At(0, 0, 112, 112));
        piece.Add<Image>(image => (image._sprite, image._isTouchable) = (Art.Sprite("card-yellow"), false));
        var picture = piece.AddChild("picture", RectTransform.Filling(14, 14, 14, 14)).Add<Image>(image => (image._keepsAspect, image._isTouchable) = (true, false));
        // Fills the card and is added after the other images, which take no touches, so a tap
        // anywhere counts.
        var tap = card.AddFree("tap", RectTransform.Filling());
        tap.Add<TouchArea>();
        // A scale of 1 keeps this card-wide button from shrinking when pressed.
        var go = tap.Add<Button>(button => button._pressedScale = 1f);
        tap.AddHeadline("Tap to continue", 40, Paints.Night, RectTransform.At(Alignment.Lower, 0, 90, 500, 60));
        // Over the room.
        var flights = card.AddChild("flights", RectTransform.Filling());
        // Drawn above the rest, but lets touches through to the button.
        flights.Add<Canvas>(canvas => (canvas._sortsItself, canvas._sortingOrder, canvas._receivesTouches) = (true, 1, false));
        return card.Add<RoomItem>(item =>
        {
            (item._lbl_name, item._pb_yellow, item._lbl_step) = (name, fill, step);
            (item._bg_tit, item._lbl_btn_tap, item._flights, item._img_collect) = (title, go, flights.Transform, picture);
            item._unlock_room = room.Add<UIUnlockRoom>(r => r._roomPoint = room.Transform);
        });
    }

    /// <summary>
    /// The room grows from 28.2 to 47, overshooting a little, and must end at the scale AddRoomCard
    /// gave it. Leaving switches the card off at 0.3, just when the fade is done.
    /// </summary>
    static AnimatorController Motions() => new AnimatorController("room card motions").State(new AnimationClip("Appear")
        .Fade("", new(0, 0), new(0.2f, 1))
        .Scale("room", new(0, Scale * 0.6f), new(0.45f, Scale, Ease.OutBack)))
        .On("Leave", new AnimationClip("Leave").Fade("", new(0, 1), new(0.3f, 0)).Show("", new(0, true), new(0.3f, true), new(0.3f, false)));
}
