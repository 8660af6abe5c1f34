/*
 * Places objects on a sheet, lets the app step so that layouts take effect, and compares where
 * things stand or how large they are. The first tests deal with grids, sliders and sorted boxes,
 * the later ones with parts that follow the screen, the world or their contents. Container builds
 * a parent with numbered children for the grids, and PlacesIn turns their positions into text. A
 * change has to be followed by at least one Step before its result can be read.
 */
using Toolbox;

namespace Tests;

public sealed class ToolboxLayoutTests : IDisposable
{
    readonly Sheet _sheet = new();

    public void Dispose() => _sheet.Dispose();

    // Cells of 100 in a grid 300 wide: places from the upper left corner.
    [Theory]
    [InlineData(5, GridCorner.UpperLeft, "0,0 100,0 200,0 50,100 150,100")]
    [InlineData(5, GridCorner.LowerRight, "200,100 100,100 0,100 150,0 50,0")]
    [InlineData(7, GridCorner.UpperLeft, "0,0 100,0 200,0 0,100 100,100 200,100 100,200")]
    [InlineData(7, GridCorner.UpperRight, "200,0 100,0 0,0 200,100 100,100 0,100 100,200")]
    public void The_lines_of_a_pattern_grid_are_aligned_each_by_itself(int count, GridCorner corner, string places)
    {
        var grid = Container<PatternGridLayoutGroup>(300, 300, count, g =>
        {
            (g._cellSize, g._constraint, g._constraintCount, g._startCorner, g._childAlignment) = (new(100), GridConstraint.Columns, 3, corner, Alignment.Upper);
            // A pattern must fit the three columns. For five children [4, 2] does not, so [3, 2]
            // is taken and its second line of two is centred at 50 and 150. For seven, [7, 0] is
            // too wide as well, and the plain lines of 3, 3 and 1 remain.
            g._layoutPatterns = [new() { ChildCount = 5, LineCellCounts = [4, 2] }, new() { ChildCount = 5, LineCellCounts = [3, 2] }, new() { ChildCount = 7, LineCellCounts = [7, 0] }];
        });
        Assert.Equal(places, PlacesIn(grid));
    }

    [Fact]
    public void A_snake_grid_turns_at_the_end_of_each_row_and_arrows_show_the_way()
    {
        var grid = Container<AlternatingGridLayout>(300, 200, 5, g => g._childAlignment = Alignment.UpperLeft);
        // The second row runs backwards: the fourth cell lies under the third, at 200.
        Assert.Equal("0,0 100,0 200,0 200,100 100,100", PlacesIn(grid));
        // The arrows are told of two columns, not the grid's three: right to the second, down,
        // left, down again, and none after the last.
        var ways = grid.Transform.Children.Select(item => new SceneObject("arrow").Add<AlternatingFlowArrows>(a => (a._flowPoint, a._flowColumn) = (item, 2)).GetFlowDirection());
        Assert.Equal("Right Down Left Down None", string.Join(' ', ways));
    }

    [Fact]
    public void A_slider_shows_the_screen_that_was_asked_for_last_at_every_width()
    {
        var outer = _sheet.Root.AddChild("window", RectTransform.Filling());
        var container = outer.AddChild("container", new RectTransform());
        var screens = Enumerable.Range(0, 3).Select(i => container.AddChild($"{i}", new RectTransform())).ToArray();
        var slider = outer.Add<ScreenSlider>(s => (s._container, s._screens) = ((RectTransform)container.Transform, [.. screens.Select(screen => (RectTransform)screen.Transform)]));
        Step();
        Assert.Equal(1, Shown());
        slider.GoToScreen(0, instant: false);
        _sheet.App.Run(0.1f);
        // On the way from 1 to 0 no screen stands in the middle.
        Assert.Null(Shown());
        // This call overtakes the unfinished move, and 5 is brought down to the last screen, 2.
        slider.GoToScreen(5, instant: false);
        _sheet.App.Run(0.5f);
        Assert.Equal(2, Shown());
        // A new screen width moves the places of the screens, so the slider has to find its
        // current one again.
        _sheet.App.State<Picture>().ScreenSize = new(1024, 1366);
        Step();
        Step();
        Assert.Equal(2, Shown());

        // A screen counts as shown when its middle is within a pixel of the middle of the picture.
        // The cast to int? makes "none" a null, which would otherwise be 0 and pass for the first
        // screen.
        int? Shown() => Enumerable.Range(0, 3).Cast<int?>().FirstOrDefault(i => Math.Abs(_sheet.PixelOf(screens[i!.Value]).X - _sheet.App.State<Picture>().ScreenSize.X / 2) < 1);
    }

    [Fact]
    public void A_container_is_as_long_as_its_shown_children_and_siblings_stand_in_order()
    {
        var box = _sheet.Add("box", 0, 0, 10, 10);
        var items = new[] { 2, 2, 1 }.Select((order, i) =>
        {
            var item = _sheet.Add($"{i}", 0, 0, 10, 10, box);
            item.Add<SiblingIndexSorter>(s => s._sortOrder = order);
            return item;
        }).ToArray();
        // The helper sits on another object and measures the box from there, so it goes on working
        // once the box is hidden.
        new SceneObject("helper").Add<UIConentSizeHelper>(h => (h._filterTarget, h._childSpace, h._autoHide) = ((RectTransform)box.Transform, 10, true));
        items[0].SetActive(false);
        Step();
        // The third item has the lower order 1 and moves before the second; the hidden first one
        // counts for nothing.
        Assert.Equal((210f, "2 1"), (((RectTransform)box.Transform).Width, string.Join(' ', box.Transform.Children.Where(c => c.Object.IsActive).Select(c => c.Name))));
        items[1].SetActive(false);
        items[2].SetActive(false);
        Step();
        Assert.False(box.IsActiveSelf);
    }

    [Fact]
    public void Whoever_sorts_the_contents_of_a_box_leaves_the_box_in_its_place()
    {
        var boxes = new[] { 1, 2, 3 }.Select(order => AddSorted(order, parent: null)).ToArray();
        // The item has order 0 and sits in the last box. If its order were applied to the box as
        // well, that box would jump to the front.
        var item = AddSorted(0, boxes[2]);
        Step();
        item.SetActive(false);
        Step();
        Assert.Equal([0, 1, 2], boxes.Select(box => box.Transform.SiblingIndex));

        SceneObject AddSorted(int order, SceneObject? parent)
        {
            var thing = _sheet.Add($"{order}", 0, 0, 10, 10, parent);
            thing.Add<SiblingIndexSorter>(sorter => sorter._sortOrder = order);
            return thing;
        }
    }

    [Fact]
    public void A_part_of_the_interface_stays_over_a_point_of_the_world_on_every_screen()
    {
        var root = new SceneObject("root", new RectTransform());
        root.Add<Canvas>(c => c._camera = _sheet.Camera);
        root.Add<Runtime.UIRoot2d>(r => r._uiCam = _sheet.Camera);
        // The main camera sees the world, while the sheet's camera draws the interface. The binder
        // has to go from one to the other.
        var eye = new SceneObject("eye").Add<Camera>(c => c._isMain = true);
        eye.Transform.Position = new(0, 0, -10);
        var thing = new SceneObject("thing").Transform;
        thing.Position = new(1, 2, 0);
        var mark = _sheet.Add("mark", 0, 0, 10, 10);
        mark.Add<UIAnchorBinder>(b => (b._targetSpace, b._targetPoint) = (UIAnchorBinder.ETargetSpace.World, thing));
        foreach (var size in new Vector2[] { new(750, 1334), new(1024, 1366) })
        {
            _sheet.App.State<Picture>().ScreenSize = size;
            Step();
            Step();
            var seen = eye.WorldToScreen(thing.Position);
            // The point seen by the eye and the middle of the mark must meet within half a pixel,
            // at both proportions.
            Assert.Equal(0f, Vector2.Distance(new(seen.X, seen.Y), _sheet.PixelOf(mark)), 0.5f);
        }
        mark.Get<UIAnchorBinder>()!._staysInside = true;
        // At -50 the point is far beyond the left edge, so the mark is held just inside it.
        thing.Position = new(-50, 2, 0);
        Step();
        Assert.InRange(_sheet.PixelOf(mark).X, 1, 20);
    }

    /// <summary>
    /// For 1080 by 2340 the height asks for 2340 / 1920 = 1.21875, which makes the width 1316. The
    /// screen of 1920 by 1080, brought to the design's height, is 3413 wide, and that width asks
    /// for a height of 6067. A smaller screen of the same proportions gets the design's own size.
    /// </summary>
    [Theory]
    [InlineData(1080, 2340, 1316, 2340)]
    [InlineData(1920, 1080, 3413, 6067)]
    [InlineData(540, 960, 1080, 1920)]
    public void A_cover_keeps_the_proportions_of_the_design(float width, float height, float coverWidth, float coverHeight) =>
        Assert.Equal(new(coverWidth, coverHeight), ZynUIStrench.CoverSize(new(1080, 1920), new(width, height)));

    [Fact]
    public void Two_halves_meet_in_the_middle_of_the_cover()
    {
        Step();
        var (whole, right) = (_sheet.Add("whole", 9, 9, 9, 9), _sheet.Add("right", 9, 9, 9, 9));
        whole.Add<ZynUIStrench>();
        right.Add<ZynHalfUIStrench>();
        Assert.Equal(new Vector2(750, 1334), ((RectTransform)whole.Transform).Size);
        // The right half is 375 wide, and its middle lies half of that, 187.5, right of the
        // centre.
        Assert.Equal((new Vector2(375, 1334), new Vector3(187.5f, 0, 0)), (((RectTransform)right.Transform).Size, right.Transform.LocalPosition));
    }

    [Fact]
    public void A_longer_screen_makes_the_interface_higher_than_its_design()
    {
        _sheet.Root.Add<Runtime.UIRoot2d>(r => r._uiCam = _sheet.Camera);
        _sheet.App.State<Picture>().ScreenSize = new(1500, 4002);
        Step();
        // Against 750 by 1334 the screen is twice as wide and three times as high. Measured by the
        // width, that leaves 1 and 3 / 2.
        Assert.Equal((1f, 1.5f), (SizeHelper.WidthFac(), SizeHelper.HightFac()));
    }

    [Fact]
    public void A_bubble_is_as_large_as_its_contents_wish()
    {
        var bubble = _sheet.Add("bubble", 0, 0, 10, 10);
        var row = _sheet.Add("row", 0, 0, 10, 10, bubble);
        row.Add<RowLayout>(r => (r._spacing, r._sizesWidth, r._sizesHeight) = (10, true, true));
        row.Add<SizeFitter>(f => f._width = SizeFit.Minimum);
        foreach (var wide in new[] { 40, 60 })
            _sheet.Add("part", 0, 0, 10, 10, row).Add<LayoutElement>(e => (e._minimum, e._preferred) = (new(wide, 20), new(wide * 2, 50)));
        bubble.Add<AdjustSize>(a => a.child = (RectTransform)row.Transform);
        Step();
        // The row is fitted to its minimum width, 40 + 10 + 60 = 110, and not to the preferred 80
        // and 120. The height is the preferred 50.
        Assert.Equal(new Vector2(110, 50), ((RectTransform)bubble.Transform).Size);
    }

    [Fact]
    public void A_sprite_of_the_world_covers_the_view()
    {
        var eye = new SceneObject("eye").Add<Camera>(c => (c._isMain, c._isOrthographic) = (true, true));
        // The sprite starts out uneven, so the test can tell that one factor is applied to both
        // sides: 0.5 and 1 become about 2.81 and 5.62, while the depth stays 1.
        var sprite = new SceneObject("sprite", new() { LocalScale = new(0.5f, 1, 1) });
        sprite.Add<SpriteRenderer>(s => s._sprite = new() { _area = new(0, 0, 200, 200) });
        sprite.Add<FullScreenSpriteRenderer>();
        Step();
        // 10 units high and 5.62 wide: the width of 1 needs more than the height of 2.
        Assert.Equal(0f, Vector3.Distance(new Vector3(0.5f, 1, 0) * Math.Max(10 * eye.Aspect, 5) + Vector3.UnitZ, sprite.Transform.LocalScale), 1e-3f);
    }

    void Step() => _sheet.App.Step();

    SceneObject Container<T>(float width, float height, int count, Action<T> setup) where T : Component, new()
    {
        var container = _sheet.Add("container", 0, 0, width, height);
        for (var i = 0; i < count; i++)
            _sheet.Add($"{i}", 0, 0, 10, 10, container);
        // The children exist before the layout is added, and the Step lets it place them.
        container.Add(setup);
        Step();
        return container;
    }

    /// <summary>
    /// Positions are middles with Y pointing up. Taking off half a cell of 50 and turning Y round
    /// gives the upper left corner: (150, -150) becomes 100,100.
    /// </summary>
    static string PlacesIn(SceneObject container) => string.Join(' ', container.Transform.Children.Cast<RectTransform>().Select(item =>
        FormattableString.Invariant($"{item.AnchoredPosition.X - 50},{-item.AnchoredPosition.Y - 50}")));
}
