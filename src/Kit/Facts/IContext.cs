namespace Kit;

/// <summary>Named facts about the player, by which conditions decide.</summary>
public interface IContext
{
    void Set(string key, object? value);

    bool TryGetValue(string key, out object? value);

    /// <summary>An empty condition is true, one that can't be decided is false.</summary>
    bool IsConditionTrue(string? condition);
}
