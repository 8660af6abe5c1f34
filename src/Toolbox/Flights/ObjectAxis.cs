/*
 * Names the six signed axes and turns them into unit vectors; each negative stands three after its
 * positive, so values equal modulo 3 share a line.
 */
namespace Toolbox;

/// <summary>An axis of an object, with its direction.</summary>
public enum ObjectAxis { X, Y, Z, NegativeX, NegativeY, NegativeZ }

static class ObjectAxes
{
    public static Vector3 Direction(this ObjectAxis axis) => axis switch
    {
        ObjectAxis.X => Vector3.UnitX,
        ObjectAxis.Y => Vector3.UnitY,
        ObjectAxis.Z => Vector3.UnitZ,
        ObjectAxis.NegativeX => -Vector3.UnitX,
        ObjectAxis.NegativeY => -Vector3.UnitY,
        _ => -Vector3.UnitZ,
    };
}
