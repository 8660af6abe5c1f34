/*
 * Covers two ways to switch how an object looks. StateController records the looks of the State
 * components on and below its object under a name and brings them back by name or index.
 * UIStateController goes by pages written by hand: it applies the resets first and then what the
 * chosen page names. Both are tried on copies of a dormant template, since what is set there has
 * to survive Copy.
 */
using Toolbox;

namespace Tests;

public class StateTests
{
    [Fact]
    public void Looks_come_back_as_they_were_recorded()
    {
        using var app = TestApp.New();
        var card = SceneObject.Dormant("card", RectTransform.At(0, 0, 100, 100));
        var image = card.Add<Image>();
        card.Add<StateImage>();
        var title = card.AddChild("title", RectTransform.At(0, 10, 80, 20));
        var text = title.Add<Text>(t => t._value = "Play");
        title.Add<StateText>();
        title.Add<StateTransform>();
        var states = card.Add<StateController>();
        // Record takes the values as they are now, so the changes between the two calls are what
        // sets Ready and Locked apart.
        states.Record("Ready");
        (image.Color, text.Value, ((RectTransform)title.Transform).AnchoredPosition) = (Color.Black, "Level 20", new(0, -30));
        states.Record("Locked");

        // What was recorded in the template holds for its copies.
        var copy = card.Copy();
        var (look, label) = (copy.Get<StateController>()!, copy.GetInChildren<Text>()!);
        // The look recorded last counts as the one shown. Switching to it again therefore changes
        // nothing and returns false, as an unknown name does.
        Assert.Equal("Locked", look.ShowState);
        Assert.False(look.Switch("Locked"));
        Assert.False(look.Switch("Unknown"));
        Assert.True(look.Switch("Ready"));
        Assert.Equal((Color.White, "Play", new Vector2(0, 10)), (copy.Get<Image>()!.Color, label.Value, ((RectTransform)label.Transform).AnchoredPosition));
        Assert.True(look.Switch(1));
        Assert.Equal((Color.Black, "Level 20"), (copy.Get<Image>()!.Color, label.Value));
        // A controller without any recorded look still answers with a name.
        Assert.Equal("New State 1", new SceneObject("empty").Add<StateController>().ShowState);
    }

    [Fact]
    public void What_came_after_a_look_was_recorded_keeps_its_own()
    {
        using var app = TestApp.New();
        var card = new SceneObject("card", RectTransform.At(0, 0, 100, 100));
        card.Add<StateImage>();
        var states = card.Add<StateController>();
        // There is no Image yet, so Empty holds no colour, and switching back to it leaves the
        // later black alone.
        states.Record("Empty");
        var image = card.Add<Image>();
        image.Color = Color.Black;
        states.Record("Full");

        Assert.True(states.Switch("Empty"));
        Assert.Equal(Color.Black, image.Color);
    }

    [Fact]
    public void A_page_changes_what_it_names_after_the_common_part()
    {
        using var app = TestApp.New();
        var window = SceneObject.Dormant("window", new RectTransform());
        var (bank, hint) = (window.AddChild("bank", RectTransform.At(5, 5, 10, 10)), window.AddChild("hint"));
        var rect = (RectTransform)bank.Transform;
        window.Add<UIStateController>(states =>
        {
            (states._hides, states._index) = ([hint], 5);
            states._resets = [new() { Target = rect, AnchorPosition = new(1, 1), LocalScale = Vector3.One }];
            states._pages = [new(), new(new UIStateElement { Target = rect, LocalScale = new(2) }), new(new UIStateElement { Target = rect, IsActiveSelf = false })];
        });
        var copy = window.Copy();
        var (pages, shown) = (copy.Get<UIStateController>()!, (RectTransform)copy.Find("bank")!.Transform);
        // The index 5 lies past the three pages and ends at 2, the last.
        Assert.Equal((2, false, false), (pages.GetPageIndex(), shown.Object.IsActive, copy.Find("hint")!.IsActive));
        pages.SwitchPage(7);
        pages.SwitchPage(1);
        // The place (1, 1) comes from the reset, as page 1 names none. Its scale of 2 wins over
        // the reset's 1 because the page is applied afterwards.
        Assert.Equal((1, new Vector2(1, 1), new Vector3(2), false), (pages.GetPageIndex(), shown.AnchoredPosition, shown.LocalScale, shown.Object.IsActive));
    }
}
