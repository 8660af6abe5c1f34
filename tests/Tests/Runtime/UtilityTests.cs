/*
 * Exercises small runtime helpers through results that can be seen: shortened currency text,
 * random level numbers, a plain object carried by a BehaviourBinder, queued and delayed work, and
 * the printed object tree. Except for the currency text, each test creates a TestApp first and
 * moves time itself with Step or Run, so its expectations hold for an exact number of frames.
 */
using Runtime;

namespace Tests;

public class UtilityTests
{
    /// <summary>
    /// Rounding changes with size: 9999 rounds up to 10.0K and 99999 to 100K, but 999999 stays 999K
    /// rather than becoming 1000K. For ten to the eighteenth the unit remains Qa and the number
    /// grows to 1000.
    /// </summary>
    [Theory]
    [InlineData(-5000, "-5000")]
    [InlineData(999, "999")]
    [InlineData(1000, "1.0K")]
    [InlineData(1234, "1.23K")]
    [InlineData(1500, "1.5K")]
    [InlineData(9999, "10.0K")]
    [InlineData(10000, "10K")]
    [InlineData(12345, "12.3K")]
    [InlineData(99999, "100K")]
    [InlineData(999999, "999K")]
    [InlineData(2147483647, "2.15B")]
    [InlineData(1_000_000_000_000_000_000, "1000Qa")]
    public void Amounts_are_shown_short(long amount, string text) =>
        Assert.Equal(text, GameUtil.FormatCurrencyNum(amount));

    [Fact]
    public void A_level_is_never_drawn_twice_in_a_row()
    {
        using var app = TestApp.New();
        // With 2 as the previous level and 3 as the highest, 200 draws must yield 1 and 3 but not
        // 2. A single level has no alternative, so 1 comes back.
        var levels = Enumerable.Range(0, 200).Select(_ => GameUtil.RandomLevelNum(2, 3)).ToHashSet();
        Assert.Equal([1, 3], levels.Order());
        Assert.Equal(1, GameUtil.RandomLevelNum(1, 1));
    }

    [Fact]
    public void A_plain_object_lives_through_the_frames_of_the_one_that_carries_it()
    {
        using var app = TestApp.New();
        var heard = new List<string>();
        var binder = new SceneObject("carrier").Add<BehaviourBinder>();
        binder.updateCallback += () => heard.Add("frame");
        var passenger = binder.AddHotFixComponent(new Passenger(heard) { needUpdate = true });
        app.Step();
        // After removal the second step adds "end" and the carrier's "frame", but no further
        // "update".
        binder.RemoveHotFixComponent(passenger);
        app.Step();
        Assert.Equal(["start", "frame", "update", "end", "frame"], heard);
    }

    sealed class Passenger(List<string> heard) : MonoLikeEntity
    {
        public override void Start() => heard.Add("start");
        public override void Update() => heard.Add("update");
        public override void OnDestroy() => heard.Add("end");
    }

    [Fact]
    public void Queued_work_runs_one_piece_a_frame_and_waiting_goes_on_while_the_game_stands()
    {
        using var app = TestApp.New(out var log);
        var done = 0;
        // The failing action uses up the first frame and leaves one log entry. Both actions of the
        // next call count as one piece, so done jumps from 0 to 2.
        RoutineTool.ExecAction(() => throw new InvalidOperationException("broken"));
        RoutineTool.ExecAction(() => done++, () => done++);
        RoutineTool.ExecAction(() => done++);
        app.Step();
        Assert.Single(log);
        Assert.Equal(0, done);
        app.Step();
        Assert.Equal(2, done);
        app.Step();
        Assert.Equal(3, done);

        // Neither a clock scale of 0 nor unloading the active scene may stop the half second of
        // waiting.
        app.Clock.Scale = 0;
        RoutineTool.WaitingForExec(0.5f, () => done = 10);
        app.Scenes.Unload(app.Scenes.Active);
        app.Run(0.6f);
        Assert.Equal(10, done);
    }

    [Fact]
    public void The_printed_tree_shows_who_belongs_to_whom()
    {
        using var app = TestApp.New(out var log);
        var root = new SceneObject("root");
        root.AddChild("a").AddChild("b");
        root.AddChild("c");
        root.Add<PrintTemplate>().CreateZone();
        Assert.Equal("root\n┣━ a\n┃  ┗━ b\n┗━ c\n", log[0].Text);
    }
}
