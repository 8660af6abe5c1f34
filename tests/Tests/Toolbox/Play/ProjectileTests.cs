/*
 * Checks the ballistic formulas by themselves and then a gun that aims, draws its arc and fires
 * with them. The first test feeds computed angles and speeds back into the arc and looks where it
 * ends. The other two build a gun at the origin through Gun, step the app so that it aims, and
 * read its LineRenderer and the shots among the scene's roots.
 */
using Toolbox;

namespace Tests;

public class ProjectileTests
{
    [Theory]
    [InlineData(5f, 0f)]
    [InlineData(4f, 2f)]
    [InlineData(6f, -3f)]
    [InlineData(0.01f, 0f)]
    public void Every_way_to_the_target_ends_there(float distance, float height)
    {
        // Two angles reach a target within range. For distance 5 on level ground, sin(2a) = 9.81 *
        // 5 / 100 = 0.49, which gives about 14.7 and 75.3 degrees.
        Assert.True(Ballistics.LaunchAngle(10, distance, height, 9.81f, out var steep, out var flat));
        Assert.True(steep > flat);
        Assert.Equal(height, EndOf(10, distance, steep), 0.01f);
        Assert.Equal(height, EndOf(10, distance, flat), 0.01f);
        // Here the angle is given, 1 radian, and the speed is solved for, so the same arc check
        // covers the inverse formula.
        Assert.Equal(height, EndOf(Ballistics.LaunchSpeed(distance, height, 9.81f, 1), distance, 1), 0.01f);
    }

    [Theory]
    [InlineData(true, 45)]
    [InlineData(true, 70)]
    [InlineData(false, 0)]
    public void A_shot_flies_along_the_line_and_hits(bool useAngle, float angle)
    {
        using var app = TestApp.New();
        var gun = Gun(new(3, 1, 4), useAngle, angle);
        app.Run(1.1f);
        var line = gun.Get<LineRenderer>()!;
        // The line's points are local to the gun, so the last is turned into a world position
        // before it is compared with the target.
        TableTop.Near(new(3, 1, 4), gun.Transform.Point(line.Points[^1]));
        gun.Fire();
        // A second call straight after the first brings no second shot, which Single proves. After
        // the three seconds of flight below, firing works again.
        gun.Fire();
        var shot = Assert.Single(app.Scenes.Active.Roots, root => root.Name == "shot" && root.IsActive);
        Assert.Same(shot, gun.GetCurPrefabObj());
        var nearest = float.PositiveInfinity;
        // The distance is taken before each step of 0.01 s, so the shot's starting place counts
        // too. A hit is coming within 0.3 of the target at some moment, not stopping there.
        for (var i = 0; i < 300; i++, app.Step(0.01f))
            nearest = Math.Min(nearest, Vector3.Distance(shot.Transform.Position, new(3, 1, 4)));
        Assert.True(nearest < 0.3f, $"{nearest}");
        gun.Fire();
        Assert.NotSame(shot, gun.GetCurPrefabObj());
    }

    [Theory]
    [InlineData(true, 20, 5, 30)]
    [InlineData(false, 300, 0, 0)]
    public void The_line_says_when_the_target_is_out_of_reach(bool useAngle, float x, float y, float angle)
    {
        using var app = TestApp.New();
        // At 30 degrees even a straight line is just 20 * tan 30 = 11.5 high at distance 20, so no
        // speed reaches a height of 100. Without an angle, the target is too far away at 300.
        var gun = Gun(new(x, useAngle ? 100 : y, 0), useAngle, angle);
        app.Step();
        var line = gun.Get<LineRenderer>()!;
        Assert.Equal(gun._errorColor, line.Material!.Color);
        // An unreachable target must not leave NaN or infinite heights in the line, which is still
        // drawn in the error colour.
        Assert.DoesNotContain(line.Points.ToArray(), point => !float.IsFinite(point.Y));
        gun._target!.Position = new(5, 0, 0);
        app.Step();
        Assert.Equal(gun._initialColor, line.Material!.Color);
    }

    static float EndOf(float speed, float distance, float angle)
    {
        // With two points the arc has just its start and its end, so the second one's height is
        // the height at the full distance.
        var points = new Vector2[2];
        Ballistics.ProjectileArcPoints(points, speed, distance, 9.81f, angle);
        return points[1].Y;
    }

    static ProjectileHelper Gun(Vector3 target, bool useAngle, float angle)
    {
        var shot = new SceneObject("shot");
        // The template is itself a root named "shot". Being switched off keeps it out of the
        // search for active shots.
        shot.SetActive(false);
        shot.Add<SphereCollider>();
        shot.Add<Rigidbody>();
        var gun = new SceneObject("gun");
        gun.Add<LineRenderer>();
        return gun.Add<ProjectileHelper>(g =>
        {
            (g._target, g._fireSpawner) = (new SceneObject("target").Transform, gun.AddChild("muzzle").Transform);
            (g._projectilePrefab, g._arcMeterial) = (shot, new Material("unlit", Color.White));
            (g._initialColor, g._errorColor, g._useAngle, g._angle) = (new(0, 1, 0), new(1, 0, 0), useAngle, angle);
            g._target.Position = target;
        });
    }
}
