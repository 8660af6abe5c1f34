namespace Engine;

/// <summary>
/// Something that is made once and shared: a picture, a mesh, a sound, a settings record.
/// Its authored fields are stored in a bundle; others refer to it by bundle and name.
/// </summary>
public abstract class Asset : EngineObject
{
    /// <summary>The bundle it was packed into; empty for one made at run time.</summary>
    public string Bundle { get; internal set; } = "";

    /// <summary>Off when some of it couldn't be read, and keeps its defaults.</summary>
    internal bool IsWhole { get; set; } = true;
}
