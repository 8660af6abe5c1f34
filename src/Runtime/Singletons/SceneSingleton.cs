namespace Runtime;

/// <summary>
/// A component of which an application has one at a time: the first stays, later ones remove themselves.
/// Derive from one of the four kinds, which say who makes it and how long it lives.
/// </summary>
public abstract class SceneSingleton<T> : Component where T : SceneSingleton<T>
{
    private protected SceneSingleton() { }

    private protected static T? Registered
    {
        get => App.Current.State<Slot>().Component.OrNull();
        set => App.Current.State<Slot>().Component = value;
    }

    private protected virtual bool SurvivesSceneLoads => false;

    /// <summary>The set-up of the one that stays; duplicates never get here.</summary>
    protected virtual void Init() { }

    protected sealed override void OnCreated()
    {
        if (Registered == null)
            Register();
        else if (Registered != this)
            Discard();
    }

    /// <summary>Takes the one that stands in a scene already, or else adds one to the shared holder.</summary>
    private protected static T CreateInstance()
    {
        if (App.Current.Scenes.FindAll<T>().Find(candidate => candidate.Enabled) is { } waiting)
            waiting.Register();
        else
            SingletonSceneObject.GetObject().Add(typeof(T));
        return Registered!;
    }

    private protected static void Release()
    {
        Registered?.Discard();
        Registered = null;
    }

    void Register()
    {
        Registered = (T)this;
        if (SurvivesSceneLoads)
            App.Current.Scenes.Keep(Object);
        Init();
    }

    void Discard()
    {
        Enabled = false;
        Destroy();
    }

    sealed class Slot
    {
        public T? Component;
    }
}
