/*
 * Builds the window that asks for a rating and packs it under its own theme. Title, text and
 * button label start empty and are handed to the view, together with the row of stars that AddStar
 * fills.
 */
using Kit;

namespace Content;

/// <summary>Asks what the player thinks of the game.</summary>
sealed class RatingWindow : IBundleAuthor
{
    const int StarCount = 5;
    const float StarSize = 100;

    public void Pack(Package package) => OfferWindows.Add(package, "rateus-default", "window", Window());

    static SceneObject Window()
    {
        var window = WindowFrame.Popup("rating");
        var exit = window.AddBackdrop().MakeExit();
        var panel = window.AddPanel();
        panel.AddCrest("thumb-up", 220);
        var title = panel.AddRibbon("", Paint.Purple);
        var words = panel.AddText("", 34, 540);
        // Five stars of 100 take 500 of the card's 556 units; a sixth would not fit without a
        // wider card or smaller stars.
        var stars = panel.AddCard(556, StarSize + 40).AddRow(StarSize, 0).Add<RateUsStarGroup>();
        for (var i = 0; i < StarCount; i++)
            AddStar(stars.Object);
        var send = panel.AddButton("", width: 340);
        var close = panel.AddClose();
        window.Add<RateUSWindowView>(view =>
        {
            (view._headerTexts, view._subheaderTexts, view._closeButton, view._backgroundClose) = ([title], [words], close, exit);
            (view._starGroup, view._ctaButton, view._ctaText) = (stars, send, send.Label());
        });
        return window;
    }

    static void AddStar(SceneObject row)
    {
        var star = row.AddPart("star", StarSize, StarSize);
        // The touch area covers the full 100 units while the pictures measure 92, so there is no
        // dead gap between neighbours.
        star.Add<TouchArea>();
        // It stays below the bright one, which pops up on it.
        star.AddSpot(0, 0).AddPicture("star-empty", StarSize * 0.92f);
        var bright = star.AddSpot(0, 0).AddPicture("star", StarSize * 0.92f).Object;
        // Unscaled, so the star still moves while game time stands still.
        bright.Add<Animator>(animator => (animator._controller, animator._isUnscaled) = (Art.Once(WindowMotions.OfDots), true));
        star.Add<RateUsStarItem>(item => item._selectedVisual = bright);
    }
}
