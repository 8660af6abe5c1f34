/*
 * Rebuilds the first two knots of the main spline from stored angles and lengths, on the first
 * frame and again whenever a property is set.
 */
namespace Toolbox;

/// <summary>Lets a clip bend a path: the direction and the length of the handles at its first two knots.</summary>
public sealed class SplineKnotsAnimable : Component
{
    [Authored] internal SplineContainer? _splineContainer;
    [Authored] internal Vector3 _knot0Rotation;
    [Authored] internal float _knot0Length;
    [Authored] internal Vector3 _knot1Rotation;
    [Authored] internal float _knot1Length;

    /// <summary>
    /// The value is stored before the call, so it's kept even when there is no spline to bend yet.
    /// </summary>
    public Vector3 Knot0Rotation { get => _knot0Rotation; set => Bend(0, _knot0Rotation = value, _knot0Length); }
    public float Knot0Length { get => _knot0Length; set => Bend(0, _knot0Rotation, _knot0Length = value); }
    public Vector3 Knot1Rotation { get => _knot1Rotation; set => Bend(1, _knot1Rotation = value, _knot1Length); }
    public float Knot1Length { get => _knot1Length; set => Bend(1, _knot1Rotation, _knot1Length = value); }

    protected override void OnFirstFrame()
    {
        Bend(0, _knot0Rotation, _knot0Length);
        Bend(1, _knot1Rotation, _knot1Length);
    }

    void Bend(int index, Vector3 angles, float length)
    {
        if (_splineContainer is not { IsDestroyed: false, Main: { } spline } || index >= spline.Count)
            return;
        // Both handles lie on the knot's own Z axis, opposite and equally long: length 2 gives -2
        // and 2, and the angles turn them together.
        var handle = new Vector3(0, 0, length);
        var bent = new Knot(spline[index].Position, -handle, handle, Angles.FromEuler(angles));
        if (bent != spline[index])
            spline[index] = bent;
    }
}
