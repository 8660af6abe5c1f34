/*
 * Lays out the scrolling track of a season inside a given frame. AddTrack builds one row and gives
 * it to a recycling grid as the template, then sets the bonus at the lower end of the same
 * scrolled content. A row consists of three reward slots and a marker, made by AddSlot and
 * AddMarker and tied together by a PassRowView. The grid's padding and the bonus's position depend
 * on the same constants and have to change together.
 */
using Kit;

namespace Content;

/// <summary>The milestones of a season with their rewards, and the bonus behind the last one.</summary>
static class PassTrack
{
    const float RowHeight = 188, BonusHeight = 246, Foot = 168, Head = 12;

    public static (PassPillarView Pillar, PassBonusMilestoneView Bonus, PassBonusSingleMilestoneView SingleBonus) AddTrack(this SceneObject frame)
    {
        // Negative padding on the two sides lets what overhangs the frame by up to 30 units remain
        // visible, while the upper and lower edges cut exactly.
        frame.Add<Mask>(mask => mask._padding = new(-30, 0, -30, 0));
        frame.Add<TouchArea>();
        var content = frame.AddChild("content", new RectTransform());
        var row = content.AddChild("row", RectTransform.At(0, 0, PassColumns.Width, RowHeight));
        MakeRow(row);
        frame.Add<ScrollView>(view => view._content = (RectTransform)content.Transform);
        // The padding below the rows is 246 + 168 = 414, just the room that the bonus and its foot
        // take up, so the last row never runs beneath the bonus. Ten rows come to 12 + 1880 + 414
        // = 2306 units, if the grid puts no gaps between them.
        var rows = frame.Add<RecyclingGrid>(grid =>
            (grid._template, grid._cellSize, grid._padding) = (row, new(PassColumns.Width, RowHeight), new(0, 0, Head, BonusHeight + Foot)));
        var end = content.AddChild("bonus", RectTransform.At(Alignment.Lower, 0, Foot, PassColumns.Width, BonusHeight));
        // Both kinds of bonus are built into the same end piece, and the caller gets a view of
        // each.
        return (frame.Add<PassPillarView>(pillar => pillar._rows = rows), PassBonus.Make(end), PassBonus.MakeSingle(end));
    }

    static void MakeRow(SceneObject row)
    {
        // Children are created from left to right: free, marker, premium, plus. The slots array
        // leaves the marker out, so its indexes are 0 for free, 1 for premium and 2 for plus.
        row.AddColumns();
        var free = AddSlot(row, "card-blue");
        var marker = AddMarker(row);
        var premium = AddSlot(row, "card-yellow");
        var plus = AddSlot(row, "card-purple");
        row.Add<PassRowView>(view => (view._marker, view._slots) = (marker, [free, premium, plus]));
    }

    static PassMarkerView AddMarker(SceneObject row)
    {
        var middle = row.AddMiddle("marker");
        // The three lines lie on top of each other in the order of these calls. The outer one is
        // 26 wide and the inner ones 18, which leaves a rim of 4 on either side; the sign comes
        // later and covers them.
        AddLine("track", 26, Color.Hex("#1C2C5E"));
        AddLine("hollow", 18, Color.Hex("#3A518F"));
        var fill = AddLine("fill", 18, Color.Hex("#FFC933"));
        // Progress runs downwards, from the milestone above to the one below.
        fill._fill = ImageFill.FromTop;
        var sign = middle.AddFree("sign", RectTransform.At(0, 0, 74, 78)).Add<Image>(image => (image._sprite, image._isTouchable) = (Art.Sprite("button-round-yellow"), false));
        var number = sign.Object.AddHeadline("1", 34, Paints.Night, RectTransform.Filling(8, 14, 8, 8));
        return middle.Add<PassMarkerView>(view =>
        {
            (view._texts, view._image, view._barFill) = ([number], sign, fill);
            (view._activeSprite, view._unactiveSprite) = (Art.Sprite("button-round-yellow"), Art.Sprite("button-round-grey"));
        });

        Image AddLine(string name, float width, Color color)
        {
            // The height of 0 is relative to anchors that span the row from bottom to top, so a
            // line is as tall as its row and meets the line of the next one.
            var place = RectTransform.At(0, 0, width, 0);
            (place._anchorMin, place._anchorMax) = (new(0.5f, 0), new(0.5f, 1));
            return middle.AddFree(name, place).Add<Image>(image => (image._color, image._isTouchable) = (color, false));
        }
    }

    /// <summary>
    /// The slots differ only in the picture of their card; no tier is set here.
    /// </summary>
    static PassRewardSlotView AddSlot(SceneObject row, string picture)
    {
        var slot = row.AddColumn("slot");
        var card = slot.AddChild("card", RectTransform.Filling(8, 10, 8, 8));
        card.Add<Image>(image => image._sprite = Art.Sprite(picture));
        var ready = card.AddChild("ready", RectTransform.Filling());
        ready.Add<Image>(image => (image._sprite, image._isTouchable) = (Art.Sprite("card-green"), false));
        ready.AddFree("glow", RectTransform.At(0, 12, 210, 170)).Add<Image>(glow =>
            (glow._sprite, glow._color, glow._isTouchable) = (Art.Sprite("glow"), Color.Hex("#FFFBD0").WithAlpha(0.9f), false));
        // The rewards and the chest share this group, which lets the view fade them together
        // without touching the card, the lock or the check.
        var goods = card.AddChild("rewards", RectTransform.Filling(6, 24, 6, 0));
        goods.Add<RowLayout>(line => (line._spacing, line._childAlignment) = (4, Alignment.Center));
        var group = goods.Add<CanvasGroup>();
        var chest = Chests.AddThrowingChest(goods, 108);
        // What it throws stays within the column.
        chest._scale = 0.7f;
        var reward = card.AddFree("samples", RectTransform.At(0, 0, 0, 0)).AddRewardSample<PassRewardView>(92, 30).Get<PassRewardView>()!;
        // The holder is switched off and not the reward, whose own active flag stays as it was. A
        // copy placed under an active parent is thus not hidden by this call.
        reward.Transform.Parent!.Object.SetActive(false);

        var claim = card.AddFree("claim", RectTransform.At(Alignment.Lower, 0, -8, 150, 52));
        claim.Add<Image>(image => (image._sprite, image._isTouchable) = (Art.Sprite("button-small-green"), false));
        claim.AddHeadline("Claim!", 28, Paint.Green.Edge(), RectTransform.Filling(12, 12, 12, 6));
        var padlock = card.AddSpot(Alignment.UpperRight, -24, -26);
        padlock.AddPicture("lock", 50);
        var done = card.AddSpot(Alignment.LowerRight, -34, 36);
        done.AddPicture("check", 70);
        var button = card.AddClick();
        var info = card.AddSpot(Alignment.UpperLeft, 26, -26).AddRoundButton("sign-info", Paint.Blue, 46);
        // The green card and the claim sign form one list, as both belong to the claimable state.
        return slot.Add<PassRewardSlotView>(view =>
        {
            (view._button, view._claimedObject, view._lockObject, view._objectsToActiveIfCanBeClaimed) = (button, done, padlock, [ready, claim]);
            (view._rewards, view._rewardViewTemplate, view._chest, view._infoButton) = (group, reward, chest, info);
            view._purchasedAndNotReachedText = "Win more keys to get here!";
            view._unpurchasedAndNotReachedText = "Win keys to get here, and get the premium pass!";
        });
    }
}
