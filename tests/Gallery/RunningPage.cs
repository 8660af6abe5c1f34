/*
 * Builds a popup template with a typewriter text, a road with stops, a countdown, a film, a ring
 * game and two buttons, and copies it into the high layer. The running parts are then looked up in
 * the copy, where the road and the ring are initialized once before they are started. One local
 * method starts everything, both on opening and on each press of the first button. The second
 * button sends a message and a greeting, whose texts are filled in by the two small subclasses at
 * the end.
 */
using Content;
using Runtime;
using Toolbox;

namespace Gallery;

/// <summary>What shows that something goes on: bars, a countdown, a film, texts that write themselves, and short messages.</summary>
static class RunningPage
{
    public static void Build(Stage stage) => WindowsPage.Open(stage, () =>
    {
        var window = WindowFrame.Popup("running");
        window.AddBackdrop(0.5f);
        var panel = window.AddPanel(660);
        panel.AddRibbon("On its way", Paint.Purple);
        AddWriter(panel.AddCard(560, 124, "card-blue"));
        AddRoad(panel.AddPart("road", 560, 110));
        AddTimes(panel.AddRow(150, 40));
        AddRing(panel.AddCard(560, 280, "panel-dark").AddSpot(Alignment.Upper, 0, -140));
        var row = panel.AddRow(100, 16);
        // The order of these two buttons matters, because they are later told apart by index.
        row.AddButton("Again", width: 200);
        row.AddButton("Message", Paint.Yellow, width: 220);
        AddMessages(window);
        var shown = window.Copy(UIRoot2d.Instance!.GetLayer(UILayer.HighLayer));
        Connect(shown);
    });

    static void AddWriter(SceneObject card)
    {
        var text = card.AddText("", 30);
        text._value = text.Fix("#UThe #Rred screws#U come first, then the #Bblue#U ones. Be quick!");
        text._alignment = Alignment.UpperLeft;
        // The text starts empty, so the card is given a fixed preferred room of 520 by 78 for it.
        text.Object.Add<LayoutElement>(room => room._preferred = new(520, 78));
        text.Object.Add<ZynTypewriterEffect>(writer => writer.charsPerSecond = 60);
    }

    static void AddRoad(SceneObject part)
    {
        var (fill, _) = part.AddSpot(0, -16).AddBar(Paint.Green, 500);
        fill.FillAmount = 0f;
        var track = fill.Object.Transform.Parent!.Object;
        // The bar is 500 wide, so its left end is at -250 and the runner starts just inside it.
        var handle = track.AddChild("runner", RectTransform.At(-243, 0, 64, 64));
        handle.Add<Image>(image => (image._sprite, image._keepsAspect) = (Art.Sprite("slider-knob"), true));
        // A dormant pattern outside the window, from which the road takes its marks. It has no
        // parent in the UI, so its layer is set by hand.
        var mark = SceneObject.Dormant("mark", RectTransform.At(0, 0, 64, 64));
        mark.Layer = UIRoot2d.RenderLayer;
        mark.AddSpot(0, 50).AddPicture("gift", 62);
        // Must be added before the road component, which looks it up on the same part.
        part.Add<ZynProgressBar>(bar => bar.forground = fill);
        part.Add<ZynDynamicNodeProg>(road => (road.zynProgressBar, road.nodePrefab, road.handle, road.gap) =
            (part.Get<ZynProgressBar>(), (RectTransform)mark.Transform, (RectTransform)handle.Transform, 0.15f));
    }

    static void AddTimes(SceneObject row)
    {
        var clock = row.AddPart("clock", 140, 140);
        clock.Add<Image>(image => (image._sprite, image._color) = (Art.Sprite("white-circle"), new(0.15f, 0.25f, 0.5f)));
        // Insets of 8 leave a ring 124 wide on the clock of 140, so the dark circle shows as a rim
        // around it.
        var ring = clock.AddChild("ring", RectTransform.Filling(8, 8, 8, 8)).Add<Image>(image =>
            (image._sprite, image._color, image._fill) = (Art.Sprite("white-circle"), new(0.35f, 0.85f, 0.4f), ImageFill.Clockwise));
        clock.AddTitle("", 64, 120).Object.Add<ZynImageCountDown>(countdown => countdown.circleImg = ring);
        row.AddPicture("chest-gold", 140).Object.Add<ZynFrameImg>(film =>
            (film.sprites, film.fps, film.playOnAwake) = ([Art.Sprite("chest-gold"), Art.Sprite("chest-gold-open")], 2, true));
        var places = row.AddPart("dots", 150, 40);
        // The range starts at -1 and has three numbers, which puts the dots at x -50, 0 and 50.
        var dots = Enumerable.Range(-1, 3).Select(i => places.AddSpot(i * 50, 0).AddPicture("dot-on", 40).Object).ToArray();
        row.Add<ZynObjLoopShow>(loop => (loop.objTab, loop.isStart) = (dots, true));
    }

    static void AddRing(SceneObject middle)
    {
        var ornament = middle.AddPicture("rays", 300);
        ornament.Color = new(0.5f, 0.75f, 1f, 0.35f);
        middle.AddPicture("ring", 250);
        // The turner has no size and sits in the middle. Its sector hangs 102 above, so turning
        // the parent carries the sector around a circle of that radius.
        var turner = middle.AddChild("turner", RectTransform.At(0, 0, 0, 0));
        turner.AddChild("sector", RectTransform.At(0, 102, 46, 46)).Add<Image>(image => image._sprite = Art.Sprite("white-circle"));
        // As wide as the sector, seen from the middle.
        var needle = middle.AddChild("needle", RectTransform.At(0, 0, 60, 60));
        needle.AddChild("Handle", RectTransform.At(0, 62, 44, 44)).Add<Image>(image => image._sprite = Art.Sprite("dial-pointer"));
        middle.Add<ZynRingMarker>(game => (game.marker, game.activer, game.ringer, game.speed) = ((RectTransform)needle.Transform, turner.Transform, ornament.Rect, 2));
        middle.AddTitle("0", 40, 90).Object.Add<ZynTextChange>(change => (change.changeSpeed, change.changeTime) = (20, 0.05f));
    }

    static void AddMessages(SceneObject window)
    {
        var note = SceneObject.Dormant("note", RectTransform.At(0, 420, 420, 84));
        note.Layer = UIRoot2d.RenderLayer;
        note.Add<Image>(image => (image._sprite, image._isTouchable) = (Art.Sprite("banner"), false));
        note.AddHeadline("", 34, Paints.Night, RectTransform.Filling(20, 10, 20, 10));
        // The note is the pattern for each message, and the window is the parent they go under.
        window.Add<Messages>(tips => (tips.preObj, tips.root, tips.lifeTime, tips.easeType) = (note, window.Transform, 1, Ease.InQuad));
        var friend = SceneObject.Dormant("friend", RectTransform.At(0, 0, 230, 96));
        friend.Layer = UIRoot2d.RenderLayer;
        friend.Add<Image>(image => (image._sprite, image._isTouchable) = (Art.Sprite("card-green"), false));
        friend.AddHeadline("", 28, Paints.Night, RectTransform.Filling(16, 8, 16, 8));
        // Both directions share one pattern, but only the left side gets places to start from.
        window.Add<Greetings>(tips =>
        {
            (tips.left2RightPreObj, tips.right2LeftPreObj, tips.root, tips.xEndValue, tips.lifeTime) = (friend, friend, window.Transform, -245, 2);
            // Two starting places, far out on the left at x -520, one near the top and one near
            // the bottom. The end value of -245 lies further in.
            tips.left2RightPoses = [window.AddFree("upper", RectTransform.At(-520, 560, 0, 0)).Transform, window.AddFree("lower", RectTransform.At(-520, -600, 0, 0)).Transform];
        });
    }

    static void Connect(SceneObject shown)
    {
        // Index 0 is "Again" and 1 is "Message", in the order in which the row was filled. A
        // button added before them would shift both.
        var buttons = shown.GetAllInChildren<Button>();
        var (road, ring, messages, greetings, count) = (shown.GetInChildren<ZynDynamicNodeProg>()!, shown.GetInChildren<ZynRingMarker>()!, shown.Get<Messages>()!, shown.Get<Greetings>()!, 0);
        // The stops are shares of the whole road, here at each quarter. They have to be set before
        // the first run.
        road.Init([0.25f, 0.5f, 0.75f, 1f], immediately: true);
        ring.Init();
        buttons[0].Clicked.Add(Start);
        buttons[1].Clicked.Add(() =>
        {
            // The count goes up before it is used, so the first press says "Message 1" and the
            // greeting after it says "Hello 1!".
            messages.Show($"Message {++count}");
            greetings.ShowLeft2Right($"Hello {count}!");
        });
        // Runs once without a press, so that the page is moving as soon as it opens.
        Start();

        void Start()
        {
            road.Runing(3f);
            ring.StartRun(120f);
            shown.GetInChildren<ZynImageCountDown>()!.CountDown();
            shown.GetInChildren<ZynTextChange>()!.UpdateTextValue(0, 500);
        }
    }

    /// <summary>
    /// Writes the given info into the first text of a tip. The info has to be a string, since the
    /// cast throws on any other type.
    /// </summary>
    sealed class Messages : TipMgr
    {
        protected override void SetTipCtx(Transform tip, object info) => tip.Object.GetInChildren<Text>()!.Value = (string)info;
    }

    sealed class Greetings : SliderTipMgr
    {
        protected override void SetLeft2RightCtx(Transform tip, object info) => tip.Object.GetInChildren<Text>()!.Value = (string)info;
        /// <summary>
        /// Both patterns are the same object with the same text, so one way of filling them serves
        /// both directions.
        /// </summary>
        protected override void SetRight2LeftCtx(Transform tip, object info) => SetLeft2RightCtx(tip, info);
    }
}
