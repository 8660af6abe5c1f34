/*
 * Checks a target that is led along waypoints joined by curves. The tests ask for places and
 * rotations at a progress from 0 to 1, or let time run and watch the target and the events.
 * ComputePositionAtPos and ComputeRotationAtPos give values local to the path, and UpdateTarget or
 * the running path carries them into the world. Follower builds the common way of three points and
 * applies each test's settings before the path starts.
 */
using Toolbox;

namespace Tests;

public class PathFollowerTests
{
    // Three points on the x axis, one unit and one second apart; the handles of a straight way lie on it.
    [Theory]
    [InlineData(false, 0.5f, 1f, 1)]
    [InlineData(false, 1f, 2f, 2)]
    [InlineData(true, 1f / 3f, 1f, 1)]
    [InlineData(true, 1f, 0f, 0)]
    [InlineData(true, 0.9f, 0.348f, 2)]
    public void Every_piece_takes_the_same_share_of_the_progress(bool loop, float progress, float place, int waypoint)
    {
        using var app = TestApp.New();
        var path = Follower(p => (p._loop, p._autoStart) = (loop, false));
        // The closed way has a third piece from 2 back to 0, so 0.9 lies at 0.7 of that piece. Its
        // handles stand at 2.33 and -0.33, and the cubic curve gives 0.054 + 0.441 - 0.147 =
        // 0.348.
        Assert.Equal(place, path.ComputePositionAtPos(progress).X, 1e-3f);
        Assert.Equal(waypoint, path.GetWaypointFromPos(progress));
    }

    [Fact]
    public void The_target_stops_at_the_end_of_an_open_way_after_the_times_of_its_waypoints()
    {
        using var app = TestApp.New();
        // A duration belongs to the piece that begins at its waypoint: two seconds to waypoint 1,
        // then the usual one second to waypoint 2.
        var path = Follower(p => p._waypoints[0].Duration = 2f);
        path.Transform.Position = new(0, 5, 0);
        var told = new List<string>();
        path.WaypointChanged.Add(index => told.Add($"at {index}"));
        path.Waypoints[1].Reached.Add(() => told.Add("reached"));

        app.Run(1.9f);
        Assert.Empty(told);
        app.Run(0.2f);
        Assert.Equal(["at 1", "reached"], told);
        Assert.True(path.IsPlaying);
        app.Run(1f);
        Assert.Equal(["at 1", "reached", "at 2"], told);
        // The path was raised to Y = 5 after its creation, and the target follows because
        // waypoints are local to the path.
        Assert.Equal((new Vector3(2, 5, 0), false), (path.Target!.Position, path.IsPlaying));
    }

    [Fact]
    public void A_closed_way_is_travelled_round_once()
    {
        using var app = TestApp.New();
        var path = Follower(p => p._loop = true);
        var told = new List<int>();
        path.WaypointChanged.Add(told.Add);
        // Long enough for two and a half rounds of three seconds, which shows that the way ends
        // after one.
        app.Run(7.5f);
        Assert.Equal([1, 2, 0], told);
        Assert.Equal((Vector3.Zero, false), (path.Target!.Position, path.IsPlaying));
        path.Play();
        app.Run(1.5f);
        path.Pause();
        var place = path.Target.Position;
        app.Run(1f);
        Assert.Equal(place, path.Target.Position);
        path.Resume();
        app.Run(1f);
        // The way was paused after 1.5 seconds and goes on to 2.5, past waypoint 2. If the second
        // of the pause counted as well, the round would be over and the last index 0.
        Assert.Equal(2, told[^1]);
        path.Stop();
        Assert.Equal(Vector3.Zero, path.Target.Position);
    }

    [Fact]
    public void An_owner_can_lead_the_target_at_the_speed_of_the_waypoints()
    {
        using var app = TestApp.New();
        var path = Follower(p => (p._autoStart, p._velocityBias) = (false, 2f));
        // Durations act as speeds here. Read as times, 1 and 3 seconds would make the way last
        // four seconds, but it has to be over after 0.7.
        path.Waypoints[1].Duration = path.Waypoints[2].Duration = 3f;
        path.Resume();
        // No time has passed yet.
        path.DoUpdate();
        // From a speed of 1 to one of 3: halfway after less than half a second.
        Lead(0.2f);
        Assert.InRange(path.Target!.Position.X, 0.42f, 0.6f);
        Lead(0.5f);
        Assert.Equal((2f, false), (path.Target.Position.X, path.IsPlaying));

        void Lead(float seconds)
        {
            for (var time = 0f; time < seconds; time += 0.01f)
            {
                // Time has to pass before the update, since DoUpdate moves the target by the time
                // that has gone by.
                app.Step(0.01f);
                path.DoUpdate();
            }
        }
    }

    [Fact]
    public void The_target_turns_as_the_waypoints_and_what_they_look_at_say()
    {
        using var app = TestApp.New();
        var path = Follower(p => p._autoStart = false);
        path.Transform.Rotation = Angles.FromEuler(0, 90, 0);
        path.Waypoints[1].Rotation = new(0, 40, 0);
        // Halfway to a turn of 40 degrees an even blend would give 20, so 27.5 shows that the turn
        // is smoothed. The path's own 90 degrees are not part of the result.
        Assert.Equal(27.5f, path.ComputeRotationAtPos(0.25f).ToEuler().Y, 0.01f);

        var lamp = new SceneObject("lamp").Transform;
        // Straight ahead of waypoint 1 in the path's own space. Looking at it gives the path's
        // forward direction and must override the waypoint's rotation of 90 degrees.
        lamp.Position = path.Transform.Point(new(1, 0, 7));
        path.Waypoints[1].Rotation = new(0, 90, 0);
        path.Waypoints[1].LookAt = lamp;
        path.UpdateTarget(path.ComputePositionAtPos(0.5f), path.ComputeRotationAtPos(0.5f));
        Assert.Equal(0f, Vector3.Distance(path.Transform.Forward, path.Target!.Forward), 1e-3f);

        // What it looks at all the way wins.
        path._globalLookAt = path.Transform;
        Assert.Equal(0f, Vector3.Distance(-Vector3.UnitX, Vector3.Transform(Vector3.UnitZ, path.ComputeRotationAtPos(0.5f))), 1e-3f);
    }

    [Fact]
    public void A_way_of_one_point_or_none_goes_nowhere()
    {
        using var app = TestApp.New();
        var path = Follower(p => p._waypoints.RemoveRange(1, 2));
        app.Run(0.1f);
        Assert.False(path.IsPlaying);
        path.Waypoints[0].Position = Vector3.One;
        // A single point still yields the full hundred samples, all at its place; without a point
        // the results fall back to zero and no rotation.
        Assert.Equal(Enumerable.Repeat(Vector3.One, 100), path.GetWaypointPos());
        path.Waypoints.Clear();
        Assert.Equal((Vector3.Zero, Quaternion.Identity), (path.ComputePositionAtPos(0.3f), path.ComputeRotationAtPos(0.3f)));
    }

    static ZynPathMagic Follower(Action<ZynPathMagic> setup) => new SceneObject("path").Add<ZynPathMagic>(path =>
    {
        for (var i = 0; i < 3; i++)
            path._waypoints.Add(new() { Position = new(i, 0, 0), InTangent = new(-1f / 3f, 0, 0), OutTangent = new(1f / 3f, 0, 0) });
        path._target = new SceneObject("traveller").Transform;
        // Runs after the points and the target are in place, because setups change or remove
        // waypoints by index.
        setup(path);
    });
}
