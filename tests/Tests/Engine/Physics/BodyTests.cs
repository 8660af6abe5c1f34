/*
 * Checks rigid bodies against results that can be worked out by hand: falling, resting, impulses,
 * spin and explosions. Forms supplies boxes and the ring mesh; a Rigidbody is added to an object,
 * the app runs for a while, and position or velocity is compared with a tolerance where the
 * simulation steps. Impulses show in the velocity at once, so some tests need no run at all.
 * Angular velocity is in degrees per second.
 */
namespace Tests;

public class BodyTests
{
    [Theory]
    [InlineData("box")]
    [InlineData("ball")]
    [InlineData("ring")]
    [InlineData("hull")]
    public void A_body_falls_and_comes_to_rest_on_the_floor(string form)
    {
        using var app = TestApp.New();
        Forms.Box("floor", new(0, -0.5f, 0), new(20, 1, 20));
        var item = new SceneObject("item");
        item.Transform.Position = new(0, 3, 0);
        item.Transform.LocalAngles = new(70, 20, 10);
        // "ring" and "hull" use the same mesh and differ only in _isConvex, so a hollow form and
        // its closed hull are both tried.
        _ = form switch
        {
            "box" => item.Add<BoxCollider>() as Collider,
            "ball" => item.Add<SphereCollider>(),
            _ => item.Add<MeshCollider>(c => (c._mesh, c._isConvex) = (Forms.Ring(1, 0.6f, 0.4f), form == "hull")),
        };
        var body = item.Add<Rigidbody>(b => b._angularDrag = 2f);

        app.Run(6f);

        Assert.True(body.IsSleeping);
        // The floor is 1 high with its centre at -0.5, so its top is at 0, and the lowest point of
        // the resting item must be there.
        Assert.InRange(item.Get<Collider>()!.WorldBounds.Min.Y, -0.06f, 0.06f);
    }

    [Fact]
    public void Layers_that_dont_touch_let_bodies_through()
    {
        using var app = TestApp.New();
        var floor = Forms.Box("floor", Vector3.Zero, new(20, 1, 20));
        floor.Layer = 3;
        var ghost = Forms.Box("ghost", new(0, 2, 0), Vector3.One);
        ghost.Layer = 14;
        ghost.Add<Rigidbody>();
        Physics.SetTouching(14, 3, false);

        app.Run(1.5f);

        // Free fall takes the ghost about 11 units down in 1.5 s; a floor that held it would have
        // kept it above 0.
        Assert.True(ghost.Transform.Position.Y < -1f);
    }

    [Fact]
    public void The_game_steps_by_itself_once_automatic_steps_are_off()
    {
        using var app = TestApp.New();
        var item = Forms.Box("item", Vector3.Zero, Vector3.One);
        item.Add<Rigidbody>();
        Physics.IsAutomatic = false;
        app.Run(1f);
        Assert.Equal(0f, item.Transform.Position.Y);

        for (var i = 0; i < 60; i++)
            Physics.Simulate(1f / 60f);
        // One second of free fall is 9.8 / 2 = 4.9 units; the tolerance covers the error of moving
        // in 60 steps.
        Assert.Equal(-4.9f, item.Transform.Position.Y, 0.2f);
    }

    [Fact]
    public void A_shelf_that_became_a_body_leaves_nothing_behind()
    {
        using var app = TestApp.New();
        var (shelf, ball) = (Forms.Box("shelf", default, new(3, 1, 3)), new SceneObject("ball"));
        // With its body disabled the shelf stands still like a plain collider. Its top is at 0.5
        // and the ball's radius is 0.5, so the ball rests at 1.
        shelf.Add<Rigidbody>().Enabled = false;
        ball.Transform.Position = new(0, 1.2f, 0);
        ball.Add<SphereCollider>();
        ball.Add<Rigidbody>();
        app.Run(1f);
        Assert.Equal(1f, ball.Transform.Position.Y, 0.1f);

        shelf.Get<Rigidbody>()!.Enabled = true;
        // The step lets the simulation take the shelf over as a moving body before it is
        // destroyed. If its former fixed form stayed behind, the ball would rest at 1 instead of
        // falling to about -3.9.
        app.Step(0.02f);
        shelf.DestroyNow();
        app.Run(1f);

        Assert.InRange(ball.Transform.Position.Y, -5f, -3f);
    }

    [Fact]
    public void The_only_form_of_a_body_may_shrink_to_nothing_while_it_falls()
    {
        using var app = TestApp.New(out var log);
        var body = new SceneObject("body");
        var form = body.AddChild("form");
        form.Transform.LocalPosition = new(2, 1, 3);
        form.Add<BoxCollider>();
        body.Add<Rigidbody>();

        // The scale reaches 0 halfway through the run, which leaves the body without any volume.
        // It must go on falling, about 4.9 units in all, and log nothing.
        form.Transform.ScaleTo(0f, 0.5f);
        app.Run(1f);

        Assert.InRange(body.Transform.Position.Y, -6f, -4f);
        Assert.Empty(log);
    }

    [Fact]
    public void An_impulse_on_a_body_just_released_throws_and_spins_it_within_its_limit()
    {
        using var app = TestApp.New();
        var item = Forms.Box("item", Vector3.Zero, Vector3.One);
        var body = item.Add<Rigidbody>(b => (b._isKinematic, b._usesGravity) = (true, false));
        // Released right before the impulses, with no step between, so they must already act on a
        // body that can move.
        body.IsKinematic = false;
        body.AddImpulse(Vector3.UnitZ * 7);
        body.AddTorqueImpulse(Vector3.UnitX * 20);

        app.Run(0.5f);

        // An impulse of 7 on a mass of 1 gives 7 units per second, so 3.5 in half a second. The
        // torque alone would spin the box far faster than 400 degrees per second, so the limit
        // shows.
        Assert.Equal(3.5f, item.Transform.Position.Z, 0.2f);
        Assert.Equal(400f, body.AngularVelocity.Length(), 25f);
    }

    [Fact]
    public void A_pushed_body_moves_by_its_centre_of_mass_not_by_its_object()
    {
        using var app = TestApp.New();
        var item = new SceneObject("item");
        item.Add<BoxCollider>(box => box._center = new(2, 0, 0));
        var body = item.Add<Rigidbody>(b => b._usesGravity = false);
        // Half a turn in one second around the centre of mass at X = 2: that point stays, while
        // the object's origin swings from X 0 to about 4.
        body.AngularVelocity = new(0, 0, 180);

        app.Run(1f);

        Assert.Equal(0f, Vector3.Distance(new(2, 0, 0), item.Transform.Point(new(2, 0, 0))), 0.05f);
        Assert.True(item.Transform.Position.X > 3f);
    }

    [Fact]
    public void An_explosion_throws_what_is_near_up_and_away_and_spares_what_is_far()
    {
        using var app = TestApp.New();
        var bodies = new[] { 1f, -2f, 6f }.Select(x =>
        {
            var item = Forms.Box("item", new(x, 0, 0), new(0.5f));
            return item.Add<Rigidbody>(b => b._usesGravity = false);
        }).ToArray();

        // The strength falls evenly to zero at radius 4: 10 * (1 - 1/4) = 7.5 at distance 1, 10 *
        // (1 - 2/4) = 5 at distance 2, and nothing at 6. A lift of 1 directs the push as if it
        // came from 1 below, so the first body gets equal X and Y.
        foreach (var body in bodies)
            body.AddExplosionImpulse(Vector3.Zero, 4f, 10f, lift: 1f);

        Assert.Equal(7.5f, bodies[0].Velocity.Length(), 3);
        Assert.Equal(bodies[0].Velocity.X, bodies[0].Velocity.Y, 3);
        Assert.Equal(5f, bodies[1].Velocity.Length(), 3);
        Assert.True(bodies[1].Velocity is { X: < 0, Y: > 0 });
        Assert.Equal(Vector3.Zero, bodies[2].Velocity);
    }

    [Fact]
    public void A_push_at_the_rim_also_spins_a_body_around_its_centre_of_mass()
    {
        using var app = TestApp.New();
        var item = new SceneObject("item");
        item.Add<BoxCollider>(box => box._center = new(2, 0, 0));
        var body = item.Add<Rigidbody>(b => (b._usesGravity, b._isKinematic) = (false, true));
        Assert.Equal(new(2, 0, 0), body.CenterOfMass);
        body.IsKinematic = false;

        body.AddImpulse(Vector3.UnitY, body.CenterOfMass);
        Assert.Equal((Vector3.UnitY, Vector3.Zero), (body.Velocity, body.AngularVelocity));
        // Acts 0.5 to the right of the centre of mass and upwards, so it turns the body about +Z
        // and adds to the velocity of the first push.
        body.AddImpulse(Vector3.UnitY, new(2.5f, 0, 0));
        Assert.Equal(2f, body.Velocity.Y);
        Assert.True(body.AngularVelocity is { X: 0, Y: 0, Z: > 0 });
    }
}
