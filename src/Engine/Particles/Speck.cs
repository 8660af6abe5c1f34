/*
 * Carries the state of a particle, which Particles ages and moves until Age reaches Life.
 */
namespace Engine;

/// <summary>One living particle.</summary>
struct Speck
{
    public Vector3 Position;
    public Vector3 Velocity;
    public Color Color;
    public float Size;
    public float Angle;
    public float Spin;
    public float Age;
    public float Life;
    public int Sprite;

    public readonly float Share => Age / Life;
}
