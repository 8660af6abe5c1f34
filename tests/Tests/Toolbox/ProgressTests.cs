/*
 * Checks the widgets that show progress or time: a bar with marks and a running handle, a
 * countdown, a picture film, objects that appear in turn, and a needle circling a ring. Each test
 * builds its widget on a fresh Sheet, sets its fields in the callback of Add and moves time on
 * with App.Run or App.Step. The expected values depend on how much time or how many steps have
 * passed, so the length and order of these runs are part of each test.
 */
using Toolbox;

namespace Tests;

public sealed class ProgressTests : IDisposable
{
    readonly Sheet _sheet = new();

    public void Dispose() => _sheet.Dispose();

    [Fact]
    public void Marks_fly_to_their_values_and_the_handle_runs_along_the_bar()
    {
        var (bar, handle, mark) = (_sheet.Add("bar", 0, 0, 400, 20), _sheet.Add("handle", 0, 0, 10, 10), _sheet.Add("mark", 0, 0, 10, 10));
        bar.Get<Image>()!.Fill = ImageFill.FromLeft;
        var progress = bar.Add<ZynProgressBar>(p => p.forground = bar.Get<Image>());
        // Values are held between 0 and 1: 150 of 100 gives 1, and -1 gives 0.
        progress.SetValue(150, 100);
        Assert.Equal(1f, progress.GetValue());
        progress.SetValue(-1f);
        Assert.Equal(0f, progress.GetValue());

        var nodes = bar.Add<ZynDynamicNodeProg>(n => (n.zynProgressBar, n.nodePrefab, n.handle, n.gap) =
            (progress, (RectTransform)mark.Transform, (RectTransform)handle.Transform, 1f));
        var isComplete = false;
        nodes.Init([0.25f, 1f], immediately: true, () => isComplete = true);
        _sheet.App.Run(0.6f);
        // The bar is 400 wide with its middle at 0, so a value v lies at -200 + 400 * v: 1 at 200
        // and 0.25 at -100. The marks come one by one, and the end is told some time after the
        // last has arrived.
        Assert.Equal([200f], Marks());
        _sheet.App.Run(1f);
        Assert.Equal([200f, -100f], Marks());
        Assert.False(isComplete);
        _sheet.App.Run(0.5f);
        Assert.True(isComplete);
        nodes.Runing(1f);
        _sheet.App.Run(0.75f);
        Assert.Equal(0.75f, nodes.GetValue(), 0.02f);
        // At 0.75 the handle belongs at -200 + 300 = 100. The tolerance of 8 is the value's 0.02
        // times the width of 400.
        Assert.Equal(100f, handle.Transform.LocalPosition.X, 8f);

        List<float> Marks() => [.. bar.Transform.Children.Select(child => MathF.Round(child.LocalPosition.X))];
    }

    [Fact]
    public void A_countdown_ends_once_and_starts_anew()
    {
        var (label, ring) = (_sheet.Root.AddChild("label", RectTransform.At(0, 0, 100, 50)).Add<Text>(), _sheet.Add("ring", 0, 0, 10, 10).Get<Image>()!);
        var countdown = label.Object.Add<ZynImageCountDown>(c => c.circleImg = ring);
        var ends = 0;
        // A start of 0 stands for the default of five seconds.
        Assert.Equal("5 4 3 2 1 ", Count(0));
        Assert.Equal("2 1 ", Count(2));
        Assert.Equal(2, ends);
        countdown.CountDown(() => ends++, 4);
        _sheet.App.Run(2.5f);
        // After 2.5 of 4 seconds 1.5 are left. The label rounds up to 2, and the ring shows the
        // current second, which is half over.
        Assert.Equal(("2", 0.5f), (label.Value, ring.FillAmount));
        countdown.CountDownStop();
        _sheet.App.Run(5f);
        // Stopping freezes the label and drops the callback, so the count of ends stays at 2.
        Assert.Equal(("2", 2), (label.Value, ends));

        string Count(int from)
        {
            var (seen, before) = ("", ends);
            countdown.CountDown(() => ends++, from);
            // The first half second puts each reading in the middle of a second, away from the
            // moment the label changes. The loop ends when the callback has raised the count.
            for (_sheet.App.Run(0.5f); ends == before; _sheet.App.Run(1f))
                seen += label.Value + " ";
            // Three more seconds would reveal a second call of the callback, as the caller
            // compares the total.
            _sheet.App.Run(3f);
            return seen;
        }
    }

    /// <summary>
    /// Each picture stays for four steps, so three fill twelve of the sixteen. The last four show
    /// whether the film begins again or holds its last picture.
    /// </summary>
    [Theory]
    [InlineData(false, "aaaabbbbccccaaaa")]
    [InlineData(true, "aaaabbbbcccccccc")]
    public void A_film_of_pictures_keeps_its_pace_and_ends_with_the_last(bool playOnce, string shown)
    {
        var item = _sheet.Add("film", 0, 0, 100, 100);
        Sprite[] pictures = [new() { Name = "a" }, new() { Name = "b" }, new() { Name = "c" }];
        var film = item.Add<ZynFrameImg>(f => (f.sprites, f.playOnAwake, f.playOnce) = (pictures, true, playOnce));
        var seen = "";
        for (var i = 0; i < 16; i++)
        {
            _sheet.App.Step();
            seen += item.Get<Image>()!.Sprite!.Name;
        }
        Assert.Equal(shown, seen);
        film.Stop();
        _sheet.App.Run(0.2f);
        // Stopping goes back to the first picture, and time passing afterwards doesn't change it.
        Assert.Same(pictures[0], item.Get<Image>()!.Sprite);
    }

    [Fact]
    public void Things_appear_one_after_another_and_begin_again()
    {
        SceneObject[] dots = [.. Enumerable.Range(0, 3).Select(i => _sheet.Add($"{i}", 0, 0, 10, 10))];
        var loop = _sheet.Root.Add<ZynObjLoopShow>(l => l.objTab = dots);
        loop.StartPlayImg();
        var seen = "";
        // The steps come after each reading, so the first one is taken right after the start, when
        // one dot already shows.
        for (var i = 0; i < 4; i++, Steps(15))
            seen += Shown();
        Assert.Equal("1231", seen);
        loop.StopPlayImg();
        Steps(20);
        // Stopping leaves all three dots visible, not the number reached so far.
        Assert.Equal(3, Shown());

        int Shown() => dots.Count(dot => dot.IsActive);

        void Steps(int count)
        {
            while (count-- > 0)
                _sheet.App.Step();
        }
    }

    [Fact]
    public void The_needle_finds_the_sector_also_where_the_ring_closes()
    {
        var ring = _sheet.Add("ring", 0, 0, 300, 300);
        var needle = _sheet.Add("needle", 0, 100, 40, 20, ring);
        var handle = _sheet.Add("Handle", 0, 50, 10, 10, needle);
        var turner = _sheet.Root.AddChild("turner", new RectTransform());
        var sector = _sheet.Add("sector", 0, 0, 10, 10, turner).Get<Image>()!;
        var game = ring.Add<ZynRingMarker>(r => (r.marker, r.activer) = ((RectTransform)needle.Transform, turner.Transform));
        var places = new HashSet<Vector3>();
        game.BindHandle3d(place => places.Add(place));
        game.Init();
        // The random turn goes either way but is at least half the limit, so the sector can't stay
        // near its old place. Fifty draws make a breach likely to be seen.
        Assert.All(Enumerable.Range(0, 50), _ => Assert.InRange(MathF.Abs(game.RandomDegree(60)), 30, 60));

        // At 175 degrees the sector lies next to 180, where signed angles jump to -180, so a plain
        // difference of angles would fail there.
        turner.Transform.LocalAngles = new(0, 0, 175);
        // It isn't thrown any further.
        game.StartRun(0f);
        _sheet.App.Run(0.6f);
        var red = new List<float>();
        // The places of the run-up are dropped, so that exactly one round is counted.
        places.Clear();
        for (var i = 0; i < 72; i++, _sheet.App.Step())
            if (sector.Color == new Color(1, 0, 0))
                red.Add(needle.Transform.LocalAngles.Z);
        // 72 steps of 5 degrees make one round of 360. The set would hold fewer if a place were
        // told twice or left out.
        Assert.Equal(72, places.Count);
        // The needle is 22.6 degrees wide, and comes by every five.
        Assert.Equal([165, 170, 175, 180, 185], red.Select(angle => (int)MathF.Round(angle)).Order());
    }
}
