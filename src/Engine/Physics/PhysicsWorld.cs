using System.Runtime.CompilerServices;
using Jitter2;
using Jitter2.Collision;
using Jitter2.Collision.Shapes;
using Jitter2.Dynamics;
using Jitter2.LinearMath;

namespace Engine;

/// <summary>The bodies and colliders of one application, and the steps that move them.</summary>
sealed class PhysicsWorld : IBroadPhaseFilter, INarrowPhaseFilter, IDisposable
{
    // Hinges and fast bodies stay steady when a slow frame is cut into shorter stretches.
    const float LongestStretch = 1f / 100f;
    const int MostStretches = 10;

    // A body on a hinge can only turn, so it would be thrown around if it were pushed out of what it lies in. It doesn't
    // knock against that, and is pushed as if it were this deep at most.
    const float DeepestKnock = 0.08f;
    const float DeepestPush = 0.02f;

    readonly int[] _touching = new int[32];
    readonly List<Solid> _solids = [];
    readonly List<HingeJoint> _hinges = [];
    readonly ConditionalWeakTable<Mesh, MeshForm> _forms = [];

    public PhysicsWorld()
    {
        Array.Fill(_touching, -1);
        Solver.BroadPhaseFilter = this;
        Solver.NarrowPhaseFilter = this;
        _ = SolverWarmUp.Done.Value;
        App.Current.Loop.Add(Phase.Fixed, StepAutomatically);
    }

    public bool IsAutomatic { get; set; } = true;

    public Vector3 Gravity
    {
        get => Solver.Gravity;
        set => Solver.Gravity = value;
    }

    public World Solver { get; } = new();
    public ColliderSet Colliders { get; } = new();

    /// <summary>Room for searches to put their finds in.</summary>
    public List<int> FoundIndices { get; } = [];
    public List<Triangle> FoundTriangles { get; } = [];

    public void Add(HingeJoint hinge) => _hinges.Add(hinge);

    public void Remove(HingeJoint hinge) => _hinges.Remove(hinge);

    public void LetGo(Rigidbody body)
    {
        foreach (var hinge in _hinges)
            hinge.LetGo(body);
    }

    public Solid Add(Rigidbody body) => Add(new Solid(this, body));

    public void Remove(Solid solid)
    {
        if (_solids.Remove(solid))
            solid.Release();
    }

    public MeshForm FormOf(Mesh mesh)
    {
        if (_forms.TryGetValue(mesh, out var form) && form.Revision == mesh.Revision)
            return form;
        form = new(mesh);
        _forms.AddOrUpdate(mesh, form);
        return form;
    }

    public bool AreTouching(int layer, int other) => (_touching[layer] >> other & 1) != 0;

    public void SetTouching(int layer, int other, bool touching)
    {
        _touching[layer] = touching ? _touching[layer] | 1 << other : _touching[layer] & ~(1 << other);
        _touching[other] = touching ? _touching[other] | 1 << layer : _touching[other] & ~(1 << layer);
    }

    public void Simulate(float seconds)
    {
        if (seconds <= 0f || !_solids.Exists(static solid => solid.IsDynamic))
            return;
        // One may take over the colliders of others, which then go.
        for (var i = _solids.Count - 1; i >= 0; i = Math.Min(i, _solids.Count) - 1)
            _solids[i].Refresh();
        MeetNeighbours(seconds);
        for (var i = 0; i < _hinges.Count; i++)
            _hinges[i].Refresh();
        for (var i = 0; i < _solids.Count; i++)
            _solids[i].Brake(seconds);
        Solver.SubstepCount = Math.Clamp((int)MathF.Ceiling(seconds / LongestStretch), 1, MostStretches);
        Solver.Step(seconds, multiThread: false);
        for (var i = 0; i < _solids.Count; i++)
            _solids[i].MoveNode();
    }

    public bool Filter(IDynamicTreeProxy a, IDynamicTreeProxy b) =>
        a is PlacedShape one && b is PlacedShape two
        && AreTouching(one.Collider.Object.Layer, two.Collider.Object.Layer)
        && !AreJoined(one.RigidBody!, two.RigidBody!);

    public bool Filter(RigidBodyShape a, RigidBodyShape b, ref JVector onA, ref JVector onB, ref JVector normal, ref float depth)
    {
        if (depth <= DeepestPush || a.RigidBody!.Constraints.Count == 0 && b.RigidBody!.Constraints.Count == 0)
            return true;
        onA = onB + normal * DeepestPush;
        return depth < DeepestKnock;
    }

    public void Dispose() => Solver.Dispose();

    // What hangs on a body doesn't bump into it.
    static bool AreJoined(RigidBody body, RigidBody other)
    {
        if (body.Constraints.Count == 0 || other.Constraints.Count == 0)
            return false;
        foreach (var joint in body.Constraints)
            if (joint.Body1 == other || joint.Body2 == other)
                return true;
        return false;
    }

    void StepAutomatically()
    {
        if (IsAutomatic)
            Simulate(App.Current.Clock.FixedDelta);
    }

    // Only what may bump into something gets its shapes: a moving body, and whatever it comes near.
    void MeetNeighbours(float seconds)
    {
        for (var i = _solids.Count - 1; i >= 0; i = Math.Min(i, _solids.Count) - 1)
        {
            var solid = _solids[i];
            if (!solid.IsDynamic)
                continue;
            var reach = solid.Reach(seconds);
            foreach (var collider in Colliders.All)
            {
                if (collider.Solid == solid || !collider.WorldBounds.Overlaps(reach) || !solid.Touches(collider.Object.Layer))
                    continue;
                solid.WantShapes();
                SolidOf(collider).WantShapes();
            }
        }
    }

    Solid SolidOf(Collider collider) =>
        collider.Solid ?? (collider.Body is { IsRunning: true } body ? body.TakeSolid() : Add(new Solid(this, collider)));

    Solid Add(Solid solid)
    {
        _solids.Add(solid);
        return solid;
    }
}
