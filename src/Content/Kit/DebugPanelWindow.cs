/*
 * Builds the testers' sheet: a window with a list of lines, a log console, a frame counter, and a
 * marker for a bad integration. Pack bundles what Make returns; Make lets the Add methods build
 * the parts and then hands them to one DebugView on the sheet. AddLine and AddConsoleRow are
 * passed to AddList, as the makers of a single cell. Window, console and marker begin switched
 * off. The marker and the place for custom windows are children of the sheet, so hiding the window
 * leaves them as they are.
 */
using Kit;
using Runtime;

namespace Content;

/// <summary>The testers' panel of the live-operations kit.</summary>
sealed class DebugPanelWindow : IBundleAuthor
{
    /// <summary>Only the toasts lie higher, which say what a button has done.</summary>
    const int AboveWindows = 29_000;

    /// <summary>
    /// The list and the console share this size, so one can stand in for the other without changing
    /// the panel.
    /// </summary>
    const float Width = 640;
    const float Height = 920;
    const float FilterHeight = 64;

    public void Pack(Package package) => package.Bundle("VireoDebug").AddTemplate("VireoDebugCanvas", Make(), "VireoDebugCanvas");

    public static SceneObject Make()
    {
        var sheet = SceneObject.Dormant("debug panel", new RectTransform());
        sheet.Layer = UIRoot2d.RenderLayer;
        sheet.Add<Canvas>(canvas => canvas._sortingOrder = AboveWindows);
        var window = sheet.AddChild("window", RectTransform.Filling());
        window.AddBackdrop(0.6f);
        var panel = window.AddPanel(690, picture: "panel");
        panel.AddRibbon("Testers", Paint.Blue);
        var head = panel.AddRow(84, 16);
        head.AddPart("log", 60, 50).AddHeadline("Log", 24, Paints.Night, RectTransform.Filling());
        // It begins off to agree with the console, which AddConsole leaves hidden; change both
        // together.
        var log = head.AddSwitch(isOn: false);
        var clear = head.AddButton("Clear", Paint.Blue, width: 136, height: 76);
        var copy = head.AddButton("Copy", Paint.Blue, width: 136, height: 76);
        var close = head.AddRoundButton("sign-close", Paint.Red, 76);
        var list = panel.AddList(Width, Height, new(604, 62), AddLine);
        var console = AddConsole(panel);
        AddFrameCounter(panel);
        // Only the window is switched off, not the sheet, so the DebugView on the sheet isn't
        // switched off with it.
        window.SetActive(false);
        // Added after the window, so what is put here is drawn over it.
        var customWindows = sheet.AddChild("custom windows", RectTransform.Filling());
        var marker = AddMarker(sheet);
        sheet.Add<DebugView>(view =>
        {
            (view._window, view._list, view._console, view._consoleButton) = (window, list, console, log);
            (view._clearButton, view._copyButton, view._closeButton) = (clear, copy, close);
            (view._customWindowParent, view._badIntegrationIndicator) = (customWindows.Transform, marker);
        });
        return sheet;
    }

    /// <summary>Takes the place of the lines while it is open.</summary>
    static DebugConsole AddConsole(SceneObject panel)
    {
        const float gap = 14;
        var console = panel.AddPart("console", Width, Height);
        console.Add<ColumnLayout>(column => (column._spacing, column._childAlignment) = (gap, Alignment.Upper));
        var filters = console.AddRow(FilterHeight, gap);
        var normal = AddFilter(filters, "Normal", Color.White, new(0.5f, 0.5f, 0.5f));
        var warnings = AddFilter(filters, "Warning", DebugColors.Yellow, new(0.5f, 0.5f, 0));
        var errors = AddFilter(filters, "Error", DebugColors.Red, new(0.5f, 0, 0));
        // The list gets what the filters leave: 920 - 64 - 14 = 842. The gap is taken off because
        // the column puts it between the two.
        var rows = console.AddList(Width, Height - FilterHeight - gap, new(612, 30), AddConsoleRow);
        // AddList must have put an image on the list itself, or this fails on null.
        rows.Get<Image>()!._color = new(0.12f, 0.13f, 0.2f);
        rows._spacing = default;
        console.SetActive(false);
        return console.Add<DebugConsole>(log =>
            (log._list, log._normalToggle, log._warningToggle, log._errorToggle) = (rows, normal, warnings, errors));
    }

    /// <summary>
    /// Lays two plates of the same size over each other, one for each state of the toggle, and the
    /// name over both.
    /// </summary>
    static Toggle AddFilter(SceneObject row, string name, Color on, Color off)
    {
        var filter = row.AddPart(name, 200, FilterHeight);
        var (bright, dim) = (AddPlate(on), AddPlate(off));
        filter.AddHeadline(name, 28, Paints.Night, RectTransform.Filling(12, 6, 12, 6));
        // Each filter begins switched on, in step with its bright plate as the mark for on.
        return filter.Add<Toggle>(toggle => (toggle._isOn, toggle._onMark, toggle._offMark) = (true, bright, dim));

        SceneObject AddPlate(Color color)
        {
            var plate = filter.AddChild("plate", RectTransform.Filling());
            plate.Add<Image>(image => (image._sprite, image._color) = (Art.Sprite("card"), color));
            return plate;
        }
    }

    /// <summary>
    /// Tags are not read, so a message with angle brackets is shown as it was written. A row stays
    /// on one line; long text may shrink from 21 down to 8 instead of wrapping.
    /// </summary>
    static void AddConsoleRow(SceneObject cell) => cell.Add<Text>(text =>
    {
        (text._font, text._fontSize, text._smallestSize) = (Art.Font("bold"), 21, 8);
        (text._alignment, text._wraps, text._readsTags) = (Alignment.Left, false, false);
    });

    static void AddFrameCounter(SceneObject panel)
    {
        var place = panel.AddSpot(Alignment.Lower, 0, 51);
        // The two boxes meet at 70: the label, 200 wide around -30, ends there, and the number, 50
        // wide around 95, begins there.
        var (label, number) = (place.AddText("Frames a second:", 22, 200), place.AddText("", 22, 50));
        (label.Rect._anchoredPosition, number.Rect._anchoredPosition) = (new(-30, 0), new(95, 0));
        // Aligned left, so the digits stay next to the label however many there are.
        number._alignment = Alignment.Left;
        place.Add<SimpleFpsCounter>(counter => counter._text = number);
    }

    /// <summary>Stays over everything, so that it can be pushed aside.</summary>
    static BadIntegrationIndicator AddMarker(SceneObject sheet)
    {
        var text = sheet.AddHeadline("BAD INTEGRATION", 30, Paints.Night, RectTransform.At(Alignment.Lower, 0, 30, 330, 50));
        // DebugMove needs the text to take touches, or it can't be dragged.
        text._isTouchable = true;
        text.Object.SetActive(false);
        text.Object.Add<DebugMove>();
        return text.Object.Add<BadIntegrationIndicator>(marker => marker._text = text);
    }

    static void AddLine(SceneObject cell)
    {
        // All that belongs to the press lies in this body, which carries the button; the number
        // field is a child of the cell instead.
        var body = cell.AddFree("body", RectTransform.Filling());
        var plate = body.AddFree("plate", RectTransform.Filling()).Add<Image>(image => image._sprite = Art.Sprite("card"));
        var text = body.AddChild("text", RectTransform.Filling(16, 4, 16, 4)).Add<Text>(text =>
            (text._font, text._fontSize, text._smallestSize, text._readsTags) = (Art.Font("bold"), 25, 17, false));
        var copy = body.AddFree("copy", RectTransform.At(Alignment.Right, -30, 0, 36, 36));
        copy.Add<Image>(image => (image._sprite, image._color) = (Art.Sprite("sign-copy"), Paints.Night));
        // Gives the body a surface to be touched on, as it has no picture of its own.
        body.Add<TouchArea>();
        var button = body.AddClick();
        // Beside the button, not in it, or a touch of the field would press it.
        var number = cell.AddSpot(Alignment.Right, -106, 2).AddInput(" ", limit: 11, width: 180);
        (number._kind, ((RectTransform)number.Transform)._sizeDelta) = (InputKind.Number, new(180, 48));
        cell.Add<DebugLine>(line =>
        {
            (line._plate, line._text, line._button, line._copySign) = (plate, text, button, copy);
            (line._number, line._usualNumber) = (number, number._hint!.Get<Text>()!);
        });
    }
}
