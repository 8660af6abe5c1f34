/*
 * Builds the tip as one popup with three cards in a row and files it in the Login bundle. An area
 * as large as the window catches the tap, and the panel above it lets touches through. The names
 * of the cards are also the paths by which the clip in Motions finds them and brings them in.
 */
using Game;

namespace Content;

/// <summary>Three pictures that say how the bar works, one after the other. A tap anywhere takes them away.</summary>
sealed class TipWindow : IBundleAuthor
{
    const float CardWidth = 190, CardHeight = 236;

    public void Pack(Package package)
    {
        var window = WindowFrame.Popup("pbTipView");
        window.AddBackdrop();
        // Added before the panel and so lies beneath it. It shows nothing; the touch area makes it
        // catch taps.
        var close = window.AddChild("close", RectTransform.Filling());
        close.Add<TouchArea>();
        var tip = window.AddPanel(690);
        // Without this the panel would swallow the taps that are meant for the area below it.
        tip.Add<CanvasGroup>(group => group._blocksTouches = false);
        tip.AddRibbon("Level rewards", Paint.Blue);
        var cards = tip.AddRow(CardHeight, 12);
        var wins = AddStep(cards, "1", "card-green", "Win levels");
        wins.AddSpot(0, 58).AddPicture("trophy", 104);
        var path = AddPath(wins.AddSpot(0, -24));
        var star = AddStep(cards, "2", "card-blue", "Fill the bar");
        // A fixed fill that serves as a picture; the view is not given this bar.
        star.AddSpot(-8, 26).AddBar(Paint.Blue, 140, 40).Fill._fillAmount = 0.7f;
        star.AddSpot(58, 28).AddPicture("star", 80);
        var rewards = AddStep(cards, "3", "card-yellow", "Get rewards");
        // Two by two: the centers are 84 apart both ways, which leaves 4 between pictures of 80.
        foreach (var (picture, x, y) in new[] { ("coin", -42f, 66f), ("hammer", 42f, 66f), ("broom", -42f, -18f), ("shuffle", 42f, -18f) })
            rewards.AddSpot(x, y).AddPicture(picture, 80);
        tip.AddText("Tap to continue", 30, 500);
        tip.Add<Animator>(animator => (animator._controller, animator._isUnscaled) = (Motions(), true));
        window.Add<PbTipView>(view => (view._btnClose, view._path) = (close.AddClick(), path));
        package.Bundle("Login").AddTemplate("pbTipView", window);
    }

    /// <summary>From the level that the player has reached to the next one.</summary>
    static MainLevelPath AddPath(SceneObject place)
    {
        // Added first so that the round level signs cover its ends. It reaches from -35 to 35 and
        // the signs begin at 15 on both sides, so 30 of it can be seen.
        place.AddChild("way", RectTransform.At(0, 0, 70, 10)).Add<Image>(image => image._sprite = Art.Sprite("white-round"));
        return place.Add<MainLevelPath>(path => (path._lbl_curr_level, path._lbl_next_level) = (AddLevel(-46, Paint.Green), AddLevel(46, Paint.Blue)));

        Text AddLevel(float x, Paint paint)
        {
            var level = place.AddFree("level", RectTransform.At(x, 0, 62, 66));
            level.Add<Image>(image => image._sprite = Art.Sprite(paint.Of("button-round")));
            return level.AddHeadline("", 26, paint.Edge(), RectTransform.At(0, 2, 54, 40));
        }
    }

    /// <summary>
    /// The name has to be the one that Motions uses after "row/".
    /// </summary>
    static SceneObject AddStep(SceneObject row, string name, string picture, string words)
    {
        var card = row.AddPart(name, CardWidth, CardHeight);
        card.Add<Image>(image => image._sprite = Art.Sprite(picture));
        card.AddHeadline(words, 27, Paints.Night, RectTransform.At(0, -84, CardWidth - 24, 44));
        return card;
    }

    /// <summary>
    /// The cards come one by one, 0.4 seconds apart, each growing for 0.3. The first key of each is
    /// 0, which keeps a card hidden until its turn: the third one until second 1.
    /// </summary>
    static AnimatorController Motions() => new AnimatorController("tip motions")
        .State(new AnimationClip("Appear")
            .Scale("row/1", new(0.2f, 0), new(0.5f, 1, Ease.OutBack))
            .Scale("row/2", new(0.6f, 0), new(0.9f, 1, Ease.OutBack))
            .Scale("row/3", new(1, 0), new(1.3f, 1, Ease.OutBack)));
}
