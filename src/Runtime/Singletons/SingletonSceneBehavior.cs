namespace Runtime;

/// <summary>The single component that a scene brings along; there is none before and after it.</summary>
public abstract class SingletonSceneBehavior<T> : SceneSingleton<T> where T : SingletonSceneBehavior<T>
{
    public static T? Instance => Registered;
}
