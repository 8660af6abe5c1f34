using Kit;
using Runtime;

namespace Content;

/// <summary>The testers' panel of the live-operations kit.</summary>
sealed class DebugPanelWindow : IBundleAuthor
{
    /// <summary>Only the toasts lie higher, which say what a button has done.</summary>
    const int AboveWindows = 29_000;

    public void Pack(Package package) => package.Bundle("VireoDebug").AddTemplate("VireoDebugCanvas", Make(), "VireoDebugCanvas");

    public static SceneObject Make()
    {
        var sheet = SceneObject.Dormant("debug panel", new RectTransform());
        sheet.Layer = UIRoot2d.RenderLayer;
        sheet.Add<Canvas>(canvas => canvas._sortingOrder = AboveWindows);
        var warning = sheet.AddHeadline("BAD INTEGRATION", 30, Paints.Night, RectTransform.At(Alignment.Lower, 0, 30, 500, 50));
        warning.Object.SetActive(false);
        var window = sheet.AddChild("window", RectTransform.Filling());
        window.AddBackdrop(0.6f);
        var panel = window.AddPanel(690, picture: "panel");
        panel.AddRibbon("Testers", Paint.Blue);
        var head = panel.AddRow(84, 16);
        var console = AddFilter(head, "Log", isOn: false);
        var clear = head.AddButton("Clear", Paint.Blue, width: 136, height: 76);
        var copy = head.AddButton("Copy", Paint.Blue, width: 136, height: 76);
        var close = head.AddRoundButton("sign-close", Paint.Red, 76);
        var filters = panel.AddRow(64, 8);
        var (normal, warnings, errors) = (AddFilter(filters, "Normal"), AddFilter(filters, "Warning"), AddFilter(filters, "Error"));
        var list = panel.AddList(640, 860, new(604, 62), AddLine);
        window.SetActive(false);
        sheet.Add<DebugView>(view =>
        {
            (view._window, view._list, view._consoleButton) = (window, list, console);
            (view._clearButton, view._copyButton, view._closeButton) = (clear, copy, close);
            (view._normalToggle, view._warningToggle, view._errorToggle) = (normal, warnings, errors);
            view._badIntegrationIndicator = warning.Object.Add<BadIntegrationIndicator>(i => i._text = warning);
        });
        return sheet;
    }

    static Toggle AddFilter(SceneObject row, string name, bool isOn = true)
    {
        row.AddPart(name, 84, 50).AddHeadline(name, 24, Paints.Night, RectTransform.Filling());
        return row.AddSwitch(isOn);
    }

    static void AddLine(SceneObject cell)
    {
        var body = cell.AddFree("body", RectTransform.Filling());
        var plate = body.AddFree("plate", RectTransform.Filling()).Add<Image>(image => image._sprite = Art.Sprite("card"));
        var text = body.AddHeadline("", 24, Paints.Night, RectTransform.Filling(16, 4, 16, 4));
        body.Add<TouchArea>();
        var button = body.AddClick();
        // Beside the button, not in it, or a touch of the field would press it.
        var number = cell.AddSpot(Alignment.Right, -106, 2).AddInput(" ", limit: 11, width: 180);
        (number._kind, ((RectTransform)number.Transform)._sizeDelta) = (InputKind.Number, new(180, 48));
        cell.Add<DebugLine>(line =>
        {
            (line._plate, line._text, line._button) = (plate, text, button);
            (line._number, line._usualNumber) = (number, number._hint!.Get<Text>()!);
        });
    }
}
