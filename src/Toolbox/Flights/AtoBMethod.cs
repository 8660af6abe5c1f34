namespace Toolbox;

/// <summary>What the number of a flight means: seconds, or units of the world a second.</summary>
public enum AtoBMethod { Time, Speed }
