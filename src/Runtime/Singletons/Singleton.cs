namespace Runtime;

/// <summary>A plain object of which each application has one, made at its first use.</summary>
public abstract class Singleton<T> where T : Singleton<T>
{
    protected Singleton() => Init();

    /// <summary>Known only once its constructor has returned; the constructor and <see cref="Init"/> don't read it.</summary>
    public static T Instance =>
        App.Current.State<Slot>().Instance ??= (T)Activator.CreateInstance(typeof(T), nonPublic: true)!;

    protected virtual void Init() { }

    sealed class Slot
    {
        public T? Instance;
    }
}
