namespace Runtime;

/// <summary>The single component that some scene brings along and that outlives it.</summary>
public abstract class SingletonSceneBehaviorNoDestroy<T> : SceneSingleton<T> where T : SingletonSceneBehaviorNoDestroy<T>
{
    public static T? Instance => Registered;

    public static void ReleaseInstance() => Release();

    private protected override bool SurvivesSceneLoads => true;
}
