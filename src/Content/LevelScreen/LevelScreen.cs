/*
 * Builds the whole level screen as one tree and returns it with a callback that connects it to the
 * installer. Make lays out the moving layers first, then fills the LevelView with the help of the
 * other classes, and at the end adds the components that refer to the finished view. What lies in
 * the top, side or bottom layer slides in and out with it, while children of the screen itself
 * stay where they are. The extension methods further down are shared with the classes for
 * controls, hints, flights and timed levels.
 */
using Content.Rooms;
using Game;
using Kit;
using Runtime;

namespace Content;

/// <summary>
/// The screen over the board. Above the board lie the level's number and the coins, beside it the zoom, and below the play
/// table the boosters. Short messages have the gap between the board and the table.
/// </summary>
static class LevelScreen
{
    /// <summary>From the lower edge to the middle of the play table, and to that of the messages above it.</summary>
    const float Table = 330, Messages = 485;

    /// <summary>What lies between the two is the board's: the buttons at the upper edge, and the table with the boosters below it.</summary>
    public const float TopHeight = 130, TableTop = 450;

    /// <summary>
    /// The root is returned dormant, just as it was created. The caller also has to run Bind on its
    /// installer, because nothing else here sets the three fields.
    /// </summary>
    public static (SceneObject Root, Action<GameplayUiInstaller> Bind) Make()
    {
        var root = SceneObject.Dormant("level screen", new RectTransform());
        // Below the order 2 of AddCanvasOverTable, whose canvases therefore lie over this one.
        root.Add<Canvas>(canvas => canvas._sortingOrder = -10);
        var screen = root.AddLevelArea().AddChild("level", RectTransform.Filling());
        // Animates the layers below by their names, so they must stay direct children of this
        // object. The wrapper added next is what the view gets to play "Appear" and "Hide".
        screen.Add<Animator>(animator => animator._controller = Art.Once(LevelMotions.OfScreen));
        var motions = screen.Add<AniWrapper>();

        // Comes first because later children are drawn over earlier ones: this touch area fills
        // the screen, and the buttons have to lie in front of it.
        var block = screen.AddChild("block", RectTransform.Filling());
        block.Add<TouchArea>();
        block.Add<ZoomWheel>();
        // Only a point without size or picture; the view gets it as the place of the play table.
        var table = screen.AddFree(LevelMotions.Table, RectTransform.At(Alignment.Lower, 0, Table, 0, 0));
        var (top, side, bottom) = (AddLayer(LevelMotions.Top), AddLayer(LevelMotions.Side), AddLayer(LevelMotions.Bottom));
        var messages = screen.AddSpot(Alignment.Lower, 0, Messages);

        // The order inside matters. The coin counter must exist before LevelFlights.Add, which
        // takes its picture as the goal of flying coins, and AddZoom must come before
        // LevelHints.Add, which hangs a hint beside the plus button.
        var view = screen.Add<LevelView>(v =>
        {
            (v._animator, v._desktopPoint, v._imgBlock) = (motions, table.Transform, block);
            v._btnSet = top.AddSpot(Alignment.UpperLeft, 58, -58).AddRoundButton("sign-settings");
            v._shopPlace = top.AddChild("shop", ShopPlace()).Transform;
            v._propGold = top.AddCoinsOfLevel(plus: true);
            AddNews(v, messages, screen);
            AddPrizes(v, top);
            v._plGameInfo = AddPlayModes(top.AddSpot(Alignment.Upper, 0, -330));
            v._plStepNode = AddSteps(top.AddSpot(Alignment.Upper, 0, -252));
            LevelControls.AddZoom(v, side, screen);
            LevelControls.AddBoosters(v, bottom, messages);
            LevelHints.Add(v, messages, screen);
            LevelFlights.Add(v, screen, v._propGold.PropImage!.Transform);
            v._roomItem = root.AddRoomCard();
        });
        var bar = AddTitle(view, top);
        var collected = AddCollected(top);
        var canvas = root.Add<GameplayCanvas>(c => (c._levelView, c._resourceCollectedPresenter, c._screwProgressBar) = (view, collected, bar));
        // Runs when the tree is complete; a child added later would not get the layer from this
        // call.
        root.SetLayers(UIRoot2d.RenderLayer);
        // Passes on the objects made above, so it does not have to search the tree for them.
        return (root, installer => (installer._gameplayCanvas, installer._levelView, installer._resourceCollectedPresenter) = (canvas, view, collected));

        SceneObject AddLayer(string name) => screen.AddChild(name, RectTransform.Filling());
    }

    /// <summary>Between the settings and the level's number, as large as these.</summary>
    static RectTransform ShopPlace()
    {
        // A point without size. Its scale shrinks whatever is put into it to 76 percent, so the
        // shop's button itself needs no special size.
        var place = RectTransform.At(Alignment.UpperLeft, 162, -58, 0, 0);
        place._scale = new(0.76f);
        return place;
    }

    /// <summary>Clear of notches, and near the board in wide windows. What windows over a level show has the same place as there.</summary>
    public static SceneObject AddLevelArea(this SceneObject screen)
    {
        var area = screen.AddChild("level area", RectTransform.Filling());
        // Alignments inside refer to the edges of this area and not to those of the window: in a
        // wider window, "UpperLeft" is the corner of the middle 1040 units.
        area.Add<SafeArea>(a => a._greatestWidth = 1040);
        return area;
    }

    /// <summary>The level's number, and below it how many screws are out and what they bring.</summary>
    static ProgressBarWithSecondaryText AddTitle(LevelView view, SceneObject top)
    {
        // Used for the track and, less 14, for the full bar: 236 - 14 = 222 leaves 7 free at
        // either end, which is also where the fill begins. Change it here and both follow.
        const float width = 236;
        var ribbon = top.AddChild("ribbon", RectTransform.At(Alignment.Upper, 0, -12, 270, 78));
        ribbon.Add<Image>(image => (image._sprite, image._isTouchable) = (Art.Sprite("ribbon-blue"), false));
        view._lblLevel = ribbon.AddHeadline("", 36, Paint.Blue.Edge(), RectTransform.Filling(50, 20, 50, 6));
        var track = top.AddChild("screws", RectTransform.At(Alignment.Upper, 0, -92, width, 38));
        track.Add<Image>(image => (image._sprite, image._isTouchable) = (Art.Sprite("bar-track"), false));
        // Fixed to the left edge with its pivot there, so a growing width extends it to the right
        // only. It starts empty at width 0; in height it follows the track less 15, which gives 38
        // - 15 = 23.
        var fill = track.AddChild("fill", new RectTransform { _anchorMin = new(0, 0), _anchorMax = new(0, 1), _pivot = new(0, 0.5f), _anchoredPosition = new(7, 1), _sizeDelta = new(0, -15) });
        fill.Add<Image>(image => (image._sprite, image._isTouchable) = (Art.Sprite("bar-fill-green"), false));
        var amount = track.AddHeadline("", 23, Paints.Night, RectTransform.Filling(30, 2, 48, 0));
        track.AddSpot(Alignment.Left, 0, 2).AddPicture("screw", 48);
        track.AddSpot(Alignment.Right, -4, 2).AddPicture("coin", 48);
        // Goes to the progress bar as a list with one entry, because that takes several secondary
        // texts.
        var reward = track.AddHeadline("", 24, Paints.Night, RectTransform.At(Alignment.Right, 26, -18, 60, 32));
        return track.Add<ProgressBarWithSecondaryText>(bar =>
            (bar._width, bar._fill, bar._amount, bar._secondaryText) = (width - 14, (RectTransform)fill.Transform, amount, [reward]));
    }

    /// <summary>What is told in passing: a word, a hard level, the last free hole.</summary>
    static void AddNews(LevelView view, SceneObject messages, SceneObject screen)
    {
        (view._plPropTip, view._lblPropTip) = messages.AddMessage("tip", "", "hint-bulb");
        view._plPropTip.AddSound("hint");
        var lastHole = messages.AddMessage("last hole", "Only one hole is left!", "extra-hole", "card-pink").Panel;
        lastHole.AddSound("hint");
        view._plOneHole = lastHole.Add<Toolbox.ShowTimer>();
        var hard = screen.AddFree("hard", RectTransform.At(0, 150, 750, 200));
        hard.SetActive(false);
        hard.AddSound("swoosh");
        hard.Add<Animator>(animator => animator._controller = Art.Once(LevelMotions.OfBanners));
        // The banner lies across the board, and this keeps it from catching touches while it
        // plays.
        hard.Add<CanvasGroup>(group => group._blocksTouches = false);
        var banner = hard.AddChild("banner", RectTransform.At(0, 0, 560, 130));
        banner.Add<Image>(image => image._sprite = Art.Sprite("ribbon"));
        banner.AddHeadline("Hard level!", 58, Paint.Red.Edge(), RectTransform.Filling(90, 36, 90, 14));
        hard.AddSpot(0, 92).AddPicture("crown", 120);
        // Equal to the last key of LevelMotions.OfBanners, at which the banner has faded out. A
        // shorter time would cut the motion off, so change the two together.
        view._plHard = hard.Add<Toolbox.ShowTimer>(timer => timer._showDuration = 1.9f);
    }

    /// <summary>What a row of wins and the level's furniture bring, and the progress in a theme.</summary>
    static void AddPrizes(LevelView view, SceneObject top)
    {
        var xray = top.AddSpot(Alignment.UpperLeft, 176, -168);
        view._plProp = xray.AddPart("xray", 96, 100);
        view._plProp.Add<Image>(image => (image._sprite, image._isTouchable) = (Art.Sprite("card-purple"), false));
        var glasses = view._plProp.AddSpot(0, 4).AddPicture("xray-glasses", 82);
        // Sits on the glasses alone, so they breathe while their card keeps its size.
        glasses.Object.Add<Animator>(animator => animator._controller = Art.Once(LevelMotions.OfBreathing));
        view._imgXRayTarget = glasses.Transform;

        var role = top.AddSpot(Alignment.UpperLeft, 60, -156).AddPart("furniture", 100, 100);
        var card = role.AddChild("card", RectTransform.At(0, -6, 96, 108));
        card.Add<Image>(image => (image._sprite, image._isTouchable) = (Art.Sprite("card-purple"), false));
        // Carries the sound and the trail apart from the pictures, so both can be switched with
        // this one object.
        var flight = role.AddChild("flight", RectTransform.At(0, 0, 0, 0));
        flight.AddSound("swoosh");
        flight.AddTrail();
        // A dark shape at first; the colours rise over it.
        var shape = role.AddChild("shape", RectTransform.Filling(12, 30, 12, 8)).Add<Image>(image => (image._keepsAspect, image._isTouchable, image._color) = (true, false, new(0.42f, 0.34f, 0.62f, 0.6f)));
        // Has the same box as the dark shape and comes after it, so it covers it exactly. As the
        // filling starts at the bottom, a share of 0.4 shows the lower 40 percent in colour and
        // leaves the rest dark. Both need the same sprite for that; neither gets one here.
        var picture = role.AddChild("picture", RectTransform.Filling(12, 30, 12, 8)).Add<Image>(image => (image._keepsAspect, image._isTouchable, image._fill) = (true, false, ImageFill.FromBottom));
        var percent = role.AddHeadline("", 24, Paints.Night, RectTransform.At(Alignment.Lower, 0, 10, 84, 32));
        view._unlockRole = role.Add<UIUnlockRole>(r =>
        {
            (r._imgRole, r._imgRoleGray, r._txtProgress, r._card, r._showFxObj) = (picture, shape, percent, card, flight);
            // Long enough to enjoy how it lands.
            r._showDuration = 1.4f;
        });

        // Stays in the top layer with the rest and so slides out with the title.
        view._themePbWrapper = top.AddChild("theme", RectTransform.At(Alignment.Upper, 0, -146, 300, 46)).AddThemeBar();
    }

    static StepRow AddSteps(SceneObject place)
    {
        const int count = 5;
        const float width = 92;
        var row = place.AddChild("steps", RectTransform.At(0, 0, 0, 0));
        row.SetActive(false);
        // Places the steps around the middle: (i - 2) times 92 gives -184, -92, 0, 92 and 184. The
        // items are stored from left to right, and the row stays hidden until someone switches it
        // on.
        return row.Add<StepRow>(steps => steps._items = [.. Enumerable.Range(0, count).Select(i => AddStep((i - (count - 1) / 2f) * width))]);

        StepItem AddStep(float x)
        {
            var step = row.AddChild("step", RectTransform.At(x, 0, 0, 0));
            // The dark line is made first, so the narrower yellow one lies on top of it and leaves
            // a dark rim. Only the yellow one goes to the StepItem as its progress; the dark one
            // never changes.
            var (line, walked) = (AddLine(Paints.Night, 16), AddLine(Color.Hex("#FFC62E"), 8));
            var dot = step.AddChild("img_cur", RectTransform.At(0, 0, 40, 40)).Add<Image>(image => (image._sprite, image._isTouchable) = (Art.Sprite("dot-on"), false));
            var icon = step.AddChild("img_icon", RectTransform.At(0, 47, 60, 60)).Add<Image>(image => (image._sprite, image._keepsAspect, image._isTouchable) = (Art.Sprite("star"), true, false));
            var number = step.AddHeadline("", 24, Paints.Night, RectTransform.At(0, -34, 80, 32));
            return step.Add<StepItem>(item => (item._img_icon, item._lbl_no, item._img_cur, item._pb_line) = (icon, number, dot, walked));

            // Longer than the distance between steps by its own height, 92 + 16 = 108 or 92 + 8 =
            // 100, so that the round ends of neighbouring lines overlap and no gap shows.
            Image AddLine(Color color, float height) => step.AddChild("line", RectTransform.At(0, 0, width + height, height)).Add<Image>(image =>
                (image._sprite, image._color, image._isTouchable) = (Art.Sprite("white-round"), color, false));
        }
    }

    static PlayModePanel AddPlayModes(SceneObject place)
    {
        var panel = place.AddCard(640, 150, "panel-dark");
        panel.SetActive(false);
        var label = panel.AddTitle("", 28);
        var row = panel.AddRow(72, 8);
        // The array is needed: a bare Select would run again with each pass over it and add the
        // buttons a second time.
        var modes = new[] { "Easy", "Normal", "Hard", "Super", "Extra" }.Select(name => row.AddButton(name, Paint.Blue, width: 112, height: 66)).ToArray();
        // Made in the order of the modes, so a mark and its button share an index.
        var marks = modes.Select(mode => mode.Object.AddSpot(Alignment.UpperRight, -8, -8).AddPicture("dot-on", 26).Object).ToArray();
        return panel.Add<PlayModePanel>(p => (p._modes, p._marks, p._label) = (modes, marks, label));
    }

    static ResourceCollectedPresenter AddCollected(SceneObject top)
    {
        // Hangs from its upper left corner with height 0, so entries that join it extend the
        // column downwards. It has none at first; the presenter gets the column as the holder for
        // them.
        var column = top.AddChild("collected", new RectTransform { _anchorMin = new(0, 1), _anchorMax = new(0, 1), _pivot = new(0, 1), _anchoredPosition = new(10, -222), _sizeDelta = new(100, 0) });
        column.Add<ColumnLayout>(c => (c._spacing, c._childAlignment) = (10, Alignment.Upper));
        column.SetActive(false);
        return column.Add<ResourceCollectedPresenter>(presenter => presenter._holder = column.Transform);
    }

    /// <summary>One line between the board and the table, which pops up.</summary>
    internal static (SceneObject Panel, Text Text) AddMessage(this SceneObject messages, string name, string text, string icon, string card = "card")
    {
        // The panel starts hidden, and its motion plays when it is switched on. Callers that keep
        // only the panel have fixed words; the text is returned for those that change it, as the
        // general tip does.
        var panel = messages.AddPart(name, 560, 58);
        panel.SetActive(false);
        panel.Add<Animator>(animator => animator._controller = Art.Once(LevelMotions.OfMessages));
        panel.Add<CanvasGroup>(group => group._blocksTouches = false);
        panel.Add<Image>(image => image._sprite = Art.Sprite(card));
        panel.AddSpot(Alignment.Left, 8, 3).AddPicture(icon, 62);
        // Starts 50 from the left to clear the icon, which is centred at 8 and, being 62 wide,
        // reaches to 39. Long words shrink from 28 down to 18 and do not wrap, as the panel has
        // room for one line.
        var line = panel.AddChild("text", RectTransform.Filling(50, 9, 22, 3)).Add<Text>(t =>
        {
            (t._value, t._font, t._fontSize, t._smallestSize, t._wraps, t._color) = (text, Art.Font("bold"), 28, 18, false, Paints.Ink);
        });
        return (panel, line);
    }

    /// <summary>The play table has a canvas of its own, over all that lies in the screen's.</summary>
    internal static void AddCanvasOverTable(this SceneObject item) =>
        item.Add<Canvas>(canvas => (canvas._sortsItself, canvas._sortingOrder, canvas._receivesTouches) = (true, 2, false));

    /// <summary>Heard whenever it appears.</summary>
    static void AddSound(this SceneObject item, string clip) => item.Add<ZynAudio>(audio => audio._clip = Art.Clip(clip));
}
