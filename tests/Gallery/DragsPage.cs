/*
 * Builds a popup with four things to drag and wires them up. Build first puts together a window
 * from cards: a coin with its bank, a turning model, a joystick with a rocket, and a sticker with
 * corner buttons. A copy of that window goes to the high layer, and Connect then attaches the
 * handlers to the components found in the copy. The light is added on its own, outside the window.
 */
using Content;
using Content.Boards;
using Runtime;
using Toolbox;

namespace Gallery;

/// <summary>What the finger drags: a coin into a bank, a model, a sticker, and a joystick that steers.</summary>
static class DragsPage
{
    public static void Build(Stage stage) => WindowsPage.Open(stage, () =>
    {
        var window = WindowFrame.Popup("drags");
        window.AddBackdrop(0.5f);
        var panel = window.AddPanel(660);
        panel.AddRibbon("Drag me!", Paint.Blue);
        AddBank(panel.AddCard(560, 190, "card-yellow").AddRow(150, 150), window);
        var row = panel.AddRow(270, 20);
        AddModel(row.AddCard(270, 270));
        AddJoystick(row.AddCard(270, 270));
        AddSticker(panel.AddCard(560, 330, "card-blue"));
        var shown = window.Copy(UIRoot2d.Instance!.GetLayer(UILayer.HighLayer));
        Connect(shown);
        new SceneObject("light", new Transform { _rotation = Angles.Look(new(0.4f, -0.75f, 0.85f), Vector3.UnitY) }).Add<Light>();
    });

    static void AddBank(SceneObject row, SceneObject window)
    {
        var coin = row.AddPicture("coin", 110);
        coin._isTouchable = true;
        // What travels with the finger is made from this dormant object, a little larger than the
        // coin in the row (130 against 110). The window is its container, so it isn't tied to the
        // row.
        var copy = SceneObject.Dormant("copy", RectTransform.At(0, 0, 130, 130));
        copy.Layer = UIRoot2d.RenderLayer;
        copy.Add<Image>(image => image._sprite = Art.Sprite("coin"));
        coin.Object.Add<ZynDragable>(drag => (drag.copyPrefab, drag.container) = (copy, window.Transform));
        var bank = row.AddPicture("piggy-bank", 150);
        bank._isTouchable = true;
        bank.Object.Add<ZynDropable>();
        bank.Object.AddBadge("0");
    }

    static void AddModel(SceneObject view)
    {
        // The shadow is not touchable, so it doesn't take the drag that is meant for the model.
        view.AddSpot(0, 0).AddChild("shadow", RectTransform.At(0, -100, 180, 36)).Add<Image>(image => (image._sprite, image._isTouchable) = (Art.Sprite("shadow-round"), false));
        // Before the card, or it would hide what turns behind it.
        var hammer = view.AddSpot(0, 0).AddChild("hammer", new Transform { _position = new(0, 0, -250), _scale = new(110), _rotation = Angles.FromEuler(0, 200, 30) });
        hammer.Add<MeshRenderer>(r => (r._mesh, r._materials) = (Art.Mesh("hammer"), [Art.Once(BoardParts.Plastic)]));
        view.Add<ZynRawImgRefObj>(picture => picture.bindObj = hammer);
    }

    static void AddJoystick(SceneObject card)
    {
        // The rocket's spot must stay the first child of the card, since Connect finds it by
        // position. Its height of 70 is also the resting height in Steer.
        card.AddSpot(0, 70).AddPicture("rocket", 90);
        var ground = card.AddFree("ground", RectTransform.At(0, -40, 150, 150));
        ground.Add<Image>(image => (image._sprite, image._color) = (Art.Sprite("white-circle"), new(0.15f, 0.25f, 0.5f, 0.35f)));
        var knob = ground.AddChild("knob", RectTransform.At(0, 0, 80, 85));
        knob.Add<Image>(image => image._sprite = Art.Sprite("button-round-blue"));
        knob.Add<ZynJoystick>(stick => stick.bg = (RectTransform)ground.Transform);
    }

    static void AddSticker(SceneObject card)
    {
        var sticker = card.AddFree("sticker", RectTransform.At(0, 0, 190, 190));
        sticker.Add<RawImage>(image => (image._texture, image._part) = (Art.Sprite("avatar-fox").Texture, Art.Sprite("avatar-fox").Uv));
        // An invisible image over the whole sticker catches the drag. The corners are added after
        // it and so lie above it, where they can still be tapped.
        var handle = sticker.AddChild("drag", RectTransform.Filling()).Add<Image>(image => image._color = Color.Clear);
        var (remove, sure, zoom) = (Corner("sign-close", Paint.Red, Alignment.UpperLeft), Corner("sign-check", Paint.Green, Alignment.UpperRight), Corner("sign-refresh", Paint.Blue, Alignment.LowerRight));
        sticker.Add<VoskImage>(editor => (editor._img_drag, editor._img_remove, editor._img_sure, editor._img_zoom) = (handle, remove, sure, zoom));

        // Makes one round button on a corner of the sticker. The pivot in the middle centres it on
        // that corner. The sign ignores touches, so that the button's own image gets them.
        Image Corner(string sign, Paint paint, Alignment place)
        {
            var corner = sticker.AddChild(sign, RectTransform.At(place, 0, 0, 60, 64));
            ((RectTransform)corner.Transform)._pivot = new(0.5f);
            corner.AddChild("sign", RectTransform.At(0, 2, 38, 38)).Add<Image>(image => (image._sprite, image._isTouchable) = (Art.Sprite(sign), false));
            return corner.Add<Image>(image => image._sprite = Art.Sprite(paint.Of("button-round")));
        }
    }

    /// <summary>
    /// Expects the copy on the layer and not the window it was made from, as the handlers have to
    /// sit on what the player touches.
    /// </summary>
    static void Connect(SceneObject shown)
    {
        // The count lives in this local, which the drop handler captures, so each opening of the
        // page starts at 0.
        var (bank, coins) = (shown.GetInChildren<ZynDropable>()!, 0);
        bank.enterHandler = _ => bank.Transform.ScaleTo(1.15f, 0.1f);
        bank.exitHandler = _ => bank.Transform.ScaleTo(1f, 0.1f);
        // A drop also undoes the growth from entering, and then writes the new count on the badge.
        bank.dropHandler = _ =>
        {
            bank.Transform.ScaleTo(1f, 0.3f).Eased(Ease.OutBack);
            bank.Object.GetInChildren<Text>()!.Value = $"{++coins}";
        };
        var sticker = shown.GetInChildren<VoskImage>()!;
        // Removing and confirming end alike: after 0.6 seconds the sticker is switched on and
        // reset, so the demo can be repeated.
        sticker.OnRemove = sticker.OnSure = () => Motion.After(0.6f, () =>
        {
            sticker.Object.SetActive(true);
            sticker.Reset();
        });
        var stick = shown.GetInChildren<ZynJoystick>()!;
        // From the stick up to the ground, up to the card, then down to the card's first child,
        // which is the spot that holds the rocket.
        var rocket = stick.Transform.Parent!.Parent!.Children[0];
        stick.OnJoyStickTouchMove += Steer;
        stick.OnJoyStickTouchEnd += () => Steer(Vector2.Zero);

        // Pushed fully right, (1, 0) gives position (70, 70) and a tilt of -40; fully up, (0, 1)
        // gives height 100. Zero, sent when the touch ends, puts the rocket back at (0, 70),
        // upright.
        void Steer(Vector2 axis) => (rocket.LocalPosition, rocket.LocalAngles) = (new(axis.X * 70, 70 + axis.Y * 30, 0), new(0, 0, axis.X * -40));
    }
}
