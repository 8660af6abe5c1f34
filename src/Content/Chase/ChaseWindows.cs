/*
 * Packs the chase event's main window in two forms: a main-popup for each look, and one
 * chaseEventView in the Candy look for the Activity bundle. Both go through AddEvent, which fills
 * the panel, lets AddParty hang the look's pinatas, and hands the parts to ChaseEvent. Pictures
 * that depend on the theme are tied to their kind by Wear.
 */
using Content.Painting;
using Game;
using Runtime;
using Kind = Game.ChaseThemeSettings.ESpriteType;

namespace Content.Chase;

/// <summary>The event's main window: the next pinata at its party, and the way to it.</summary>
sealed class ChaseWindows : IBundleAuthor
{
    const float Width = 580;

    public void Pack(Package package)
    {
        foreach (var look in ChaseThemes.All)
        {
            var popup = WindowFrame.Popup("main-popup");
            // Only the event is wired to this view; the close button is dropped, whereas
            // ChaseEventView below gets both.
            var (chase, _) = AddEvent(popup, look);
            package.AddPopup<ChaseMainPopup>($"{look.Group}/main-popup", popup, view => view._event = chase);
        }
        var window = WindowFrame.Popup("chaseEventView");
        var (shown, close) = AddEvent(window, ChaseThemes.Candy);
        window.Add<ChaseEventView>(view => (view._event, view._btn_close) = (shown, close));
        package.Bundle("Activity").AddTemplate(window.Name, window);
    }

    static (ChaseEvent Event, Button Close) AddEvent(SceneObject window, ChaseLook look)
    {
        var panel = window.AddPanel(670);
        panel.AddRibbon("Piñata party!")._outlineColor = Paints.Night;
        panel.Find(WindowFrame.Ribbon)!.Get<Image>()!.Wear(look.Header, Kind.Header);
        // The panel's column stacks its parts in the order in which they are added, so moving a
        // call below moves its part on the screen.
        var column = panel.Get<ColumnLayout>()!;
        (column._padding, column._spacing) = (new(40, 40, 92, 50), 18);
        var icons = AddParty(panel, look);
        var (milestones, _) = panel.AddTrack();
        var instructions = panel.AddText("", 32, Width);
        var completed = panel.AddText("Every piñata here is yours!", 32, Width).Object;
        var start = panel.AddButton("Play", width: 320, height: 116).Invite();
        start.Object.CanBeGrey();
        var close = panel.AddButton("Great!", width: 320, height: 116);
        return (panel.Add<ChaseEvent>(chase =>
        {
            (chase._chase_milestones, chase._milestone_icons, chase._lbl_instructions, chase._btn_start) = (milestones, icons, instructions, start);
            (chase._lbl_instructions_completed, chase._btn_colse_completed) = (completed, close);
        }), panel.AddClose());
    }

    static AniWrapper[] AddParty(SceneObject panel, ChaseLook look)
    {
        var party = panel.AddPart("party", Width, Width * Parties.Height / Parties.Width);
        party.Add<Image>().Wear(look.Background, Kind.Bg);
        var air = party.AddChild("air", RectTransform.Filling());
        air.Add<Mask>();
        var place = RectTransform.At(0, 10, 0, 0);
        // Figures are built 440 wide, so they appear here at about 317.
        place._scale = new(0.72f);
        var pinatas = air.AddChild("pinatas", place);
        var time = party.AddSpot(Alignment.Lower, 14, 34).AddTimer("", 220);
        time.Transform.Parent!.Object.Find("icon")!.Get<Image>()!.Wear(look.Timer, Kind.Timer);
        party.Add<ChaseTimer>(timer => (timer._lbl_time, timer._frame) = (time, time.Transform.Parent!.Object));
        // Ids count from 1 while the index starts at 0, and the array keeps the look's order from
        // first to last.
        return [.. look.Pinatas.Select((picture, i) => pinatas.AddHangingPinata(picture, i + 1))];
    }
}
