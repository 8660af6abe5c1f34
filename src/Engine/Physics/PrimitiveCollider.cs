/*
 * Turns one solver shape, supplied by the subclass, into a collider that can be cast against,
 * measured and put on a body. Queries take the object's current place and a cached shape from
 * InWorld, while MassShape builds a fresh shape in the frame it is given. Whatever alters the form
 * must call MarkFormChanged, or queries keep the old shape.
 */
using Jitter2.Collision;
using Jitter2.Collision.Shapes;

namespace Engine;

/// <summary>A collider of a simple round or square form.</summary>
public abstract class PrimitiveCollider : Collider
{
    [Authored] internal Vector3 _center;

    RigidBodyShape? _shape;
    Vector3 _shapeScale;

    /// <summary>The middle of the form, in the terms of its object.</summary>
    public Vector3 Center
    {
        get => _center;
        set
        {
            _center = value;
            MarkFormChanged();
        }
    }

    /// <summary>How the form is turned against its object.</summary>
    private protected virtual Quaternion FormRotation => Quaternion.Identity;

    /// <summary>
    /// Gets the scale as Placement.Size, so without signs and at least 0.0001 on each axis.
    /// </summary>
    private protected abstract RigidBodyShape MakeShape(Vector3 scale);

    private protected void MarkFormChanged()
    {
        _shape = null;
        MarkChanged();
    }

    internal override bool Raycast(Ray ray, float distance, out PhysicsHit hit)
    {
        hit = default;
        var (shape, place) = InWorld();
        // A length of 0 counts as a miss, so a ray that starts on or in the form doesn't hit it.
        if (!NarrowPhase.RayCast(shape, Turned(place), place.Point(_center), ray.Origin, ray.Direction, out var length, out var normal)
            || length <= 0f || length > distance)
            return false;
        hit = new(this, ray.At(length), normal, length);
        return true;
    }

    internal override bool SphereCast(in BallProbe ball, out PhysicsHit hit)
    {
        hit = default;
        var (shape, place) = InWorld();
        var distance = ball.Meet(shape, Turned(place), place.Point(_center), out var point, out var normal);
        // The ball touches from the start, so the sweep gives no useful distance and IsRightAhead
        // decides.
        if (distance <= 0f)
            return IsRightAhead(ball, out hit);
        if (distance == float.PositiveInfinity)
            return false;
        hit = new(this, point, normal, distance);
        return true;
    }

    /// <summary>
    /// The size is already in the shape, so the scale passed on is one; otherwise it would count
    /// twice. Point still uses the signed scale: at scale -2, a centre at 1 lands at -2.
    /// </summary>
    internal override RigidBodyShape MassShape(in Placement placement) =>
        new PlacedShape(this, MakeShape(placement.Size),
            new(placement.Point(_center), Turned(placement), Vector3.One));

    internal override void AddShapes(in Placement placement, List<RigidBodyShape> shapes) =>
        shapes.Add(MassShape(placement));

    private protected override Bounds MeasureWorld()
    {
        var (shape, place) = InWorld();
        shape.CalculateBoundingBox(Turned(place), place.Point(_center), out var box);
        return new(box.Min, box.Max);
    }

    Quaternion Turned(in Placement placement) => placement.Rotation * FormRotation;

    (RigidBodyShape Shape, Placement Place) InWorld()
    {
        var place = Placement.InWorld(Transform);
        // Moving, turning or mirroring keeps the shape; only another size remakes it.
        if (_shape == null || _shapeScale != place.Size)
            (_shape, _shapeScale) = (MakeShape(place.Size), place.Size);
        return (_shape, place);
    }
}
