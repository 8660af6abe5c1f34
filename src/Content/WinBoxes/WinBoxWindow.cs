/*
 * Builds the window for wins in a row for the Login bundle: the bar towards the next box, a card
 * for each phase, the play button, and the box and rewards that fly. Window puts it all together
 * and gives the parts to WinView. AddBox makes one card and returns its box and its count as a
 * pair, which are then split into two lists with matching indexes.
 */
using Game;

namespace Content;

/// <summary>The boxes for wins in a row, and the way to the next of them.</summary>
sealed class WinBoxWindow : IBundleAuthor
{
    /// <summary>From the first phase to the last.</summary>
    static readonly (string Chest, string Card)[] s_boxes = [("chest-wood", "card-blue"), ("chest-blue", "card-purple"), ("chest-gold", "card-yellow")];

    public void Pack(Package package) => package.Bundle("Login").AddTemplate("winView", Window());

    static SceneObject Window()
    {
        var window = WindowFrame.Popup("winView");
        window.AddBackdrop();
        var panel = window.AddPanel(650);
        var title = panel.AddRibbon("", Paint.Gold);
        var close = panel.AddClose();
        panel.AddText("Win levels in a row for more chests!", 30, 560);
        var way = panel.AddRow(110);
        var (fill, step) = way.AddBar(Paint.Yellow, 440, 54);
        // The chest hangs on the parent of the fill and not on the fill itself, so it keeps its
        // place at the right end while the fill changes.
        var next = fill.Transform.Parent!.Object.AddSpot(Alignment.Right, 18, 6).AddPicture("chest-wood", 112);

        // Later cards lie over earlier ones; what a box tells reaches over its neighbours.
        var row = panel.AddRow(226, 16);
        // The array is needed because places is read twice below. A lazy Select would call AddBox
        // again on the second reading, which makes six cards instead of three and pairs the boxes
        // with the counts of other cards.
        var places = s_boxes.Select(box => AddBox(row, box.Chest, box.Card)).ToArray();
        var play = panel.AddButton("Play", width: 330, height: 120).Invite();

        // The flying box and the rewards belong to the window and are added after the panel, so
        // they can cross it without being held by its column.
        var flying = window.AddSpot(0, 0).AddPicture("chest-wood", 112);
        var rewards = window.AddFree("fly rewards", RectTransform.At(0, 0, 0, 0));
        rewards.Add<RowLayout>(line => (line._spacing, line._childAlignment) = (10, Alignment.Center));
        // Four reward places are made in advance. With gaps of 10 they take 4 * 156 + 3 * 10 = 654
        // across, centred on the window.
        for (var i = 0; i < 4; i++)
            rewards.AddReward(width: 156);
        window.Add<WinView>(view =>
        {
            (view._lbl_win_title, view._btn_play, view._btn_close) = (title, play, close);
            (view._win_pb_pro, view._lbl_win_step, view._img_icon_box, view._img_fly_box) = (fill, step, next, flying);
            (view._boxes, view._counts, view._fly_rewards) = ([.. places.Select(static place => place.Box)], [.. places.Select(static place => place.Count)], rewards);
        });
        return window;
    }

    static (RewardBox Box, Text Count) AddBox(SceneObject row, string chest, string card)
    {
        // Three cards of 172 with gaps of 16 take 548 of the panel's 650. A fourth would need 736,
        // so another phase means narrower cards or a wider panel.
        var place = row.AddPart("box", 172, 226);
        place.Add<Image>(image => image._sprite = Art.Sprite(card));
        var box = place.AddSpot(0, 24).AddRewardBox(chest, 130);
        return (box, place.AddHeadline("0", 36, Paints.Night, RectTransform.At(0, -76, 150, 48)));
    }
}
