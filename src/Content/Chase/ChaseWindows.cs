using Content.Painting;
using Game;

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
            var panel = popup.AddPanel(670);
            panel.AddRibbon("Pinata party!")._outlineColor = Paints.Night;
            panel.Find(WindowFrame.Ribbon)!.Get<Image>()!._sprite = Art.Sprite(look.Header);
            panel.AddClose();
            var chase = AddEvent(panel, look);
            package.AddPopup<ChaseMainPopup>($"{look.Group}/main-popup", popup, view => view._event = chase);
        }
    }

    static ChaseEvent AddEvent(SceneObject panel, ChaseLook look)
    {
        var column = panel.Get<ColumnLayout>()!;
        (column._padding, column._spacing) = (new(40, 40, 92, 50), 18);
        var icons = AddParty(panel, look);
        var (milestones, _) = panel.AddTrack();
        var instructions = panel.AddText("", 32, Width);
        var completed = panel.AddText("Every pinata here is yours!", 32, Width).Object;
        var start = panel.AddButton("Play", width: 320, height: 116).Invite();
        var close = panel.AddButton("Great!", width: 320, height: 116);
        return panel.Add<ChaseEvent>(chase =>
        {
            (chase._chase_milestones, chase._milestone_icons, chase._lbl_instructions, chase._btn_start) = (milestones, icons, instructions, start);
            (chase._lbl_instructions_completed, chase._btn_colse_completed) = (completed, close);
        });
    }

    static Runtime.AniWrapper[] AddParty(SceneObject panel, ChaseLook look)
    {
        const float height = Width * Parties.Height / Parties.Width;
        var party = panel.AddPart("party", Width, height);
        party.Add<Image>(image => image._sprite = Art.Sprite(look.Background));
        var air = party.AddChild("air", RectTransform.Filling());
        air.Add<Mask>();
        var place = RectTransform.At(0, 10, 0, 0);
        place._scale = new(0.72f);
        var pinatas = air.AddChild("pinatas", place);
        var timer = party.AddSpot(Alignment.Lower, 14, 34).AddTimer("", 220);
        timer.Transform.Parent!.Object.GetAllInChildren<Image>(includeInactive: true)[1]._sprite = Art.Sprite(look.Timer);
        timer.Object.Add<ChaseTimer>(time => time._lbl_time = timer);
        return [.. look.Pinatas.Select(pinatas.AddHangingPinata)];
    }
}
