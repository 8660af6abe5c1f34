namespace Runtime;

/// <summary>The single component that is made when it is first asked for; it goes with its scene.</summary>
public abstract class SingletonSceneBehaviorAutoCreate<T> : SceneSingleton<T> where T : SingletonSceneBehaviorAutoCreate<T>
{
    public static T Instance => Registered ?? CreateInstance();

    public static void ReleaseInstance() => Release();
}
