using System.Collections.Concurrent;
using System.Reflection;
using System.Reflection.Metadata;
using System.Reflection.Metadata.Ecma335;
using System.Reflection.PortableExecutable;

namespace Engine;

/// <summary>
/// The types of the engine and of the assemblies that build on it. Stored content can only name these,
/// so a foreign file can't bring any other type to life.
/// </summary>
static class KnownTypes
{
    static readonly ConcurrentDictionary<string, Type?> s_byName = new();
    static readonly Lazy<Assembly[]> s_assemblies = new(LoadAssemblies);
    static readonly Lazy<MethodInfo[]> s_startHooks = new(FindStartHooks);

    public static MethodInfo[] StartHooks => s_startHooks.Value;

    public static string NameOf(Type type) => $"{type.FullName}, {type.Assembly.GetName().Name}";

    public static Type? Find(string name) => s_byName.GetOrAdd(name, static name =>
    {
        var comma = name.LastIndexOf(", ", StringComparison.Ordinal);
        if (comma < 0)
            return null;
        var assembly = Array.Find(s_assemblies.Value, a => a.GetName().Name == name[(comma + 2)..]);
        return assembly?.GetType(name[..comma]);
    });

    // Content may name a type before any code of its assembly has run, so all that belong to the program are loaded.
    static Assembly[] LoadAssemblies()
    {
        var files = (string?)AppContext.GetData("TRUSTED_PLATFORM_ASSEMBLIES") ?? "";
        return [typeof(KnownTypes).Assembly, .. files.Split(Path.PathSeparator)
            .Where(path => path.StartsWith(AppContext.BaseDirectory, StringComparison.Ordinal) && BuildsOnEngine(path))
            .Select(path => Assembly.Load(Path.GetFileNameWithoutExtension(path)))];
    }

    static bool BuildsOnEngine(string path)
    {
        using var file = new PEReader(File.OpenRead(path));
        if (!file.HasMetadata)
            return false;
        var content = file.GetMetadataReader();
        return content.AssemblyReferences.Any(reference =>
            content.StringComparer.Equals(content.GetAssemblyReference(reference).Name, nameof(Engine)));
    }

    static MethodInfo[] FindStartHooks() =>
        [.. s_assemblies.Value.SelectMany(StartHooksOf).OrderBy(method => method.DeclaringType!.FullName, StringComparer.Ordinal)];

    // Looked up in the assembly's own tables: to ask each type for its methods would bring the whole program to life.
    static unsafe List<MethodInfo> StartHooksOf(Assembly assembly)
    {
        var hooks = new List<MethodInfo>();
        if (!assembly.TryGetRawMetadata(out var start, out var length))
            return hooks;
        var content = new MetadataReader(start, length);
        foreach (var handle in content.CustomAttributes)
        {
            var attribute = content.GetCustomAttribute(handle);
            if (attribute.Parent.Kind == HandleKind.MethodDefinition && IsStartHook(attribute.Constructor, content))
                hooks.Add((MethodInfo)assembly.ManifestModule.ResolveMethod(MetadataTokens.GetToken(attribute.Parent))!);
        }
        return hooks;
    }

    static bool IsStartHook(EntityHandle constructor, MetadataReader content) =>
        constructor.Kind == HandleKind.MemberReference
        && content.GetMemberReference((MemberReferenceHandle)constructor).Parent is { Kind: HandleKind.TypeReference } type
        && content.StringComparer.Equals(content.GetTypeReference((TypeReferenceHandle)type).Name, nameof(StartHookAttribute));
}
