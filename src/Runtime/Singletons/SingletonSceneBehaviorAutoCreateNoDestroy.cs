namespace Runtime;

/// <summary>The single component that is made when it is first asked for and stays for the rest of the run.</summary>
public abstract class SingletonSceneBehaviorAutoCreateNoDestroy<T> : SceneSingleton<T>
    where T : SingletonSceneBehaviorAutoCreateNoDestroy<T>
{
    public static T Instance => Registered ?? CreateInstance();

    public static void ReleaseInstance() => Release();

    private protected override bool SurvivesSceneLoads => true;
}
