/*
 * Checks what lies between a finger and the game: callbacks, selection, conversion of points,
 * walking to a tapped place and turning a model by dragging. Tests that touch interface parts use
 * Sheet, which brings an app and a canvas, and the others open an app and step it themselves.
 * Input and selection are set between frames and show their effect when the app steps, so the
 * order of these calls matters.
 */
using Runtime;

namespace Tests;

public class FingerTests
{
    [Fact]
    public void Callbacks_hear_what_a_finger_does_and_game_code_can_ask()
    {
        using var sheet = new Sheet();
        var item = sheet.Add("item", 0, 0, 100, 100);
        var heard = "";
        var helper = DynamicEventHelper.Get(item);
        helper.onDown = (_, _) => heard += "down ";
        helper.onDragEnd = (_, _) => heard += "dragged ";
        EventTriggerListener.Get(item).onClick = touched => heard += $"click {touched.Name} ";

        sheet.Tap(item);
        Assert.True(GameInputManager.IsClickTouch() && GameInputManager.IsTouchedUI());
        // Moving 300 takes the finger off the item, which is 100 wide. This counts as a press and
        // the end of a drag, but not as a click.
        sheet.Drag(item, new(300, 0));
        Assert.Equal("down click item down dragged ", heard);
        Assert.False(GameInputManager.IsTouchedUI());
    }

    [Fact]
    public void Points_lead_from_the_screen_into_the_world_and_onto_the_canvas()
    {
        using var sheet = new Sheet();
        var camera = new SceneObject("eye").Add<Camera>();
        var thing = new SceneObject("thing").Transform;
        thing.Position = new(1, 2, 20);
        var pixel = camera.WorldToScreen(thing.Position);

        // The pixel is where the thing already appears, so following the pointer must leave it in
        // place. That works only if its own depth of 20 is kept, as a pixel alone has none.
        var below = CoordinateHelper.WorldFollowMousePos(thing, camera, new(pixel.X, pixel.Y));
        Assert.Equal(0f, Vector3.Distance(thing.Position, below), 1e-3f);
        sheet.App.Step();
        // Pixels and canvas units have the same size here, but the zero of the canvas lies 375 and
        // 667 away from that of the screen.
        var onCanvas = CoordinateHelper.WorldToUIPos(camera, thing.Position, sheet.Canvas);
        Assert.Equal(pixel.X - 375f, onCanvas.X, 0.1f);
        Assert.Equal(pixel.Y - 667f, onCanvas.Y, 0.1f);
    }

    [Fact]
    public void A_selected_part_hears_of_every_frame_until_another_is_selected()
    {
        using var app = TestApp.New();
        var frames = 0;
        var field = new SceneObject("field", new RectTransform());
        TouchDispatcher.Current.Select(field);
        EventTriggerListener.Get(field).onUpdateSelect = _ => frames++;
        app.Step();
        // Dropping and selecting the field again between two steps causes no call. Only steps
        // count: one before and two after make 3.
        TouchDispatcher.Current.Select(null);
        TouchDispatcher.Current.Select(field);
        app.Step();
        app.Step();
        Assert.Equal(3, frames);
        TouchDispatcher.Current.Select(null);
        app.Step();
        Assert.Equal(3, frames);
    }

    [Fact]
    public void A_figure_walks_to_the_place_that_is_tapped_and_waits_there()
    {
        using var app = TestApp.New();
        var camera = new SceneObject("eye").Add<Camera>(eye => eye._isMain = true);
        // The wall is 1 deep around z = 10, so its near face is at 9.5, the depth of the figure. A
        // tap on the middle of that face asks for a walk from x = 7 to x = 0.
        new SceneObject("wall", new() { LocalPosition = new(0, 0, 10) }).Add<BoxCollider>(box => box.Size = new(20, 20, 1));
        var figure = new SceneObject("figure", new() { LocalPosition = new(7, 0, 9.5f) });
        var animator = figure.Add<Animator>();
        var agent = figure.Add<NavAgent>();
        figure.Add<NavAgentMove>();
        figure.Add<NavAgentLocomotion>();
        app.Step();

        var middle = camera.WorldToScreen(new(0, 0, 9.5f));
        Input.Current.Move(new(middle.X, middle.Y));
        Input.Current.Press();
        // A frame has to pass with the finger down before it is lifted.
        app.Step();
        Input.Current.Release();
        app.Run(1f);
        // After 1 second the figure is still on its way; 2 more are enough to arrive.
        Assert.Equal((true, false), (animator.GetFlag("walk"), animator.GetFlag("wait")));
        app.Run(2f);
        Assert.True(animator.GetFlag("wait"));
        Assert.Equal(0f, figure.Transform.Position.X, 0.01f);

        // Nobody walks by being lifted.
        animator.ResetTrigger("walk");
        // Walk was cleared just before, so only a new start could set it, and a target straight
        // above must not cause one.
        agent.Destination += new Vector3(0, 5, 0);
        app.Run(1f);
        Assert.False(animator.GetFlag("walk"));
    }

    [Fact]
    public void A_finger_on_the_image_turns_the_model_but_never_in_a_leap()
    {
        using var sheet = new Sheet();
        var stage = new SceneObject("stage");
        stage.AddChild("RenderTextureCamera").Add<Camera>();
        stage.AddChild("Container");
        var model = new SceneObject("model");
        var image = sheet.Root.AddChild("avatar", RectTransform.At(0, 0, 200, 300));
        image.Add<RawImage>();
        image.Add<AvatarRenderTextureScript>(avatar => (avatar._stage, avatar._model) = (stage, model));
        sheet.App.Step();
        Assert.Equal((250, 350), (image.Get<RawImage>()!.Texture!.Width, image.Get<RawImage>()!.Texture!.Height));

        // A single step puts the whole 200 into one move, yet the model may turn from 180 by only
        // 50 * 30 * FixedDelta degrees. With a FixedDelta of 0.02 that would be 30, leaving 150.
        // The sign of the angle does not matter.
        sheet.Drag(image, new(200, 0), steps: 1);
        sheet.App.Run(0.1f);
        Assert.Equal(180f - 50f * 30f * sheet.App.Clock.FixedDelta, MathF.Abs(model.Transform.EulerAngles.Y), 0.5f);
    }
}
