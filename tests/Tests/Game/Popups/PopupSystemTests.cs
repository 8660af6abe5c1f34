/*
 * Checks which popups are open, in what order they lie and who is told, even if templates arrive
 * late or never. TestPopups holds the system under test: Show asks for a popup, Arrive lets a slow
 * template come, and TapClose presses the close button. Seen lists the visible popups from back to
 * front, with ~ for the dark sheet, which lies right below the front one.
 */
using Game;

namespace Tests;

public class PopupSystemTests
{
    /// <summary>+ asks for a popup, - closes it, ! lets its template come. What is seen in the end, from back to front.</summary>
    [Theory]
    [InlineData("+a !a +b !b", "a ~ b")]
    [InlineData("+a +b !b !a", "a ~ b")]
    [InlineData("+a !a +b !b -b", "~ a")]
    [InlineData("+a !a +b !b -a", "~ b")]
    [InlineData("+a -a !a", "")]
    [InlineData("+a -a +a !a", "~ a")]
    [InlineData("+a +a !a +a", "~ a")]
    [InlineData("+a !a +b -b !b", "~ a")]
    [InlineData("+a !a -a +b !b +a", "b ~ a")]
    [InlineData("+missing +a !a !missing", "~ a")]
    [InlineData("+bare +broken !bare !broken", "")]
    [InlineData("+a !a +broken !broken", "~ a")]
    [InlineData("+a +b +c !c !a * !b", "")]
    public void Whatever_comes_late_the_right_popups_are_left(string steps, string seen)
    {
        // With isSlow a template comes when Arrive is called, so the rows can close or ask for
        // popups in between. "+a +b !b !a" ends as "a ~ b": the order of asking counts, not that
        // of arrival.
        using var game = new TestPopups(isSlow: true);
        foreach (var step in steps.Split(' '))
        {
            // The step * has no name and falls through to the last branch, which closes all.
            var name = step[1..];
            if (step[0] == '+')
                game.Show(name);
            else if (step[0] == '-')
                game.System.ClosePopupByType(name);
            else if (step[0] == '!')
                game.Arrive(name);
            else
                game.System.CloseAllPopups();
            game.App.Step();
        }
        Assert.Equal(seen, game.Seen);
        // Popups that were closed early, are missing or fail in Show must not count as open, nor
        // keep what lies below blocked.
        Assert.Equal(seen != "", game.System.IsAnyPopupOpen());
        Assert.Equal(seen == "", game.IsFreeBelow);
    }

    [Fact]
    public void A_template_that_never_comes_holds_up_the_others_for_a_moment_only()
    {
        using var game = new TestPopups(isSlow: true);
        game.Show("stuck");
        game.Show("a");
        game.Arrive("a");
        // Within three seconds the system stops waiting for "stuck" and shows "a". When "stuck"
        // comes after all, it goes below "a", because it was asked for first.
        game.App.Run(3f);
        Assert.Equal("~ a", game.Seen);
        game.Arrive("stuck");
        Assert.Equal("stuck ~ a", game.Seen);
    }

    [Fact]
    public void Popups_of_a_lower_priority_wait_until_those_above_are_closed()
    {
        using var game = new TestPopups();
        game.Show("low");
        game.Show("high", 5);
        game.Show("higher", 5);
        // "late" has the same priority as "low" and waits with it. Both popups of priority 5 have
        // to be closed before these two are seen.
        game.Show("late");
        Assert.Equal("high ~ higher", game.Seen);
        game.System.ClosePopupByType("high");
        game.System.ClosePopupByType("higher");
        Assert.Equal("low ~ late", game.Seen);
    }

    [Fact]
    public void What_lies_over_one_popup_lies_below_the_dark_sheet_and_the_next_popup()
    {
        using var game = new TestPopups();
        game.Show("a");
        game.App.Run(0.5f);
        // The bubble sorts itself with order 1 inside popup "a". That order must not lift it above
        // the sheet or above "b".
        var bubble = game.View("a").Object.AddChild("bubble", new RectTransform()).Add<Canvas>(canvas => (canvas._sortsItself, canvas._sortingOrder) = (true, 1));
        game.Show("b");
        game.App.Run(0.5f);
        var sheet = game.App.Scenes.FindAll<PopupOverlayView>().Single().Get<Canvas>()!;
        Assert.True(bubble.TotalOrder < sheet.TotalOrder);
        Assert.True(sheet.TotalOrder < game.View("b").Get<Canvas>()!.TotalOrder);
    }

    [Fact]
    public async Task The_close_button_closes_first_and_tells_then()
    {
        using var game = new TestPopups();
        var heard = new List<string>();
        game.System.PopupOpened += type => heard.Add($"opened {type}");
        game.System.PopupClosed += type => heard.Add($"closed {type}, open: {game.System.IsPopupOpen(type)}");
        // This listener throws on each closing, and the popup's own callback must still be called
        // after it.
        game.System.PopupClosed += _ => throw new InvalidOperationException("A listener fails.");
        for (var i = 0; i < 2; i++)
        {
            Assert.True(await game.System.ShowPopup(new("a", id => heard.Add($"id {id}"), () => heard.Add("shown"))));
            // A popup that is already open is refused with false, and the callback of the refused
            // request is never called.
            Assert.False(await game.System.ShowPopup(new("a", _ => heard.Add("twice"))));
            game.App.Run(0.5f);
            game.TapClose();
        }
        // When PopupClosed is raised the popup is no longer open, and its own callback comes last.
        string[] round = ["shown", "opened a", "closed a, open: False", "id 0"];
        Assert.Equal([.. round, .. round], heard);
    }

    [Fact]
    public void Who_hears_that_a_popup_was_closed_can_show_it_anew()
    {
        using var game = new TestPopups();
        var closed = "";
        // The listener asks for the same popup while its closing is still being reported. The
        // closing must not take the new one down, nor call its callback, so "second" is missing.
        game.System.PopupClosed += _ => game.System.ShowPopup(new("a", _ => closed += "second")).Forget();
        game.System.ShowPopup(new("a", _ => closed += "first")).Forget();
        game.App.Run(0.5f);
        game.TapClose();
        Assert.Equal("first", closed);
        Assert.Equal("~ a", game.Seen);
    }

    [Fact]
    public void A_popup_that_is_asked_for_again_while_it_leaves_is_there_at_once()
    {
        using var game = new TestPopups();
        game.Show("a");
        game.App.Run(0.5f);
        game.System.CloseAllPopups();
        game.App.Step();
        // One step after closing, the view is still there on its way out, but what lies below is
        // already free.
        Assert.True(game.View("a").Object.IsActive);
        Assert.True(game.IsFreeBelow);
        // Asking now must bring the popup back without waiting for it to leave, and its close
        // button must work right away.
        game.Show("a");
        Assert.Equal("~ a", game.Seen);
        game.TapClose();
        Assert.Equal("", game.Seen);
    }
}
