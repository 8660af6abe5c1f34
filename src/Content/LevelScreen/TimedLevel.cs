/*
 * Builds the countdown of levels with a time limit and the two windows that offer more time or
 * another life. Pack stores the windows as templates in the "Level" bundle, while Timer is called
 * directly and returns a fresh sheet each time. Both windows follow one pattern: a popup frame
 * with lives and purse, a panel with its offers, and at the end a view component that receives the
 * buttons and texts.
 */
using Game;
using Runtime;

namespace Content;

/// <summary>The countdown of levels with a limit, and the offer of more time.</summary>
sealed class TimedLevel : IBundleAuthor
{
    /// <summary>
    /// Scale of the clock in the banner: 200 by 62 becomes 340 by about 105.
    /// </summary>
    const float BannerSize = 1.7f;

    public void Pack(Package package)
    {
        package.Bundle("Level").AddTemplate("addtimeView", MoreTime());
        package.Bundle("Level").AddTemplate("powerView", MoreLives());
    }

    /// <summary>The countdown in its corner, and the banner in the middle from which it comes.</summary>
    public static SceneObject Timer()
    {
        var sheet = SceneObject.Dormant("timer", RectTransform.Filling());
        var pill = sheet.AddSpot(Alignment.UpperLeft, 130, -190).AddChild("corner", RectTransform.At(0, 0, 200, 62));
        pill.Add<Image>(image => image._sprite = Art.Sprite("resource-bar"));
        var time = pill.AddHeadline("", 34, Paints.Night, RectTransform.Filling(22, 5, 44, 3));
        var add = pill.AddFree("more", RectTransform.At(Alignment.Right, 18, 0, 56, 59)).MakeRound("sign-plus", Paint.Green);

        var banner = sheet.AddChild("banner", RectTransform.At(0, 60, 750, 170));
        banner.Add<Image>(image => image._color = UIRoot2d.Shade.WithAlpha(0.72f));
        var place = RectTransform.At(0, 0, 0, 0);
        place._scale = new(BannerSize);
        var large = banner.AddChild("large", place);
        // Has the same 200 by 62 as the pill in the corner, so at scale 1 the two are equally
        // large.
        var clock = large.AddChild("clock", RectTransform.At(0, 0, 200, 62));
        clock.AddSpot(-66, 0).AddPicture("clock", 62);
        var bannerTime = clock.AddHeadline("", 46, Paints.Night, RectTransform.Filling(52, 0, -30, 0));
        // Sits on the pill and not on the banner, so it stays active when the banner is switched
        // off. It gets both texts, as the time appears in either place.
        pill.Add<LevelSeconds>(timer => (timer._txtTimer, timer._btnAddSeconds, timer._horGo, timer._horTxtTimer) = (time, add, banner, bannerTime));
        sheet.SetLayers(UIRoot2d.RenderLayer);
        return sheet;
    }

    static SceneObject MoreTime()
    {
        // The same name under which Pack adds the template; keep the two alike.
        var window = WindowFrame.Popup("addtimeView");
        var lives = AddLives(window);
        window.AddPurse();
        var panel = window.AddPanel();
        panel.AddRibbon("More time?");
        var close = panel.AddClose();
        panel.AddPicture("clock", 170);
        // This and the "200" on the button are starting words. The view gets both texts, so the
        // amounts can change without building the window again.
        var seconds = panel.AddTitle("+60", 64);
        panel.AddText("Only a few screws are left!");
        var offers = panel.AddRow();
        var buy = offers.AddButton("200", icon: "coin");
        var video = offers.AddVideoButton("Free", "Level_Add_Time", 250);
        // Asking the counter for its Button works only because AddLives made it clickable.
        window.Add<AddtimeView>(view =>
            (view._lives, view._seconds, view._price, view._close, view._buy, view._video) = (lives.Get<Button>(), seconds, buy.Label(), close, buy, video));
        return window;
    }

    static SceneObject MoreLives()
    {
        var window = WindowFrame.Popup("powerView");
        var lives = AddLives(window);
        window.AddPurse();
        var panel = window.AddPanel();
        panel.AddRibbon("Lives");
        var close = panel.AddClose();
        panel.AddPicture("heart", 190);
        // One window serves two occasions: this part offers a life, the other warns before
        // leaving. Both are built active in the same panel and handed to PowerView as separate
        // objects.
        var offer = AddPart("Play on with one more life!");
        var offers = offer.AddRow();
        var buy = offers.AddButton("Refill 250", icon: "coin", width: 290);
        var video = offers.AddVideoButton("Free", "Level_Add_Life", 220);
        var warning = AddPart("If you leave the level, you lose a life.");
        var leave = warning.AddButton("Leave", Paint.Red);
        // Despite its name, _pl_hammer receives the warning about leaving; it has nothing to do
        // with the booster.
        window.Add<PowerView>(view =>
        {
            (view._pl_power, view._btn_gold, view._lbl_get_coins, view._btn_video) = (offer, buy, buy.Label(), video);
            (view._pl_hammer, view._btn_leave, view._lives, view._btn_close) = (warning, leave, lives, close);
        });
        return window;

        SceneObject AddPart(string words)
        {
            var part = panel.AddChild("part", RectTransform.At(0, 0, 542, 200));
            // The column sets its own height by what it holds, so the 200 above is only a start,
            // while the width of 542 stays.
            part.Add<ColumnLayout>(column => (column._spacing, column._sizesHeight, column._childAlignment) = (24, true, Alignment.Center));
            part.AddText(words, 34);
            return part;
        }
    }

    static SceneObject AddLives(SceneObject window)
    {
        // Placed in a level area and not in the panel, so the counter keeps to the same edges as
        // the level's own buttons, at the height of the settings.
        var counter = window.AddLevelArea().AddSpot(Alignment.UpperLeft, 130, -58).AddLivesCounter().Object;
        counter.AddClick();
        return counter;
    }
}
