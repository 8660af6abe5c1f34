using Newtonsoft.Json.Linq;

namespace Services;

/// <summary>Functions that run on a server: a name and JSON in, JSON out.</summary>
public interface IServerFunctions
{
    /// <param name="module">Where a function belongs to one.</param>
    /// <exception cref="ServiceException">There is no such function, or it failed.</exception>
    Task<JToken?> Call(string function, IReadOnlyDictionary<string, object?> arguments, string module = "");
}
