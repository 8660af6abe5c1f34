/*
 * Builds one popup as a template, copies it into the high layer and wires up the copy. Each method
 * that adds something fills one row or part of the panel with buttons whose press components are
 * set up in the initializers passed to them. The counter is the exception: its buttons get their
 * handlers only after the copy is made, from components looked up in the copy. The two groups of
 * tabs hand lists of buttons to their controllers, and those lists must keep the order in which
 * the tabs are laid out.
 */
using Content;
using Runtime;
using Toolbox;

namespace Gallery;

/// <summary>What buttons and tabs do when they are pressed, held and clicked twice, and how they call for it.</summary>
static class PressesPage
{
    public static void Build(Stage stage) => WindowsPage.Open(stage, () =>
    {
        var window = WindowFrame.Popup("presses");
        window.AddBackdrop(0.5f);
        var panel = window.AddPanel(660);
        panel.AddRibbon("Press me!", Paint.Green);
        AddCallers(panel.AddRow(140, 34));
        AddFeelers(panel.AddRow(116, 20));
        AddCounter(panel.AddCard(560, 150, "card-blue").AddRow(100, 24));
        AddFolders(panel.AddPart("folders", 560, 200));
        AddBar(panel.AddPart("bar", 560, 130));
        var shown = window.Copy(UIRoot2d.Instance!.GetLayer(UILayer.HighLayer));
        // The labels that change are the ones on the screen, so the handlers are tied to the copy
        // and not to the template.
        Count(shown);
    });

    static void AddCallers(SceneObject row)
    {
        row.AddPicture("gift", 120).Object.Add<ZynButtonScaleEffect>();
        row.AddPicture("clock", 120).Object.Add<ZynButtonRotateEffect>(wobble => (wobble.z, wobble.delay) = (9, 1));
        var place = row.AddPart("place", 120, 120);
        // The picture hangs 600 to the right of its place in the row, and the slide's x is the
        // same distance back. Change the two numbers together.
        place.AddSpot(600, 0).AddPicture("rocket", 120).Object.Add<ZynButtonMoveEffect>(slide => (slide.x, slide.time, slide.delay) = (-600, 0.8f, 0.2f));
    }

    static void AddFeelers(SceneObject row)
    {
        Plain(row.AddButton("Springs", Paint.Blue, width: 180)).Object.Add<ZynScaleButton>(spring => (spring.hoverScale, spring.upScale) = (1.04f, 1.15f));
        Plain(row.AddButton("Changes", Paint.Blue, width: 180)).Object.Add<ZynBgImgButton>(face =>
            (face.btnSprite, face.hoverSprite, face.pressSprite, face.upSprite) = (Art.Sprite("button-blue"), Art.Sprite("button-green"), Art.Sprite("button-yellow"), Art.Sprite("button-green")));
        var tinted = Plain(row.AddButton("Tints", Paint.Orange, width: 180)).Object;
        // The component gets its own button's image in a list, which is why the button is kept in
        // a local first.
        tinted.Add<ZynColorButton>(tint => (tint.imgs, tint.hoverColor) = ([tinted.Get<Image>()!], new(1, 0.95f, 0.75f)));
    }

    /// <summary>One that shows the pointer's doings itself, instead of giving way.</summary>
    static Button Plain(Button button)
    {
        (button._pressedScale, button._pressedColor) = (1f, Color.White);
        // A scale of 1 and white leave the look as it is, so only the added component shows the
        // press. The button is handed back so that the call can stay in a chain.
        return button;
    }

    static void AddCounter(SceneObject row)
    {
        row.AddRoundButton("sign-plus", Paint.Green, 92).Object.Add<ZynLongTouchButton>();
        row.AddResource("coin", "0", 190);
        row.AddButton("Once or twice", Paint.Purple, width: 200, height: 88).Object.Add<ZynDoubleClick>();
    }

    static void Count(SceneObject shown)
    {
        var (coins, holder, clicker) = (0, shown.GetInChildren<ZynLongTouchButton>()!, shown.GetInChildren<ZynDoubleClick>()!);
        // The number is found by position: the coin must stay the second child of the row, right
        // after the round button that is held.
        var (number, label) = (holder.Object.Transform.Parent!.Children[1].Object.GetInChildren<Text>()!, clicker.Get<Button>()!.Label());
        holder.onLongClickUpHandler = _ => Show(coins + 1);
        holder.onLongClickExectuteHandler = _ => Show(coins + 10);
        (clicker.onClick, clicker.onDoubleClick) = (() => label.Value = "Once!", () => label.Value = "Twice!");

        // Stores the count while writing it, so the next call goes on from there: one short press
        // gives 1, and a step of a long one then gives 11.
        void Show(int count) => number.Value = $"{coins = count}";
    }

    static void AddFolders(SceneObject part)
    {
        var buttons = new List<Button?>();
        var papers = new List<SceneObject?>();
        foreach (var (i, (paint, picture)) in new[] { ("card-yellow", "chest-wood"), ("card-green", "chest-gold"), ("card-pink", "trophy") }.Index())
        {
            // The folders stand at x -180, 0 and 180, and the middle one is 10 higher than its
            // neighbours.
            var folder = part.AddChild(picture, RectTransform.At(-180 + i * 180, i == 1 ? 0 : -10, 220, 190));
            folder.Add<Image>(image => image._sprite = Art.Sprite(paint));
            folder.AddSpot(0, 22).AddPicture(picture, 112);
            buttons.Add(folder.Add<Button>(button => button._pressedScale = 1f));
            var mark = folder.AddSpot(0, -52);
            mark.AddPicture("check", 44);
            // Button and mark are added in the same pass, so both have the same index in their
            // lists.
            papers.Add(mark);
        }
        part.Add<ZynSwichPage>(pages => pages.PageButtonTab = [.. buttons!]);
        // Index 2 is the third folder, the pink one with the trophy. It must stay within the
        // lists.
        part.Add<ZynTabListCtrl>(tabs => (tabs.tabBtnList, tabs.selectTabList, tabs.initSelectIndex) = (buttons, papers, 2));
    }

    static void AddBar(SceneObject part)
    {
        var buttons = new List<Button?>();
        foreach (var (i, sign) in new[] { "sign-home", "sign-person", "sign-bell", "sign-settings" }.Index())
        {
            // Tabs 140 wide at x -210, -70, 70 and 210 fill the 560 of the part without gaps.
            var tab = part.AddChild(sign, RectTransform.At(Alignment.Lower, -210 + i * 140, 0, 140, 66));
            tab.Add<Image>(image => image._sprite = Art.Sprite("button-small-blue"));
            tab.AddSpot(0, 5).AddPicture(sign, 46);
            buttons.Add(tab.Add<Button>(button => button._pressedScale = 1f));
        }
        // The light starts under the second tab, which agrees with the selected index 1 given
        // below.
        var light = buttons[1]!.Object.AddFree("light", RectTransform.At(Alignment.Lower, 0, 0, 130, 90));
        // It lies over the tab, so it must not take the touches meant for the button.
        light.Add<Image>(image => (image._sprite, image._color, image._isTouchable) = (Art.Sprite("glow"), new(1, 1, 0.6f, 0.3f), false));
        part.Add<ZynTabCRLike>(tabs =>
        {
            (tabs.buttons, tabs._curSelectIndex, tabs.effect, tabs.tweenDuration) = (buttons, 1, light, 0.5f);
            (tabs.normalSprite, tabs.selectSprite) = (Art.Sprite("button-small-blue"), Art.Sprite("button-green"));
        });
    }
}
