namespace Engine;

/// <summary>Something under way. A routine that yields it goes on when it's done.</summary>
public interface IPending
{
    bool IsDone { get; }
}
