namespace Engine;

/// <summary>Where particles are born: the sizes of the shape are its width, height and depth.</summary>
public enum ParticleShape { Point, Disc, Ring, Ball, Box }
