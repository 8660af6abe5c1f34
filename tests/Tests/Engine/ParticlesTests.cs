/*
 * Checks the timing of particle effects: when an effect counts as ended, how particles fly to a
 * goal and what is drawn of them. The tests set the fields of Particles while adding it, run the
 * app to chosen moments and read Count, the events or the vertices of Batch. A particle is drawn
 * as four vertices, so the length of a batch also tells how many are visible.
 */
namespace Tests;

public class ParticlesTests
{
    [Fact]
    public void An_effect_tells_its_end_once_when_everything_below_it_is_gone()
    {
        using var app = TestApp.New();
        var root = new SceneObject("effect");
        // Bursts at 0 and 0.1 s with a life of 0.3 s: ten sparks at 0.15 s, none after 0.4 s.
        var sparks = root.Add<Particles>(p => (p._duration, p._bursts, p._life) = (0.2f, [new(0, 5), new(0.1f, 5)], 0.3f));
        // Gives off 20 per second for 0.5 s, about three by 0.15 s. The last ones die near 1 s,
        // well after the sparks.
        var smoke = root.AddChild("smoke").Add<Particles>(p => (p._duration, p._perSecond, p._life, p._end) = (0.5f, 20, 0.5f, ParticleEnd.Hide));
        var ends = 0;
        sparks.Ended += () => ends++;

        app.Run(0.15f);
        Assert.Equal(10, sparks.Count);
        Assert.InRange(smoke.Count, 2, 3);
        app.Run(0.5f);
        // At 0.65 s the sparks are gone but smoke still lives below them, so the end is not told
        // yet. At 1.15 s it has been told, and ParticleEnd.Hide has switched the smoke's object
        // off.
        Assert.Equal((0, 0), (sparks.Count, ends));
        app.Run(0.5f);
        Assert.Equal((1, false, false), (ends, sparks.IsAlive, smoke.Object.IsActive));
        app.Run(1f);
        Assert.Equal(1, ends);

        // One that is switched off is not waited for.
        smoke.Enabled = false;
        // Hiding switched the object off; it is switched on again so that only the disabled
        // component keeps the smoke out.
        smoke.Object.SetActive(true);
        sparks.Play();
        app.Run(1f);
        Assert.Equal(2, ends);
    }

    [Fact]
    public void Particles_fly_to_a_goal_that_moves_and_tell_each_arrival()
    {
        using var app = TestApp.New();
        var camera = new SceneObject("camera").Add<Camera>();
        var goal = new SceneObject("counter").Transform;
        var coins = new SceneObject("coins").Add<Particles>(p => p._playsWhenEnabled = false);
        var arrivals = 0;
        coins.Arrived += () => arrivals++;
        coins.FlyTo(goal, 0.5f, delay: 0.2f, count: 8);

        app.Run(0.1f);
        // The eight coins are drawn already at 0.1 s, while their delay of 0.2 s still holds them
        // back.
        Assert.Equal(8 * 4, coins.Batch(camera).Vertices.Length);
        goal.Position = new(50, 0, 0);
        // Brings the time to 0.69 s, just before the arrival at 0.2 + 0.5 = 0.7 s. The coins must
        // be near 50, where the goal went after the launch.
        app.Run(0.59f);
        foreach (var corner in coins.Batch(camera).Vertices)
            Assert.InRange(corner.Position.X, 48f, 51f);
        Assert.Equal(0, arrivals);
        app.Run(0.1f);
        Assert.Equal(8, arrivals);
        Assert.Equal(0, coins.Batch(camera).Vertices.Length);

        var ends = 0;
        coins.Ended += () => ends++;
        // Clears the particles from within the arrival event, while they are being worked through.
        // The arrival still counts once, 8 + 1 = 9, and clearing does not tell an end.
        coins.Arrived += coins.Clear;
        coins.FlyTo(goal, 0.1f, count: 1);
        app.Run(0.5f);
        Assert.Equal((9, 0), (arrivals, ends));
    }

    [Fact]
    public void Living_particles_take_new_pictures_however_few()
    {
        using var app = TestApp.New();
        var camera = new SceneObject("camera").Add<Camera>();
        var sparks = new SceneObject("sparks").Add<Particles>(p => (p._sprites, p._bursts) = ([new(), new(), new()], [new(0, 20)]));
        app.Step();
        // One picture replaces three, so an index chosen among the old three may no longer exist;
        // all 20 particles must still be drawn.
        sparks.SetSprites(new Sprite());
        Assert.Equal(20 * 4, sparks.Batch(camera).Vertices.Length);
    }

    [Fact]
    public void A_linear_flight_is_a_straight_line_at_an_even_speed()
    {
        using var app = TestApp.New();
        var camera = new SceneObject("camera").Add<Camera>();
        var goal = new SceneObject("counter").Transform;
        goal.Position = new(100, 0, 0);
        // Speed and gravity would bend the path; with Ease.Linear they must have no effect on it.
        var coins = new SceneObject("coins").Add<Particles>(p => (p._playsWhenEnabled, p._speed, p._gravity) = (false, 10f, new(0, -20, 0)));
        coins.FlyTo(goal, 1f, delay: 0.25f, count: 1, Ease.Linear);

        app.Run(0.25f);
        // Taken when the delay is over. Half a second later half of the 1 s flight is done, so the
        // coin should be midway, within 2 units on a way of about 100.
        var start = Place();
        app.Run(0.5f);
        Assert.True(Vector3.Distance(Vector3.Lerp(start, goal.Position, 0.5f), Place()) < 2f, $"{start} to {Place()}");

        Vector3 Place()
        {
            var corners = coins.Batch(camera).Vertices;
            // Corners 0 and 2 lie opposite each other, so their mean is the centre of the
            // particle.
            return (corners[0].Position + corners[2].Position) / 2f;
        }
    }
}
