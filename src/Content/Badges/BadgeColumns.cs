/*
 * Builds the two badge columns and the tab for a screen, and hands the finished spawner and tab to
 * the caller. Add creates a full-size object for each side, puts a column into each and the tab
 * into the left one. The clips from Motions move these sides by their names, so the tab travels
 * with the left column. TabMotions moves only the tab's panel, arrow and dot. Sizes for lobby and
 * level come from two shared configurations, which rest on the badge size in BadgeLook.
 */
using Game;
using Toolbox;

namespace Content;

/// <summary>Where badges stand: in columns at both edges, and during a level partly in a tab.</summary>
static class BadgeColumns
{
    /// <summary>
    /// These are both the names of the side objects and the paths in the clips; a clip finds its
    /// side only while the two agree.
    /// </summary>
    const string Left = "left", Right = "right";

    /// <summary>Beyond the edge, with a second row.</summary>
    const float Aside = 280;

    /// <summary>Below the corners' buttons.</summary>
    const float LobbyStart = -136;

    /// <summary>
    /// Counts in the column heights as well as in the grid's spacing, so both must use the same
    /// value or the last badge no longer fits.
    /// </summary>
    const float Gap = 8;

    /// <summary>How far the table with the boxes, and the messages above it, reach up from the lower edge of a level's screen. The tab grows upwards from there.</summary>
    const float MessagesTop = 514;

    /// <summary>How large badges and offers are in the lobby: on a busy day seven stand at each edge, down to the boosters.</summary>
    public const float LobbyScale = 0.86f;

    /// <summary>The open tab ends below what is counted in the upper left corner.</summary>
    const float TabScale = 0.85f;

    /// <summary>
    /// Places turn into heights through HeightOf: 4 give 560 and 7 give 986, before scaling.
    /// </summary>
    const int LobbyLeftPlaces = 4, LobbyRightPlaces = 7;

    /// <summary>
    /// LobbyLeftEnd reads the height from here, so the offers follow when the left column gets more
    /// places: now -136 - (560 + 8) * 0.86 = -624.48.
    /// </summary>
    static readonly BadgeHoldersConfig s_lobby = new()
    {
        LeftHolderYPos = LobbyStart, LeftHolderHeight = HeightOf(LobbyLeftPlaces), RightHolderYPos = LobbyStart, RightHolderHeight = HeightOf(LobbyRightPlaces),
        RightPlaces = LobbyRightPlaces, Scale = LobbyScale,
    };

    /// <summary>Where the left column of the lobby ends, and the offers begin.</summary>
    public static float LobbyLeftEnd => LobbyStart - (s_lobby.LeftHolderHeight + Gap) * LobbyScale;

    /// <summary>Smaller, to leave the toy in sight. On the right they form a row, since only one finds room above the zoom.</summary>
    static readonly BadgeHoldersConfig s_level = new() { LeftHolderYPos = -274, LeftHolderHeight = 420, RightHolderYPos = -146, RightHolderHeight = BadgeLook.Height, Scale = 0.78f };

    /// <summary>
    /// The caller gets both components because the tab isn't wired to the spawner here.
    /// </summary>
    public static (BadgeSpawner Spawner, LiveOpsTab Tab) Add(SceneObject screen)
    {
        var badges = screen.AddChild("badges", RectTransform.Filling());
        var (group, animator) = (badges.Add<CanvasGroup>(), badges.Add<Animator>(a => (a._controller, a._isUnscaled) = (Art.Once(Motions), true)));
        // The sides fill the screen and are what the clips slide. The columns inside keep their
        // own offset from the edge, so a slide back to zero never has to know it.
        var (left, right) = (badges.AddChild(Left, RectTransform.Filling()), badges.AddChild(Right, RectTransform.Filling()));
        // Each column serves the spawner as anchor and as holder at once.
        var (leftColumn, rightColumn) = (AddColumn(left, 0, GridCorner.UpperLeft), AddColumn(right, 1, GridCorner.UpperRight));
        var spawner = badges.Add<BadgeSpawner>(s =>
        {
            (s._group, s._animator, s._lobbyBadgeHoldersConfig, s._inGameBadgeHoldersConfig) = (group, animator, s_lobby, s_level);
            (s._leftAnchorTransform, s._leftHolder, s._rightAnchorTransform, s._rightHolder) = (leftColumn, leftColumn, rightColumn, rightColumn);
        });
        return (spawner, AddTab(left));
    }

    /// <summary>
    /// There is one gap fewer than places: a single place gives 134, exactly BadgeLook.Height,
    /// which is what the right side has in a level.
    /// </summary>
    static float HeightOf(int places) => places * (BadgeLook.Height + Gap) - Gap;

    /// <summary>
    /// The edge is 0 for left and 1 for right. It serves directly as anchor and pivot, so the
    /// column hangs from the upper corner of its side and grows inwards.
    /// </summary>
    static RectTransform AddColumn(SceneObject side, int edge, GridCorner corner)
    {
        var place = new RectTransform { _anchorMin = new(edge, 1), _anchorMax = new(edge, 1), _pivot = new(edge, 1), _anchoredPosition = new(edge == 0 ? 10 : -10, LobbyStart), _sizeDelta = new(480, 420) };
        var column = side.AddChild("column", place);
        // Badges fill downwards first and start another column when the height is used up. A
        // height of 420 takes three, as 3 * 134 + 2 * 8 = 418; a height of 134 takes one, so the
        // others continue sideways.
        column.Add<GridLayout>(grid =>
        {
            (grid._cellSize, grid._spacing) = (new(BadgeLook.Width, BadgeLook.Height), new(6, Gap));
            (grid._startAxis, grid._startCorner, grid._childAlignment) = (LayoutAxis.Vertical, corner, edge == 0 ? Alignment.UpperLeft : Alignment.UpperRight);
        });
        return place;
    }

    static LiveOpsTab AddTab(SceneObject side)
    {
        // Anchor and pivot at the lower left corner make the tab grow upwards, from 514 + 8 = 522.
        var tab = side.AddChild("tab", new RectTransform { _anchorMin = default, _anchorMax = default, _pivot = default, _anchoredPosition = new(0, MessagesTop + Gap), _sizeDelta = new(100, 100), _scale = new(TabScale) });
        tab.SetActive(false);
        // With its pivot at zero the panel stands open; the clips shut it by moving the pivot
        // alone.
        var panel = tab.AddChild("panel", new RectTransform { _anchorMin = default, _anchorMax = default, _pivot = default, _sizeDelta = new(200, 200) });
        var group = panel.Add<CanvasGroup>();
        panel.Add<Image>(image => image._sprite = Art.Sprite("card-blue"));
        var content = panel.AddChild("content", RectTransform.At(0, 0, 200, 200));
        // One column, 18 + 112 + 18 = 148 wide. Four badges need 32 + 4 * 134 + 3 * 6 = 586 in
        // height, five need 726, which is more than the 700 given to the matcher below.
        var grid = content.Add<GridLayout>(g =>
        {
            (g._cellSize, g._spacing, g._padding) = (new(BadgeLook.Width, BadgeLook.Height), new(6, 6), new(18, 18, 16, 16));
            (g._constraint, g._constraintCount) = (GridConstraint.Columns, 1);
        });
        content.Add<SizeFitter>(fitter => (fitter._width, fitter._height) = (SizeFit.Preferred, SizeFit.Preferred));
        var matcher = panel.Add<RectTransformSizeMatcher>(m => (m._targetRect, m._maxHeight) = ((RectTransform)content.Transform, 700));

        // A child of the panel that juts out over its right edge, so it stays in reach when the
        // panel has left the screen.
        var handle = panel.AddChild("handle", RectTransform.At(Alignment.Right, 56, 0, 64, 96));
        handle.Add<Image>(image => image._sprite = Art.Sprite("button-small-blue"));
        var arrow = handle.AddChild("arrow", RectTransform.At(2, 3, 44, 44));
        arrow.Add<Image>(image => (image._sprite, image._isTouchable) = (Art.Sprite("sign-next"), false));
        handle.AddDot();
        var button = handle.AddClick();
        // Sits on the tab, not on the panel, because the paths in TabMotions begin with "panel".
        var animator = tab.Add<Animator>(a => a._controller = Art.Once(TabMotions));
        return tab.Add<LiveOpsTab>(t =>
        {
            (t._animator, t._group, t._button, t._rectransformSizeMatcher, t._grid) = (animator, group, button, matcher, grid);
            (t._content, t._rtForInputClose, t._rtForButton) = ((RectTransform)content.Transform, (RectTransform)panel.Transform, (RectTransform)handle.Transform);
        });
    }

    /// <summary>
    /// Starts in "Away", with both sides outside the screen, until "Appear" is triggered. That clip
    /// repeats the outer position at 0.1 seconds, which holds the columns back for a moment before
    /// they slide in.
    /// </summary>
    static AnimatorController Motions() => new AnimatorController("badge columns")
        .State(new AnimationClip("Away").Slide(Left, [new(0, new(-Aside, 0))]).Slide(Right, [new(0, new(Aside, 0))]))
        .On("Appear", new AnimationClip("Appear")
            .Slide(Left, new(0, new(-Aside, 0)), new(0.1f, new(-Aside, 0)), new(0.5f, default, Ease.OutBack))
            .Slide(Right, new(0, new(Aside, 0)), new(0.1f, new(Aside, 0)), new(0.5f, default, Ease.OutBack)))
        .On("Hide", Leaving("Hide"))
        .On("Transition", Leaving("Transition"));

    /// <summary>
    /// "Hide" and "Transition" look the same but stay separate triggers, each with a clip of its
    /// own name.
    /// </summary>
    static AnimationClip Leaving(string name) => new AnimationClip(name)
        .Slide(Left, new(0, default), new(0.3f, new(-Aside, 0), Ease.InQuad))
        .Slide(Right, new(0, default), new(0.3f, new(Aside, 0), Ease.InQuad))
        .KeepRest();

    /// <summary>
    /// The paths follow the names given in AddTab, so renaming a child there means changing them
    /// here.
    /// </summary>
    static AnimatorController TabMotions()
    {
        const string panel = "panel", arrow = "panel/handle/arrow", dot = "panel/handle/red dot";
        // Its right edge at that of the screen, however wide it is.
        var closed = Vector2.UnitX;
        // A pivot of (1, 0) puts the panel's right edge where its left edge is when open. The
        // first layer opens and closes; the second only shows the dot while "HasNotification" is
        // on, so a mark can come or go in either position.
        return new AnimatorController("live events tab")
            .State(new AnimationClip("IdleClose").Track(panel, (RectTransform rect) => rect.Pivot, new ClipKey<Vector2>(0, closed)))
            .State(new AnimationClip("IdleOpen").Turn(arrow, [new(0, new(0, 0, 180))]))
            .State(new AnimationClip("Open").Track(panel, (RectTransform rect) => rect.Pivot, new(0, closed), new(0.3f, default, Ease.OutBack)).Turn(arrow, new(0, default), new(0.3f, new(0, 0, 180))))
            .State(new AnimationClip("Close").Track(panel, (RectTransform rect) => rect.Pivot, new(0, default), new(0.22f, closed, Ease.InQuad)).Turn(arrow, new(0, new(0, 0, 180)), new(0.22f, default)))
            .Layer()
            .State("Plain")
            .State(new AnimationClip("Marked").Show(dot, [new(0, true)]).Scale(dot, new(0, 0), new(0.35f, 1, Ease.OutBack)))
            .Go("Plain", "Marked", AnimatorCondition.On("HasNotification"))
            .Go("Marked", "Plain", AnimatorCondition.Off("HasNotification"));
    }
}
