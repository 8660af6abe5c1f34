namespace Engine;

/// <summary>Particles that come all at once, at a time of the effect.</summary>
public readonly record struct ParticleBurst(float Time, int Count);
