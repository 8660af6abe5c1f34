/*
 * Keeps one table from a page's name to the action that builds this page on a stage, so that a
 * caller needs nothing but the name. The table is filled once, when the class is first used, from
 * two sources: entries worked out from the list of boards, and entries written out by hand. Values
 * are either methods that take a stage themselves, or the result of a call such as
 * StartPage.Game(12), which runs while the table is filled and returns the action for later.
 */
using Content.Boards;
using Game;
using Content.Rooms;
using Runtime;

namespace Gallery;

/// <summary>Everything that can be looked at, by name.</summary>
static class Pages
{
    /// <summary>
    /// Each board gets a page of its own, and further pages show the boards in groups. Groups are
    /// numbered from 1: boards-1 holds the first eight plans and boards-2 the next eight, while
    /// boards-again-1 holds the first sixteen; a last group may be smaller. Names are compared
    /// without regard to case. Two boards whose names differ in case alone would make the
    /// constructor throw, and with it the class could not be used at all.
    /// </summary>
    public static IReadOnlyDictionary<string, Action<Stage>> All { get; } = new Dictionary<string, Action<Stage>>(
        [
            .. Road.Boards.Select(plan => KeyValuePair.Create($"board-{plan.Name}", BoardsPage.With(3, BoardsPage.AllSides, BoardWriter.Write, plan))),
            .. Road.Boards.Chunk(8).Select((plans, i) => KeyValuePair.Create($"boards-{i + 1}", BoardsPage.With(4, BoardsPage.FrontAndTurned, BoardWriter.Write, plans))),
            .. Road.Boards.Chunk(16).Select((plans, i) => KeyValuePair.Create($"boards-again-{i + 1}", BoardsPage.With(4, BoardsPage.Front, BoardWriter.WriteAgain, plans))),
        ],
        StringComparer.OrdinalIgnoreCase)
    {
        // These entries are assigned after the constructor has added the boards, and assigning
        // replaces without an error. A board plan named "outline" would thus lose its page to
        // "board-outline" below, and a name written twice keeps the later page.
        ["room-living"] = RoomsPage.With(LivingRoom.Plan),
        ["room-bedroom"] = RoomsPage.With(Bedroom.Plan),
        ["room-kitchen"] = RoomsPage.With(Kitchen.Plan),
        ["stickers"] = StickersPage.Build,
        ["alert"] = WindowsPage.With(UI.s_alertView),
        ["claim"] = ClaimPage.Build,
        ["dialog"] = WindowsPage.Dialog,
        ["level-timer"] = LevelScreenPage.With(LevelScreenPage.Timed),
        ["level-time-over"] = WindowsPage.With(AddtimeMediator.s_view),
        ["loading"] = StartPage.Loading,
        ["parts"] = WindowsPage.Parts,
        ["parts-more"] = WindowsPage.MoreParts,
        ["stacked"] = WindowsPage.Stacked,
        ["update"] = WindowsPage.Update,
        ["bending"] = ScenePage.Bending,
        ["board"] = BoardPage.With(),
        ["board-outline"] = BoardPage.With(new("outline", new(1, 0.95f, 0.55f)) { IsSeeThrough = true }, keepsColor: true),
        ["board-xray"] = BoardPage.With(new("xray", new(0.45f, 0.8f, 1, 0.28f)) { IsSeeThrough = true }),
        ["guidance"] = GuidancePage.Build,
        ["icons"] = IconsPage.With(Road.Boards.Select(Road.AddressOf)),
        ["icons-again"] = IconsPage.With(Road.Boards.Where(board => board.OtherColours.Count > 0).Select(Road.AddressAgain)),
        ["hud"] = HudPage.Build,
        ["layouts"] = LayoutsPage.Build,
        ["lively"] = LivelyPage.Build,
        ["layers"] = LayersPage.Effects,
        ["layers-dialog"] = LayersPage.Dialog,
        ["layers-fading"] = LayersPage.Fading,
        ["booster-broom"] = BoostersPage.Offer(EPropType.kCleanScrews),
        ["booster-hammer"] = BoostersPage.Offer(EPropType.kAddHole),
        ["booster-shuffle"] = BoostersPage.Offer(EPropType.kRefresh),
        ["bonus-bank"] = PopupsPage.Bonus,
        ["chests"] = PopupsPage.Chests,
        ["event-info"] = PopupsPage.Info,
        ["popups"] = PopupsPage.Stacked,
        ["purchase"] = PopupsPage.Purchase,
        ["red-dots"] = PopupsPage.RedDots,
        ["reward-screen"] = PopupsPage.WithRewards("CoreGameplay/reward_screen", 3),
        ["reward-screen-many"] = PopupsPage.WithRewards("CoreGameplay/reward_screen", 5),
        ["reward-shop"] = PopupsPage.WithRewards("CoreGameplay/shop_reward_screen", 5),
        ["reward-welcome"] = PopupsPage.WithRewards("CoreGameplay/WelcomeBackGiftPopup", 2),
        ["toast"] = ToastPage.Build,
        ["start"] = StartPage.Game(1),
        ["lobby"] = StartPage.Game(12),
        ["lobby-new"] = StartPage.Game(3),
        ["lobby-hard"] = StartPage.Game(25),
        ["lobby-later"] = StartPage.Game(34),
        ["lobby-furnished"] = StartPage.Game(61),
        ["level-screen"] = LevelScreenPage.With(),
        ["level-news"] = LevelScreenPage.With(LevelScreenPage.News),
        ["level-guide"] = WindowsPage.With(GuideMediator.s_view),
        ["level-new-hammer"] = LevelScreenPage.NewBooster(EPropType.kAddHole),
        ["level-new-shuffle"] = LevelScreenPage.NewBooster(EPropType.kRefresh),
        ["sprites"] = ScenePage.Sprites,
        ["system-banner"] = SystemPage.Banner,
        ["system-privacy"] = SystemPage.Privacy,
        ["system-rating"] = SystemPage.Rating,
        ["system-store"] = SystemPage.Store,
        ["system-video"] = SystemPage.Video,
        ["table"] = TablePage.With(0, TablePage.Setup(2)),
        ["table-busy"] = TablePage.With(12, TablePage.Setup(1, 0, 0, 0, 3)),
        ["table-broom"] = TablePage.With(12, TablePage.Setup(1, 0, 0, 0, 9), table => Motion.After(4.2f, () => table.HoleQueue.CleanScrews(0.3f))),
        ["table-full"] = TablePage.With(4, TablePage.Setup(0), TablePage.OpenEverything),
        ["widgets"] = WidgetsPage.Build,
    };
}
