namespace Runtime;

/// <summary>A table of the configuration, as <see cref="ConfigPool"/> keeps it.</summary>
public interface IConfig
{
    /// <summary>Reads all rows. The pool calls it once.</summary>
    void Load();
}
