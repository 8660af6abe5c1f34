namespace Kit;

/// <summary>A model whose record may be deleted under it.</summary>
public interface ISaveable
{
    /// <summary>Keeps the record in memory alone, until it's saved again.</summary>
    void Detach();
}
