namespace Toolbox;

/// <summary>An effect that can be played by its name.</summary>
public sealed record Particle(string ParticleName, SceneObject? ParticlePrefab);
