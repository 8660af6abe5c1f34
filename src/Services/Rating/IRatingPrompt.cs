namespace Services;

/// <summary>The store's own question for a rating. Nothing is told about the answer.</summary>
public interface IRatingPrompt
{
    void Request();
}
