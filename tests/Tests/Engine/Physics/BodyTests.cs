namespace Tests;

public class BodyTests
{
    [Theory]
    [InlineData("box")]
    [InlineData("ball")]
    [InlineData("rod")]
    [InlineData("ring")]
    [InlineData("hull")]
    public void A_body_falls_and_comes_to_rest_on_the_floor(string form)
    {
        using var app = TestApp.New();
        Forms.Box("floor", new(0, -0.5f, 0), new(20, 1, 20));
        var item = new SceneObject("item");
        item.Transform.Position = new(0, 3, 0);
        item.Transform.LocalAngles = new(70, 20, 10);
        _ = form switch
        {
            "box" => item.Add<BoxCollider>(),
            "ball" => item.Add<SphereCollider>(),
            "rod" => item.Add<CapsuleCollider>() as Collider,
            _ => item.Add<MeshCollider>(c => (c._mesh, c._isConvex) = (Forms.Ring(1, 0.6f, 0.4f), form == "hull")),
        };
        var body = item.Add<Rigidbody>(b => b._angularDrag = 2f);

        app.Run(6f);

        Assert.True(body.IsSleeping);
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
        Assert.Equal(-4.9f, item.Transform.Position.Y, 0.2f);
    }

    [Fact]
    public void An_impulse_on_a_body_just_released_throws_and_spins_it_within_its_limit()
    {
        using var app = TestApp.New();
        var item = Forms.Box("item", Vector3.Zero, Vector3.One);
        var body = item.Add<Rigidbody>(b => (b._isKinematic, b._usesGravity) = (true, false));
        body.IsKinematic = false;
        body.AddImpulse(Vector3.UnitZ * 7);
        body.AddTorqueImpulse(Vector3.UnitX * 20);

        app.Run(0.5f);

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
        body.AngularVelocity = new(0, 0, 180);

        app.Run(1f);

        Assert.Equal(0f, Vector3.Distance(new(2, 0, 0), item.Transform.Point(new(2, 0, 0))), 0.05f);
        Assert.True(item.Transform.Position.X > 3f);
    }
}
