/*
 * Checks a row of items on seats, from which the first moves to a show point while the one shown
 * before goes back to the end of the row. Each test fills the row with CreateItems, calls
 * MoveTopToShow and lets the app run, since the moves and their callbacks take time. Row reads the
 * seats in order, and the callbacks write into a string or a counter, so both place and order of
 * events can be compared.
 */
using Toolbox;

namespace Tests;

public sealed class QueueItemSelectorTests : IDisposable
{
    readonly TestWindows _windows = new();
    readonly QueueItemSelector _selector;
    readonly SceneObject _seats = new("seats");

    public QueueItemSelectorTests()
    {
        var show = new SceneObject("show");
        show.Transform.Position = new(0, 5, 0);
        _selector = new SceneObject("selector").Add<QueueItemSelector>(s =>
            (s._showPoint, s._seatsPoint, s._spacePos, s._showMidOffset) = (show.Transform, _seats.Transform, new(2, 0, 0), new(0, 0, 3)));
    }

    public void Dispose() => _windows.Dispose();

    [Fact]
    public void The_row_moves_up_and_what_was_shown_goes_to_its_end()
    {
        _selector.CreateItems("Pages", ["spark", "nothing", "moving", "page"]);
        // No item comes of "nothing", and it leaves no empty seat either.
        Assert.Equal("spark,moving,page", Row());
        var told = "";
        _selector.OnItemChanged = item => told += $"{item.Name} ";
        _selector.MoveTopToShow(isTweening: true, () => told += "shown ", () => told += "done ");
        var item = _selector.Item!;
        _windows.App.Run(0.15f);
        Assert.Equal("spark ", told);
        // Seats and show point both lie at z = 0, so a depth above 1 can come just from the middle
        // offset of 3: the item flies in a bow.
        Assert.True(item.Transform.Position.Z > 1, $"{item.Transform.Position}");
        _windows.App.Run(1);
        Assert.Equal("spark shown done ", told);
        TableTop.Near(new(0, 5, 0), item.Transform.Position);
        // The last seat stays in place but empty, hence the comma at the end.
        Assert.Equal("moving,page,", Row());

        _selector.MoveTopToShow(isTweening: true, onComplete: () => told += "back ");
        _windows.App.Run(0.2f);
        // On its way back the item is hidden for a while and appears again at its new seat.
        Assert.False(item.Object.IsActive);
        _windows.App.Run(1.5f);
        Assert.Equal(("page,spark,", "spark shown done moving back "), (Row(), told));
        // Seat 1 lies at 1 * 2 = 2 along x, by the spacing set in the constructor.
        Assert.Equal((1, 2f, Vector3.One), (item.SeatIndex, item.Transform.Position.X, item.Transform.LocalScale));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Nothing_gets_lost_however_fast_the_steps_come(bool isTweening)
    {
        _selector.CreateItems("Pages", ["spark", "moving", "page", "spark", "page"]);
        var done = 0;
        for (var i = 0; i < 7; i++)
        {
            _selector.MoveTopToShow(isTweening, onComplete: () => done++);
            _windows.App.Run(0.05f);
        }
        // Steps come every 0.05 s, faster than a move ends, yet each new call completes the one
        // before. Just the seventh is still open here.
        Assert.Equal(6, done);
        _windows.App.Run(3);
        // Five moves bring five items once around, so seven end like two: "moving" is shown and
        // the first "spark" sits last.
        Assert.Equal(("moving", "page,spark,page,spark,", 7), (_selector.Item!.Name, Row(), done));
    }

    [Fact]
    public void A_single_thing_stays_where_it_is_shown()
    {
        _selector.CreateItems("Pages", ["spark"]);
        var (item, done) = (_seats.GetInChildren<QueueItem>()!, 0);
        // There is one seat, so index 1 doesn't exist: the item stays at 0 and the callback isn't
        // called.
        _selector.MoveItemToSeat(item, 1, isTweening: false, onComplete: () => done++);
        Assert.Equal((0, 0), (item.SeatIndex, done));
        // With nobody to take its place the item remains shown, but whoever waits is still told,
        // once for each call.
        for (var i = 0; i < 2; i++)
            _selector.MoveTopToShow(isTweening: false, onComplete: () => done++);
        Assert.Equal((item, 2, true), (_selector.Item, done, item.Object.IsActive));
        _selector.CreateItems("Pages", []);
        _windows.App.Step();
        Assert.Equal((null, true), (_selector.Item, item.IsDestroyed));
    }

    /// <summary>
    /// An empty seat gives null, which Join writes as an empty string, so gaps remain visible.
    /// </summary>
    string Row() => string.Join(',', _seats.Transform.Children.Select(seat => seat.Object.GetInChildren<QueueItem>()?.Name));
}
