/*
 * Checks which object hears a touch and in what order the messages come. Each test builds its own
 * Sheet, places objects on it and feeds input in through Sheet or Input.Current; App.Step or
 * App.Run then lets TouchDispatcher.Current deliver it. Input is set first and a step follows, so
 * the number and place of the steps is part of what a test says. The nested components either
 * write down the calls they get or cancel all touches from inside a call, and Bring sets up the
 * states for the theory about a button that must not react.
 */
namespace Tests;

public class TouchTests
{
    [Fact]
    public void A_double_click_never_reaches_what_the_first_click_uncovers()
    {
        using var sheet = new Sheet();
        var clicks = 0;
        var below = sheet.Add("below", 0, 0, 200, 200);
        below.Add<Button>().Clicked.Add(() => clicks++);
        var window = sheet.Add("window", 0, 0, 300, 300);
        window.Add<Button>().Clicked.Add(window.Destroy);

        sheet.Tap(window);
        // Nor does a third or a fourth one.
        for (var haste = 0; haste < 3; haste++)
        {
            sheet.App.Run(0.15f);
            sheet.Tap(below);
        }
        Assert.Equal((true, 0), (window.IsDestroyed, clicks));
        // With the button hidden nothing lies under the pointer, yet the press still counts as one
        // on the interface. Otherwise a hasty click could fall through to the world. After 0.3 s
        // of rest that ends.
        below.SetActive(false);
        Input.Current.Press();
        sheet.App.Step();
        Assert.True(TouchDispatcher.Current.IsOverInterface);
        Input.Current.Release();
        sheet.App.Run(0.3f);
        Assert.False(TouchDispatcher.Current.IsOverInterface);
        below.SetActive(true);
        // Two quick taps on a button that uncovers nothing must both count, so the guard may not
        // act on speed alone.
        sheet.Tap(below);
        sheet.Tap(below);
        Assert.Equal(2, clicks);

        // Who goes on and on means what they see.
        sheet.App.Run(0.3f);
        window = sheet.Add("window", 0, 0, 300, 300);
        window.Add<Button>().Clicked.Add(window.Destroy);
        sheet.Tap(window);
        // Twelve taps at 0.1 s are each too quick to end the wait by a pause, so only a limit on
        // its prolonging lets some through. The test leaves open how many, and asks just that the
        // count has moved on from 2.
        for (var haste = 0; haste < 12; haste++)
        {
            sheet.App.Run(0.1f);
            sheet.Tap(below);
        }
        Assert.NotEqual(2, clicks);
    }

    [Fact]
    public void The_uppermost_thing_gets_the_click_and_hands_on_what_it_does_not_handle()
    {
        using var sheet = new Sheet();
        var clicks = new List<string>();
        var below = AddButton("below", 0, 0, 300, 300);
        var above = AddButton("above", 0, 0, 100, 100);
        var label = sheet.Add("label", 0, 0, 50, 50, above);

        // The label has no click handler, so the click climbs to its parent, the button "above".
        sheet.Tap(label);
        above.SetActive(false);
        // Hiding "above" uncovers "below" just after a click. Without this pause the next tap
        // could be swallowed as the second half of a double click.
        sheet.App.Run(0.3f);
        sheet.Tap(below);
        above.SetActive(true);
        // Both images must let touches pass. If the label stayed touchable, it would catch the tap
        // and hand it to its parent "above" again.
        above.Get<Image>()!.IsTouchable = false;
        label.Get<Image>()!.IsTouchable = false;
        sheet.Tap(above);

        Assert.Equal(["above", "below", "below"], clicks);
        Assert.Empty(sheet.Log);

        SceneObject AddButton(string name, float x, float y, float width, float height)
        {
            var item = sheet.Add(name, x, y, width, height);
            item.Add<Button>().Clicked.Add(() => clicks.Add(name));
            return item;
        }
    }

    [Theory]
    [InlineData("switched off")]
    [InlineData("in a locked group")]
    [InlineData("in a group that lets touches through")]
    [InlineData("while the dispatcher is off")]
    [InlineData("below a window")]
    [InlineData("below a canvas of higher order")]
    [InlineData("cut off by a mask")]
    [InlineData("on an inner canvas that takes no touches")]
    public void A_button_does_nothing(string state)
    {
        using var sheet = new Sheet();
        var item = sheet.Add("button", 0, 0, 100, 100);
        var clicks = 0;
        item.Add<Button>().Clicked.Add(() => clicks++);
        // This tap proves that the button works at all. Without it, a button that is out of reach
        // for some other reason would pass every state.
        sheet.Tap(item);
        Assert.Equal(1, clicks);

        Bring(sheet, item, state);
        sheet.Tap(item);
        Assert.Equal(1, clicks);
    }

    [Fact]
    public void A_press_that_leaves_the_button_is_no_click_and_both_ends_are_heard()
    {
        using var sheet = new Sheet();
        var item = sheet.Add("item", 0, 0, 100, 100);
        var listener = item.Add<Listener>();

        sheet.Tap(item);
        Assert.Equal(["enter", "press", "release", "click"], listener.Heard);
        listener.Heard.Clear();

        // The first of the two steps moves 100 units and the button ends 50 from its middle, so
        // "exit" comes before "begin". There is no second "enter", since the mouse still rested on
        // the item after the tap, and no "click" after the release.
        sheet.Drag(item, new(200, 0), steps: 2);
        Assert.Equal(["press", "exit", "begin", "drag", "drag", "release", "end"], listener.Heard);
    }

    [Fact]
    public void What_is_hidden_below_the_mouse_hears_that_it_left()
    {
        using var sheet = new Sheet();
        var item = sheet.Add("item", 0, 0, 100, 100);
        var listener = item.Add<Listener>();
        sheet.App.Step();
        Input.Current.Move(sheet.PixelOf(item));
        sheet.App.Step();
        // The mouse does not move again, so the step itself has to notice that the object below
        // the pointer has gone.
        item.SetActive(false);
        sheet.App.Step();
        Assert.Equal(["enter", "exit"], listener.Heard);
    }

    [Fact]
    public void A_button_that_gives_way_stays_below_a_finger_at_its_edge()
    {
        using var sheet = new Sheet();
        var button = sheet.Add("button", 0, 0, 100, 100).Add<Button>();
        var clicks = 0;
        button.Clicked.Add(() => clicks++);
        sheet.App.Step();
        // The button reaches 50 units from its middle, and the pointer sits at 49. A pressed
        // button shrinks, so a shrink of little more than 2% would already draw its edge past the
        // pointer. The 0.2 s give it time to do so, and the release must still be a click.
        Input.Current.Move(sheet.PixelOf(button.Object) + new Vector2(49, 0));
        Input.Current.Press();
        sheet.App.Run(0.2f);
        Input.Current.Release();
        sheet.App.Step();
        Assert.Equal(1, clicks);
    }

    [Fact]
    public void Whoever_hears_of_a_touch_may_end_it()
    {
        using var sheet = new Sheet();
        var panel = sheet.Add("panel", 0, 0, 200, 200);
        panel.Add<Breaker>();
        var listener = sheet.Add("item", 0, 0, 100, 100, panel).Add<Listener>();
        sheet.App.Step();
        Input.Current.PutFinger(1, sheet.PixelOf(listener.Object));
        // The finger leaves the panel and the item together, and Breaker cancels all touches from
        // within the panel's OnExit, while the dispatcher is still handing out messages. The item
        // must still hear one release and one exit, neither missing nor doubled.
        Input.Current.MoveFinger(1, Vector2.One);
        sheet.App.Step();
        sheet.App.Step();
        Assert.Equal(["enter", "press", "release", "exit"], listener.Heard);
        Assert.Empty(sheet.Log);
        Input.Current.LiftFinger(1);
        sheet.App.Step();

        // Nothing stays pressed that was touched when the last selection ended all.
        var next = sheet.Add("next", 0, 300, 100, 100).Add<Listener>();
        // The tap selects the panel. Touching "next" then deselects it, and Breaker's OnDeselect
        // cancels everything in the middle of that new touch, so its press may not be delivered
        // afterwards.
        sheet.Tap(panel);
        sheet.Tap(next.Object);
        Assert.DoesNotContain("press", next.Heard);
    }

    [Theory]
    [InlineData("that is off")]
    [InlineData("that draws into a texture")]
    public void What_only_a_camera_shows_catches_no_touches(string which)
    {
        using var sheet = new Sheet();
        var camera = new SceneObject("other").Add<Camera>(c => c._isOrthographic = true);
        // Order 5 puts this canvas and its cover in front of the item. The tap can reach the item
        // only if the dispatcher passes over canvases whose camera does not draw to the screen.
        var window = new SceneObject("window", new RectTransform()).Add<Canvas>(c => (c._camera, c._sortingOrder) = (camera, 5));
        sheet.Add("cover", 0, 0, 500, 500, window.Object);
        var listener = sheet.Add("item", 0, 0, 100, 100).Add<Listener>();
        if (which == "that is off")
            camera.Enabled = false;
        else
            camera.Target = Texture.Target("photo", 750, 1334);
        sheet.Tap(listener.Object);
        Assert.Contains("click", listener.Heard);
    }

    [Fact]
    public void What_is_dropped_is_heard_of_by_the_thing_below_unless_the_drag_was_broken_off()
    {
        using var sheet = new Sheet();
        var slot = sheet.Add("slot", 0, 300, 200, 200);
        // The picture covers the place of the drop but takes no drops itself, so the message has
        // to climb to the slot, its parent.
        sheet.Add("picture", 0, 0, 100, 100, slot);
        var item = sheet.Add("item", 0, 0, 100, 100);
        var listener = item.Add<Listener>();
        // Slot and listener write into one list, which makes the order of calls across the two
        // objects visible: the drop is heard between "release" and "end".
        slot.Add<Slot>().Heard = listener.Heard;

        sheet.Drag(item, new(0, 300), steps: 1);
        Assert.Equal(["release", "item dropped", "end"], listener.Heard.TakeLast(3));
        listener.Heard.Clear();

        // Canceller breaks the drag off during OnDrag. The item still hears its release and its
        // end, but the slot gets no drop.
        item.Add<Canceller>();
        sheet.Drag(item, new(0, 300), steps: 1);
        Assert.Equal(["release", "end"], listener.Heard.TakeLast(2));
    }

    [Fact]
    public void A_thing_in_the_world_is_touched_where_no_interface_lies_above_it()
    {
        using var sheet = new Sheet();
        var eye = new SceneObject("eye").Add<Camera>(c => c._depth = -1);
        eye.Object.Add<WorldTouches>();
        eye.Transform.Position = new(0, 0, -10);
        var ball = Forms.Box("ball", Vector3.Zero, new(4));
        var listener = ball.Add<Listener>();
        var seen = eye.WorldToScreen(Vector3.Zero);
        var start = new Vector2(seen.X, seen.Y);
        sheet.App.Step();

        Drag(new(300, 300));
        Assert.Equal(["enter", "press", "exit", "begin", "drag", "release", "end"], listener.Heard);
        // The ball was touched here a moment ago, yet it belongs to the world, so the place does
        // not count as interface.
        Assert.False(TouchDispatcher.Current.IsInterfaceAt(start));
        listener.Heard.Clear();
        // A way of zero turns the same three steps into a click. "enter" comes again because the
        // first drag ended away from the ball.
        Drag(Vector2.Zero);
        Assert.Equal(["enter", "press", "release", "click"], listener.Heard);
        listener.Heard.Clear();

        // The window now covers the ball, which hears only that the pointer left it; the press
        // itself must not get through.
        sheet.Add("window", 0, 0, 100, 100);
        Drag(Vector2.Zero);
        Assert.Equal(["exit"], listener.Heard);

        // Spends one step each on press, move and release, so that a drag that goes anywhere
        // yields exactly one "drag".
        void Drag(Vector2 way)
        {
            Input.Current.Move(start);
            Input.Current.Press();
            sheet.App.Step();
            Input.Current.Move(start + way);
            sheet.App.Step();
            Input.Current.Release();
            sheet.App.Step();
        }
    }

    [Fact]
    public void The_pointer_is_over_the_interface_only_where_something_catches_touches()
    {
        using var sheet = new Sheet();
        sheet.Add("bar", 0, 600, 750, 100);
        sheet.App.Step();

        // The bar's middle lies 600 above that of the sheet. On a screen 1334 high that is 667 +
        // 600 = 1267, while 600 lies 67 below the middle, where nothing catches touches.
        Assert.True(TouchDispatcher.Current.IsInterfaceAt(new(375, 1267)));
        Assert.False(TouchDispatcher.Current.IsInterfaceAt(new(375, 600)));
    }

    [Fact]
    public void A_resting_mouse_comes_over_what_a_closed_window_uncovers()
    {
        using var sheet = new Sheet();
        var below = sheet.Add("below", 0, 0, 100, 100).Add<Listener>();
        var window = sheet.Add("window", 0, 0, 400, 400);
        sheet.App.Step();
        Input.Current.Move(sheet.PixelOf(window));
        sheet.App.Step();
        Assert.Empty(below.Heard);
        // The mouse stays where it is; closing the window alone must bring the "enter", without
        // waiting for a movement.
        window.SetActive(false);
        sheet.App.Step();
        Assert.Equal(["enter"], below.Heard);
    }

    /// <summary>
    /// Puts the button, or what surrounds it, into the named state. A name without a case changes
    /// nothing, so the button would be clicked again and the theory would fail with 2 instead of
    /// passing unnoticed.
    /// </summary>
    static void Bring(Sheet sheet, SceneObject item, string state)
    {
        switch (state)
        {
            case "switched off":
                item.Get<Button>()!.Interactable = false;
                break;
            case "in a locked group":
                sheet.Root.Add<CanvasGroup>().Interactable = false;
                break;
            case "in a group that lets touches through":
                sheet.Root.Add<CanvasGroup>().BlocksTouches = false;
                break;
            case "while the dispatcher is off":
                TouchDispatcher.Current.Enabled = false;
                break;
            case "below a window":
                sheet.Add("window", 0, 0, 400, 400);
                break;
            case "below a canvas of higher order":
                var layer = sheet.Root.AddChild("layer", RectTransform.Filling());
                // As the first sibling the layer would lie below the button by the order of the
                // tree, so only its sorting order of 5 can put it on top.
                layer.Transform.SiblingIndex = 0;
                layer.Add<Canvas>(c => (c._sortsItself, c._sortingOrder) = (true, 5));
                layer.Add<TouchArea>();
                break;
            case "on an inner canvas that takes no touches":
                item.Add<Canvas>().ReceivesTouches = false;
                break;
            case "cut off by a mask":
                // The mask covers 250 to 350 on both axes and the button -50 to 50, so nothing of
                // it is left to touch. This counts on SetParent keeping the button in its place;
                // moved along into the mask, it would be clicked.
                var window = sheet.Root.AddChild("window", RectTransform.At(300, 300, 100, 100));
                window.Add<Mask>();
                item.Transform.SetParent(window.Transform);
                break;
        }
    }

    sealed class Slot : Component, IDropTarget
    {
        public List<string> Heard { get; set; } = [];

        public void OnDrop(Pointer pointer) => Heard.Add($"{pointer.Dragged?.Name} dropped");
    }

    /// <summary>
    /// Implements only the calls it needs, as the interfaces have default bodies for the rest. It
    /// calls back into the dispatcher during a delivery, which is the hard case for the lists that
    /// the dispatcher walks through.
    /// </summary>
    sealed class Breaker : Component, IHoverable, ISelectable
    {
        public void OnExit(Pointer pointer) => TouchDispatcher.Current.CancelAll();
        public void OnDeselect() => TouchDispatcher.Current.CancelAll();
    }

    sealed class Canceller : Component, IDraggable
    {
        public void OnDrag(Pointer pointer) => TouchDispatcher.Current.CancelAll();
    }

    sealed class Listener : Component, IClickable, IPressable, IHoverable, IDraggable
    {
        public List<string> Heard { get; } = [];

        public void OnClick(Pointer pointer) => Heard.Add("click");
        public void OnPress(Pointer pointer) => Heard.Add("press");
        public void OnRelease(Pointer pointer) => Heard.Add("release");
        public void OnEnter(Pointer pointer) => Heard.Add("enter");
        public void OnExit(Pointer pointer) => Heard.Add("exit");
        public void OnBeginDrag(Pointer pointer) => Heard.Add("begin");
        public void OnDrag(Pointer pointer) => Heard.Add("drag");
        public void OnEndDrag(Pointer pointer) => Heard.Add("end");
    }
}
