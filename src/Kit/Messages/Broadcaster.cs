namespace Kit;

/// <summary>Tells what happened to those who asked for exactly that kind of record; neither side knows the other.</summary>
public sealed class Broadcaster
{
    readonly Dictionary<Type, Receivers> _receivers = [];

    public Broadcaster() => Instance = this;

    /// <summary>The one made last; none before the kit was first asked for.</summary>
    public static Broadcaster? Instance
    {
        get => App.Current.State<Latest>().Broadcaster;
        set => App.Current.State<Latest>().Broadcaster = value;
    }

    /// <summary>Who asks twice is told twice.</summary>
    public void Add<T>(Action<T> receiver) where T : class => Of<T>().All += receiver;

    /// <summary>Removes every entry of this receiver.</summary>
    public void Remove<T>(Action<T> receiver) where T : class =>
        Of<T>().All = (Action<T>?)Delegate.RemoveAll(Of<T>().All, receiver);

    /// <summary>Receivers may come and go meanwhile, and one that fails keeps nothing from the others.</summary>
    public void Broadcast(object args) => _receivers.GetValueOrDefault(args.GetType())?.Tell(args);

    Receivers<T> Of<T>() where T : class
    {
        if (!_receivers.TryGetValue(typeof(T), out var receivers))
            _receivers.Add(typeof(T), receivers = new Receivers<T>());
        return (Receivers<T>)receivers;
    }

    abstract class Receivers
    {
        public abstract void Tell(object args);
    }

    sealed class Receivers<T> : Receivers where T : class
    {
        public Action<T>? All;

        public override void Tell(object args) => App.Current.Journal.Tell(All, receiver => receiver((T)args));
    }

    sealed class Latest
    {
        public Broadcaster? Broadcaster;
    }
}
