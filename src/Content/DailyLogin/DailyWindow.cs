/*
 * Lays out the daily gifts window and packs it as the template "dailyView" of the bundle "Daily".
 * Pack works from the top down: counters, ribbon, tip, the cards and chest from DailyCards, then
 * the buttons. One GiftFlight is shared by the six cards and the chest. DailyView receives the
 * finished parts at the end, so a new part does nothing for it until it is assigned there.
 */
using Game;

namespace Content;

/// <summary>The week of gifts: six cards, and a chest as wide as all of them.</summary>
sealed class DailyWindow : IBundleAuthor
{
    /// <summary>
    /// Days must be a multiple of InRow: the height of the grid uses whole division, and 7 days
    /// would still get the room of two rows.
    /// </summary>
    const int Days = 6, InRow = 3;
    const float Gap = 14;
    /// <summary>
    /// Three cards and two gaps: 3 × 190 + 2 × 14 = 598.
    /// </summary>
    const float Width = InRow * DailyCards.Width + (InRow - 1) * Gap;

    static readonly (EPropType Type, string Picture)[] s_boosters = [(EPropType.kAddHole, "hammer"), (EPropType.kCleanScrews, "broom"), (EPropType.kRefresh, "shuffle")];

    public void Pack(Package package)
    {
        var window = WindowFrame.Popup("dailyView");
        // Its counters stand where the lobby has its own.
        window.AddBackdrop(0.6f)._isTouchable = false;
        var panel = window.AddPanel(690, picture: "panel-purple");
        var column = panel.Get<ColumnLayout>()!;
        (column._padding, column._spacing) = (new(26, 26, 86, 46), 12);
        // The counters stand above it.
        ((RectTransform)panel.Transform)._anchoredPosition.Y -= 34;
        // Kept because the coin flight made further down needs a counter to aim at.
        var coins = AddCounters(panel);
        panel.AddRibbon("Daily gifts", Paint.Gold);
        var close = panel.AddClose();
        var tip = panel.AddPart("tip", Width, 44);
        var today = tip.AddText("Today's gift is waiting for you!", 32, Width);
        var comeBack = tip.AddText("Come back tomorrow for more!", 32, Width);
        // Made before the cards, which take it as an argument. Its _coins follows later, on the
        // same object that the cards already hold.
        var flight = window.AddFree("flight", RectTransform.Filling()).Add<GiftFlight>();
        // The grid, the spacing and the chest need 418 + 44 + 226 = 688 of the 728.
        var week = panel.AddCard(Width + 44, 728, "panel-stage");
        week.Get<ColumnLayout>()!._spacing = 44;
        // Two rows without a gap after the last: 2 × (202 + 14) - 14 = 418.
        var days = week.AddPart("pl_daily", Width, Days / InRow * (DailyCards.Height + Gap) - Gap);
        days.Add<GridLayout>(grid => (grid._cellSize, grid._spacing, grid._childAlignment) = (new(DailyCards.Width, DailyCards.Height), new(Gap), Alignment.Center));
        var cards = Enumerable.Range(0, Days).Select(_ => days.AddDay(flight)).ToArray();
        var box = week.AddWeekBox(Width, flight);
        var ways = panel.AddRow(112, 24);
        // Each way has a grey twin, and the view gets both. The pairs are equally wide: 270 + 24 +
        // 290 and 280 + 24 + 280 both make 584.
        var (take, noTake) = (ways.AddButton("Claim", width: 270, height: 112).Invite(), AddGrey("Claim"));
        var (video, noVideo) = (ways.AddVideoButton("Double", "Daily_Reward_Double", width: 290, height: 112), AddGrey("Double"));
        // AddVideoButton has to put this component on the button's object; without it the next
        // line would fail on null.
        var info = video.Object.Get<VsqPurchaseInfo>()!;
        (info._uiSource, info._isSingle) = (VsqSource.daily_reward, true);
        flight._coins = flight.Object.AddCoinFlight(coins);
        window.Add<DailyView>(view =>
        {
            (view._pl_daily, view._dailyBox, view._btn_close, view._flight) = (cards, box, close, flight);
            (view._btn_get, view._btn_get_grey, view._btn_rv, view._btn_rv_grey) = (take, noTake, video, noVideo);
            (view._lbl_tip_today, view._lbl_tip_comeback) = (today.Object, comeBack.Object);
        });
        package.Bundle("Daily").AddTemplate("dailyView", window);

        SceneObject AddGrey(string label)
        {
            var grey = ways.AddButton(label, Paint.Grey, width: 280, height: 112);
            grey._interactable = false;
            return grey.Object;
        }
    }

    /// <summary>What the player has, for the gifts to land on.</summary>
    /// <returns>The counter of the coins.</returns>
    static PropItem AddCounters(SceneObject panel)
    {
        // The four counters take 190 + 3 × 112 + 3 × 38 = 640 of the 660, so another booster needs
        // a wider row or smaller counters.
        var row = panel.AddFree("counters", RectTransform.At(Alignment.Upper, 12, 130, 660, 58));
        row.Add<RowLayout>(line => (line._spacing, line._childAlignment) = (38, Alignment.Center));
        var coins = row.AddPropCounter(EPropType.kGold, "coin", 190);
        foreach (var (type, picture) in s_boosters)
            row.AddPropCounter(type, picture, 112);
        return coins;
    }
}
