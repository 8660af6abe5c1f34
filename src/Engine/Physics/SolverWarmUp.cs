using Jitter2;
using Jitter2.Collision.Shapes;
using Jitter2.Dynamics;
using Jitter2.Dynamics.Constraints;
using Jitter2.LinearMath;

namespace Engine;

/// <summary>
/// Lets a small world run on a worker, because the solver's first steps compile it and would hold up the frame in which
/// the first plate swings. Static, since compiled code belongs to the process.
/// </summary>
static class SolverWarmUp
{
    public static readonly Lazy<Task> Done = new(() => Task.Run(Run));

    static void Run()
    {
        using var world = new World();
        var hung = AddBody(world, new(0, 1, 0));
        AddBody(world, new(0, 2, 0));
        AddBody(world, JVector.Zero).MotionType = MotionType.Static;
        world.CreateConstraint<BallSocket>(hung, world.NullBody).Initialize(new(1, 1, 0));
        world.CreateConstraint<HingeAngle>(hung, world.NullBody).Initialize(JVector.UnitZ, AngularLimit.Full);
        world.SubstepCount = 2;
        for (var i = 0; i < 40; i++)
            world.Step(1f / 60f, multiThread: false);
        _ = new MeshForm(Tent()).Pieces;
    }

    // A bent sheet, so that it has to be cut up.
    static Mesh Tent()
    {
        var tent = new Mesh();
        tent.Set([new(0, 0, 0), new(0, 0, 1), new(1, 1, 0), new(1, 1, 1), new(2, 0, 0), new(2, 0, 1)], [0, 1, 2, 2, 1, 3, 2, 3, 4, 4, 3, 5, 2, 1, 0, 3, 1, 2, 4, 3, 2, 5, 3, 4]);
        return tent;
    }

    static RigidBody AddBody(World world, JVector position)
    {
        var body = world.CreateRigidBody();
        body.Position = position;
        body.AddShape(new TransformedShape(new BoxShape(1f), JVector.Zero));
        return body;
    }
}
