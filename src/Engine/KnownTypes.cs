using System.Collections.Concurrent;
using System.Reflection;

namespace Engine;

/// <summary>
/// The types of the engine and of the assemblies that build on it. Stored content can only name these,
/// so a foreign file can't bring any other type to life.
/// </summary>
static class KnownTypes
{
    static readonly ConcurrentDictionary<string, Type?> s_byName = new();
    static readonly Lazy<MethodInfo[]> s_startHooks = new(FindStartHooks);

    public static MethodInfo[] StartHooks => s_startHooks.Value;

    public static string NameOf(Type type) => $"{type.FullName}, {type.Assembly.GetName().Name}";

    public static Type? Find(string name) => s_byName.GetOrAdd(name, static name =>
    {
        var comma = name.LastIndexOf(", ", StringComparison.Ordinal);
        if (comma < 0)
            return null;
        var assembly = Assemblies().FirstOrDefault(a => a.GetName().Name == name[(comma + 2)..]);
        return assembly?.GetType(name[..comma]);
    });

    static IEnumerable<Assembly> Assemblies()
    {
        var engine = typeof(KnownTypes).Assembly.GetName().Name;
        return AppDomain.CurrentDomain.GetAssemblies().Where(assembly =>
            assembly.GetName().Name == engine || assembly.GetReferencedAssemblies().Any(r => r.Name == engine));
    }

    static MethodInfo[] FindStartHooks() =>
        [.. Assemblies()
            .SelectMany(assembly => assembly.GetTypes())
            .SelectMany(type => type.GetMethods(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic))
            .Where(method => method.IsDefined(typeof(StartHookAttribute)))
            .OrderBy(method => method.DeclaringType!.FullName, StringComparer.Ordinal)];
}
