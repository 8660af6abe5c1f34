namespace Toolbox;

/// <summary>When a mesh is refined; manual is by a call only.</summary>
public enum ESubdivisionMoment { Created, Started, Manual }
