namespace Toolbox;

/// <summary>What an effect does besides its particles.</summary>
public abstract class ParticleBehaviour : Component;
