/*
 * Checks things that are dragged: a copy dropped on a target, an object of the world, a model spun
 * through a picture, a joystick, and stickers on the interface and in the world. Most tests move a
 * pointer over a Sheet, whose pixels match the units of the interface one to one, so a drag of 400
 * shifts an item by 400. The test of the world object calls the drag handlers directly, and the
 * world sticker has its own Drag, because its places are points seen through a camera. Expected
 * values are worked out from the drag's length and direction.
 */
using Toolbox;

namespace Tests;

public sealed class DragWidgetTests : IDisposable
{
    readonly Sheet _sheet = new();

    public void Dispose() => _sheet.Dispose();

    [Fact]
    public void A_copy_follows_the_finger_and_the_target_hears_what_was_dropped()
    {
        var (item, target) = (_sheet.Add("item", -200, 0, 100, 100), _sheet.Add("target", 200, 0, 100, 100));
        var template = SceneObject.Dormant("copy", RectTransform.At(0, 0, 100, 100));
        template.Add<Image>();
        var dragged = item.Add<ZynDragable>(d => d.container = _sheet.Root.Transform);
        var place = target.Add<ZynDropable>();
        var (told, copy) = (new List<string>(), (SceneObject?)null);
        dragged.beginHandler = shown => copy = shown;
        dragged.endHandler = shown => told.Add($"end at {MathF.Round(shown.Transform.LocalPosition.X)}");
        (place.enterHandler, place.exitHandler, place.dropHandler) = (on => told.Add($"{on.Name} comes"), on => told.Add($"{on.Name} leaves"), on => told.Add($"{on.Name} dropped"));

        // Without a prefab there is nothing to copy, so neither the begin nor the end handler may
        // be called. The target may still have spoken, hence the list is cleared before the real
        // drag.
        _sheet.Drag(item, new(400, 0));
        Assert.Null(copy);
        Assert.DoesNotContain("end", string.Concat(told));
        told.Clear();

        dragged.copyPrefab = template;
        _sheet.Drag(item, new(400, 0));
        // The order matters to handlers: the target hears of the drop before the end handler runs,
        // and that one can still read the copy's place, -200 + 400 = 200. The copy is gone once
        // the drag is over.
        Assert.Equal(["item comes", "item dropped", "end at 200"], told);
        Assert.True(copy!.IsDestroyed);
    }

    [Theory]
    [InlineData(EAxis.kNone, 2f, 3f)]
    [InlineData(EAxis.kX, 0f, 3f)]
    [InlineData(EAxis.kY, 2f, 0f)]
    public void A_thing_of_the_world_follows_the_finger_and_keeps_to_its_line(EAxis locked, float x, float y)
    {
        var eye = new SceneObject("eye").Add<Camera>();
        var thing = new SceneObject("thing", new() { LocalPosition = new(0, 0, 20) });
        IDraggable drag = thing.Add<ZynDragable3d>(d => (d.renderCam, d.lockAxis) = (eye, locked));
        // The pixel where the point (2, 3, 20) is seen. It has the thing's own depth of 20, so a
        // drag there should reach x 2 and y 3 with the depth kept, and a locked axis stays at 0.
        var goal = eye.WorldToScreen(new(2, 3, 20));
        drag.OnBeginDrag(new(1));
        drag.OnDrag(new(1) { Position = new(goal.X, goal.Y) });
        Assert.Equal(0f, Vector3.Distance(new(x, y, 20), thing.Transform.Position), 1e-3f);
    }

    [Fact]
    public void A_drag_across_a_picture_spins_its_model_and_is_no_click()
    {
        var (picture, model) = (_sheet.Add("picture", 0, 0, 300, 300), new SceneObject("model"));
        model.Transform.LocalAngles = new(30, 0, 0);
        var (spinner, clicks) = (picture.Add<ZynRawImgRefObj>(p => p.bindObj = model), 0);
        // Counts a click when the callback hands over the bound model, and ignores any other
        // object.
        spinner.clickCallback = clicked => clicks += clicked == model ? 1 : 0;
        _sheet.Drag(picture, new(50, 20), steps: 1);
        // Dragging 50 to the right turns the model by -50 degrees, which reads as 310. The tap
        // afterwards shows that the missing click was due to the drag and not to a dead callback.
        Assert.Equal((310f, 0), (MathF.Round(model.Transform.LocalAngles.Y), clicks));
        _sheet.Tap(picture);
        Assert.Equal(1, clicks);
    }

    /// <summary>
    /// The push is measured against half the ground's width, 100. So (30, 40) gives (0.3, 0.4), and
    /// (300, 400), 500 long, is cut to length 1 as (0.6, 0.8). A locked axis is dropped before the
    /// cut: (50, 400) gives 0.5 across, where cutting first would leave about 0.12.
    /// </summary>
    [Theory]
    [InlineData(JoystickDir.Both, 30, 40, 0.3f, 0.4f)]
    [InlineData(JoystickDir.Both, 300, 400, 0.6f, 0.8f)]
    [InlineData(JoystickDir.Horizontal, 50, 400, 0.5f, 0f)]
    [InlineData(JoystickDir.Vertical, 50, -400, 0f, -1f)]
    public void A_joystick_tells_how_far_it_is_pushed_until_it_is_let_go(JoystickDir dir, float x, float y, float pushedX, float pushedY)
    {
        var ground = _sheet.Add("ground", 100, -200, 200, 200);
        var knob = _sheet.Add("knob", 0, 0, 60, 60, ground);
        var stick = knob.Add<ZynJoystick>(j => (j.bg, j.dir) = ((RectTransform)ground.Transform, dir));
        var (moved, moves, ends) = (Vector2.Zero, 0, 0);
        stick.OnJoyStickTouchMove += axis => (moved, moves) = (axis, moves + 1);
        stick.OnJoyStickTouchEnd += () => ends++;
        _sheet.App.Step();
        var start = _sheet.PixelOf(knob);
        Input.Current.Move(start);
        Input.Current.Press();
        _sheet.App.Step();
        Input.Current.Move(start + new Vector2(x, y));
        _sheet.App.Step();
        Assert.Equal(0f, Vector2.Distance(new(pushedX, pushedY), moved), 1e-3f);
        Assert.Equal(0f, Vector2.Distance(new Vector2(pushedX, pushedY) * 100f, _sheet.PixelOf(knob) - start), 0.2f);
        // Counting starts anew with the finger held still. A knob pushed to the rim goes on
        // reporting, more than three times in 0.1 seconds, and one pushed halfway does not.
        moves = 0;
        _sheet.App.Run(0.1f);
        Assert.Equal(moved.Length() > 0.99f, moves > 3);
        Input.Current.Release();
        _sheet.App.Step();
        // Letting go clears the axis, puts the knob back on its starting pixel and tells the end
        // once.
        Assert.Equal((Vector2.Zero, start, 1), (stick.TouchedAxis, _sheet.PixelOf(knob), ends));
    }

    [Fact]
    public void A_sticker_on_the_interface_is_moved_turned_scaled_and_put_back()
    {
        var picture = _sheet.Root.AddChild("picture", RectTransform.At(0, 0, 200, 200));
        picture.Add<RawImage>();
        var (drag, zoom) = (_sheet.Add("drag", 0, 0, 60, 60, picture), _sheet.Add("zoom", 100, 0, 40, 40, picture));
        var (remove, sure) = (_sheet.Add("remove", -100, 100, 40, 40, picture), _sheet.Add("sure", 100, 100, 40, 40, picture));
        var sticker = picture.Add<VoskImage>(s => (s._ui_camera, s._img_drag, s._img_zoom, s._img_remove, s._img_sure) =
            (_sheet.Camera, drag.Get<Image>(), zoom.Get<Image>(), remove.Get<Image>(), sure.Get<Image>()));
        var (phases, removed) = (new List<int>(), false);
        (sticker.OnDrag, sticker.OnRemove) = (phases.Add, () => removed = true);

        _sheet.Drag(drag, new(50, -30), steps: 2);
        Assert.Equal(0f, Vector3.Distance(new(50, -30, 0), picture.Transform.LocalPosition), 1e-3f);
        // One phase 1 at the start, a 2 for each of the two steps asked for, and a 3 at the end.
        Assert.Equal([1, 2, 2, 3], phases);
        // A quarter around the middle, from its right to half as far again above it.
        _sheet.Drag(zoom, new(-100, 150), steps: 1);
        // The handle starts 100 to the right of the middle and ends 150 above it: a turn of 90
        // degrees and a scale of 150 / 100 = 1.5. The handle itself keeps its size on screen, so
        // it has to shrink against its growing parent.
        Assert.Equal(90f, picture.Transform.LocalAngles.Z, 0.1f);
        Assert.Equal((1.5f, 1f), (MathF.Round(picture.Transform.LocalScale.X, 3), MathF.Round(zoom.Transform.WorldScale.X / _sheet.Root.Transform.WorldScale.X, 3)));
        // Two calls with 1.5 take the scale from 1.5 to 2.25 and not to 3.375. The factor counts
        // from the scale left by the last drag and does not build up from call to call.
        sticker.UpdateScale(1.5f);
        sticker.UpdateScale(1.5f);
        Assert.Equal(2.25f, picture.Transform.LocalScale.X, 1e-3f);
        sticker.Reset();
        // The handle's scale is checked too, since it was changed to make up for the picture's.
        Assert.Equal((Vector3.Zero, 0f, Vector3.One, Vector3.One), (picture.Transform.LocalPosition, picture.Transform.LocalAngles.Z, picture.Transform.LocalScale, zoom.Transform.LocalScale));
        _sheet.Tap(remove);
        Assert.Equal((true, false), (removed, picture.IsActive));
    }

    [Fact]
    public void A_sticker_in_the_world_is_moved_turned_and_removed_by_what_is_pressed()
    {
        var eye = new SceneObject("eye").Add<Camera>(c => c._isMain = true);
        var template = SceneObject.Dormant("sticker", new() { LocalPosition = new(0, 0, 10) });
        template.Add<SpriteRenderer>();
        template.Add<BoxCollider>();
        template.Add<VoskSprite>();
        template.AddChild("Frame").Add<SpriteRenderer>();
        template.AddChild("Normal").Transform.LocalPosition = new(0, 0, -1);
        foreach (var corner in new[] { "Change", "Remove" })
            template.AddChild(corner).Add<BoxCollider>(c => c._size = new(0.5f, 0.5f, 0.1f));
        new SceneObject("logic").Add<SpriteLogic>(l => (l.m_prefab, l.m_sprite) = (template, new Sprite { _area = new(0, 0, 400, 200) }));
        // The logic object makes the sticker from the template during this step, so it can't be
        // looked up earlier.
        _sheet.App.Step();
        var sticker = _sheet.App.Scenes.FindAll<VoskSprite>().Single().Transform;

        Drag(sticker.Position, new(1, 2, 10));
        Assert.Equal(0f, Vector3.Distance(new(1, 2, 10), sticker.Position), 0.01f);
        // From the lower right corner to the upper right one, and twice as far out.
        Drag(sticker.ChildNamed("Change")!.Position, sticker.Position + new Vector3(4, 2, 0));
        // The 400 by 200 sprite measures 4 by 2 units, which puts the corner at (2, -1) from the
        // middle. Going to (4, 2) turns from -26.6 to 26.6 degrees, 53.1 in all, and doubles the
        // distance from the middle.
        Assert.Equal(53.1f, sticker.LocalAngles.Z, 1f);
        Assert.Equal(2f, sticker.LocalScale.X, 0.05f);
        // Where this drag ends has no bearing on the outcome; pressing on the corner is what
        // counts.
        Drag(sticker.ChildNamed("Remove")!.Position, Vector3.Zero);
        Assert.True(sticker.IsDestroyed);

        // Each change of the pointer gets its own step, so the press finds the pointer already in
        // place and the move is seen while pressed.
        void Drag(Vector3 from, Vector3 to)
        {
            Input.Current.Move(PixelOf(from));
            _sheet.App.Step();
            Input.Current.Press();
            _sheet.App.Step();
            Input.Current.Move(PixelOf(to));
            _sheet.App.Step();
            Input.Current.Release();
            _sheet.App.Step();
        }

        // Drops the depth from the camera's answer. The pattern matches every value and serves to
        // name it, so the default is not reached.
        Vector2 PixelOf(Vector3 point) => eye.WorldToScreen(point) is var seen ? new(seen.X, seen.Y) : default;
    }
}
