namespace Toolbox;

/// <summary>A piece of what is saved. It is kept as JSON, with its public members.</summary>
public interface ISaveObject
{
    /// <summary>
    /// Last chance to take over live values: it's about to be written. At the end of the program the scenes are gone by then.
    /// </summary>
    void Flush();
}
