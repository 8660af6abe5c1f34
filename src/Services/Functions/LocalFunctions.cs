using Newtonsoft.Json.Linq;

namespace Services;

/// <summary>Runs the server's functions here. Tests and new features add theirs.</summary>
public sealed class LocalFunctions : LocalService, IServerFunctions
{
    readonly Dictionary<string, Func<JObject, object?>> _functions = [];

    public LocalFunctions()
    {
        SupportFunctions.Add(this);
        IdentityFunctions.Add(this);
    }

    public static LocalFunctions Current => App.Current.State<LocalFunctions>();

    /// <summary>Adds a function, or replaces it. It gets the arguments; what it gives back is sent as JSON.</summary>
    /// <param name="name">"Function", or "Module/Function".</param>
    public void Add(string name, Func<JObject, object?> function) => _functions[name] = function;

    public void Remove(string name) => _functions.Remove(name);

    public async Task<JToken?> Call(string function, IReadOnlyDictionary<string, object?> arguments, string module = "")
    {
        var sent = JObject.FromObject(arguments);
        await Reach();
        if (!_functions.TryGetValue(module == "" ? function : $"{module}/{function}", out var run))
            throw new ServiceException($"404 not found: {function}");
        try
        {
            return run(sent) is { } answer ? JToken.FromObject(answer) : null;
        }
        catch (Exception exception) when (exception is not ServiceException)
        {
            throw new ServiceException($"{function} failed: {exception.Message}");
        }
    }
}
