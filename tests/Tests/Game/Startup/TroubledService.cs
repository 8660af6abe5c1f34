using System.Reflection;
using Newtonsoft.Json.Linq;
using Services;

namespace Tests;

/// <summary>How an outside service lets the game down.</summary>
public enum Trouble { Silence, Delay, Failure, Noise }

/// <summary>Stands in for any outside service and lets everybody down in the same way. Its events never come.</summary>
class TroubledService : DispatchProxy
{
    /// <summary>
    /// Still shorter than the 30 seconds that GameStartTests allows a start.
    /// </summary>
    const float TooLong = 25f;
    const string Nonsense = "{]\0";

    Trouble _trouble;

    public static T New<T>(Trouble trouble) where T : class
    {
        // The proxy is both T and TroubledService, but the compiler can't know that, hence the way
        // through object.
        var service = Create<T, TroubledService>();
        ((TroubledService)(object)service)._trouble = trouble;
        return service;
    }

    protected override object? Invoke(MethodInfo? method, object?[]? arguments)
    {
        var wanted = method!.ReturnType;
        // The result type is known only at run time, so Answer is closed by reflection. A plain
        // Task gets a Task of bool, which is one too.
        if (typeof(Task).IsAssignableFrom(wanted))
            return typeof(TroubledService).GetMethod(nameof(Answer), BindingFlags.Instance | BindingFlags.NonPublic)!
                .MakeGenericMethod(wanted.IsGenericType ? wanted.GetGenericArguments()[0] : typeof(bool)).Invoke(this, []);
        // A setting that isn't known has its fallback.
        return _trouble != Trouble.Noise && method.GetParameters().LastOrDefault()?.Name == "fallback" ? arguments![^1] : Value(wanted);
    }

    async Task<T> Answer<T>()
    {
        // Thrown inside an async method, this ends up in the task and not in the caller's face.
        if (_trouble == Trouble.Failure)
            throw new ServiceException("out of order");
        // Silence waits for an infinite time, so its task never completes.
        if (_trouble != Trouble.Noise)
            await Frames.RealSeconds(_trouble == Trouble.Delay ? TooLong : float.PositiveInfinity);
        return (T)Value(typeof(T))!;
    }

    object? Value(Type wanted)
    {
        if (wanted == typeof(string))
            return _trouble == Trouble.Noise ? Nonsense : "";
        if (wanted == typeof(JToken))
            return new JValue(Nonsense);
        if (wanted.IsGenericType && wanted.GetGenericTypeDefinition() == typeof(IReadOnlyDictionary<,>))
            return Activator.CreateInstance(typeof(Dictionary<,>).MakeGenericType(wanted.GetGenericArguments()));
        // Other generic interfaces are taken for lists and get an empty array. Dictionaries are
        // generic interfaces too, so they must be handled before.
        if (wanted.IsGenericType && wanted.IsInterface)
            return Array.CreateInstance(wanted.GetGenericArguments()[0], 0);
        if (wanted == typeof(bool))
            return _trouble == Trouble.Noise;
        if (wanted == typeof(int))
            return _trouble == Trouble.Noise ? int.MinValue : 0;
        // Void must be excluded, as it counts as a value type but can't be created. Event
        // accessors end here as well, and their listeners are forgotten.
        return wanted.IsValueType && wanted != typeof(void) ? Activator.CreateInstance(wanted) : null;
    }
}
