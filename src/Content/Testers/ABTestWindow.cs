/*
 * Builds the dormant "ABTEST" window and adds it to the VireoDebug bundle as a template. Pack
 * calls Make, which stacks a status button, a box for groups and a box for parameters in one
 * column, with the title placed apart from them. The helpers below give the parts one plain look,
 * and what they return is stored in the fields of ABTestStats.
 */
using Game;
using Runtime;

namespace Content;

/// <summary>The testers' window for the groups of the test. It looks like a tool, not like the game.</summary>
sealed class ABTestWindow : IBundleAuthor
{
    const float Gap = 5;

    public void Pack(Package package) => package.Bundle("VireoDebug").AddTemplate("ABTest", Make());

    static SceneObject Make()
    {
        var window = SceneObject.Dormant("ABTEST", RectTransform.At(Alignment.UpperLeft, 0, 0, 125, 90));
        window.Layer = UIRoot2d.RenderLayer;
        window.Add<Image>(image => image._color = new(0.1f, 0.1f, 0.1f, 0.85f));
        // The 30 equals the height of the title, which is not part of the column; change both
        // together, or the title and the status button collide.
        AddColumn(window, new(Gap, Gap, 30, 0));
        window.Add<SizeFitter>(fitter => fitter._height = SizeFit.Preferred);
        AddLabel(window.AddFree("title", new RectTransform { _anchorMin = new(0, 1), _anchorMax = Vector2.One, _anchoredPosition = new(0, -15), _sizeDelta = new(0, 30) }), "ABTEST", 18);
        window.Add<ABTestStats>(stats =>
        {
            stats._status = AddButton(window, 60);
            // AddButton returns only the button, so its label is looked up among the children.
            // Inactive ones are included because the window is built dormant.
            stats._statusLabel = stats._status.Object.GetInChildren<Text>(includeInactive: true)!;
            stats._statusLabel._color = new(0, 1, 0);
            (stats._groups, stats._parameters) = (AddBox(window), AddBox(window));
            stats._group = AddButton(stats._groups, 50);
            stats._parameter = AddLabel(stats._parameters.AddPart("parameter", 0, 30), "", 20);
            stats._parameter._color = new(0.8f, 0.8f, 0.8f, 0.8f);
        });
        return window;
    }

    static SceneObject AddBox(SceneObject window)
    {
        var box = window.AddChild("box", new RectTransform());
        AddColumn(box, new(0, 0, 0, Gap));
        return box;
    }

    /// <summary>
    /// Parts come in with a width of 0, and _spreadsWidth gives them the width of the column.
    /// </summary>
    static void AddColumn(SceneObject item, Padding padding) => item.Add<ColumnLayout>(column =>
    {
        (column._padding, column._spacing) = (padding, Gap);
        (column._sizesWidth, column._sizesHeight, column._spreadsWidth) = (true, true, true);
    });

    static Button AddButton(SceneObject parent, float height)
    {
        var button = parent.AddPart("button", 0, height);
        button.Add<Image>(image => image._color = new(0.3f, 0.3f, 0.3f));
        AddLabel(button.AddChild("label", RectTransform.Filling(4, 0, 4, 0)), "", 24);
        return button.AddClick();
    }

    /// <summary>
    /// The smallest size is half of the one asked for: 24 on a button may go down to 12, the
    /// title's 18 to 9. The text stays on one line, shows tags as they are written, and leaves
    /// touches to the button under it.
    /// </summary>
    static Text AddLabel(SceneObject item, string value, float size) => item.Add<Text>(text =>
    {
        (text._value, text._font, text._fontSize, text._smallestSize) = (value, Art.Font("bold"), size, size / 2);
        (text._color, text._wraps, text._readsTags, text._isTouchable) = (Color.White, false, false, false);
    });
}
