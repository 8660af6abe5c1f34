/*
 * Builds a looping scene of three cards in a row, a star that marks the current card, a rocket and
 * a gift. The static Build makes an instance just to hold the stage for the helpers, and the
 * instance Build adds the pictures and then one StepFlowchart. The pictures have to exist first,
 * because the operations in the flowchart hold them as targets. Step joins a name with its
 * operations, while Mark, Fly and Grow make the moves that recur.
 */
using Toolbox;

namespace Gallery;

/// <summary>A rocket that fetches a gift, step by step and for ever; all that moves is moved by the flowchart.</summary>
sealed class FlowPage(Stage stage)
{
    /// <summary>
    /// The cards stand at this height and the star 70 higher, at -310, both when it is made and in
    /// each Mark move.
    /// </summary>
    const float Row = -380;

    static readonly Vector3 s_home = new(-190, -120, 0);
    static readonly Vector3 s_goal = new(190, 260, 0);

    public static void Build(Stage stage) => new FlowPage(stage).Build();

    void Build()
    {
        var background = Picture("background-lobby", RectTransform.Filling());
        background.Object.Add<AspectFitter>(f => (f._fit, f._aspect) = (AspectFit.CoversParent, background.SpriteSize.X / background.SpriteSize.Y));
        Headline(Picture("ribbon", RectTransform.At(0, 500, 460, 118)).Object, RectTransform.Filling(60, 30, 60, 10), "Step by step", 44);
        string[] steps = ["Fetch", "Pack", "Return"];
        for (var i = 0; i < steps.Length; i++)
            Headline(Picture("card-blue", RectTransform.At(PlaceOf(i), Row, 200, 120)).Object, RectTransform.Filling(), steps[i], 40);
        var gift = Picture("gift", RectTransform.At(s_goal.X, s_goal.Y, 120, 120)).Object;
        var rocket = Picture("rocket", RectTransform.At(s_home.X, s_home.Y, 220, 220)).Object;
        var mark = Picture("star", RectTransform.At(PlaceOf(0), Row + 70, 70, 70)).Object;
        // While the gift is the rocket's child it travels home with it, so "Return" has no move
        // for the gift. Scales multiply through the parent: 0.7 in a rocket of 1.25 shows as
        // 0.875. "Unpack" hands the gift back to the root, since s_goal is a place in the root.
        // The list holds five steps, the same number as BackCount, so change both together.
        stage.Root.Add<StepFlowchart>(flow => (flow._isAutoStartUp, flow._contents) = (true,
        [
            Step(steps[0], Mark(0), Fly(s_goal - new Vector3(110, 110, 0))),
            Step(steps[1], Mark(1), new SetParent { Parent = rocket, Target = gift }, Grow(gift, 0.7f), Grow(rocket, 1.25f)),
            Step(steps[2], Mark(2), Fly(s_home), Grow(rocket, 1)),
            Step("Unpack", new SetParent { Parent = stage.Root, Target = gift }, new DOLocalMove { Target = gift, MoveValue = s_goal, EaseType = Ease.InOutSine }, Grow(gift, 1)),
            Step("Again", new BackSteps { BackCount = 5 }),
        ]));

        DOLocalMove Mark(int step) => new() { Target = mark, MoveValue = new(PlaceOf(step), Row + 70, 0), EaseType = Ease.OutBack, Duration = 0.4f };
        DOLocalMove Fly(Vector3 goal) => new() { Target = rocket, MoveValue = goal, EaseType = Ease.InOutSine, Duration = 1.2f };
        static DOLocalScale Grow(SceneObject item, float size) => new() { Target = item, ScaleValue = new(size), EaseType = Ease.OutBack, Duration = 0.5f };
    }

    // All at once.
    static StepContent Step(string name, params StepOperation[] operations) => new()
    {
        Name = name,
        Operations = [.. operations],
        Wireds = [.. operations.Select((_, i) => new StepWired(StepWired.Entry, i))],
    };

    /// <summary>
    /// Centres three cards on zero: steps 0, 1 and 2 give -225, 0 and 225. Cards 200 wide then
    /// leave gaps of 25.
    /// </summary>
    static float PlaceOf(int step) => (step - 1) * 225;

    Image Picture(string name, RectTransform place) => stage.Root.AddChild(name, place).Add<Image>(image => image._sprite = stage.Sprite(name));

    void Headline(SceneObject parent, RectTransform place, string value, float size) => parent.AddChild("headline", place).Add<Text>(text =>
        (text._value, text._fontSize, text._font, text._outline, text._outlineColor) = (value, size, stage.Heavy, size / 12, new(0.08f, 0.18f, 0.42f)));
}
