using System.Reflection;
using System.Runtime.Loader;
using System.Security.Cryptography;

namespace Toolbox;

/// <summary>
/// Code whose types and methods are found by name: of the program itself, or brought as data. What is brought runs only
/// with the studio's signature.
/// </summary>
public sealed class HotfixApp : IDisposable
{
    readonly Assembly _code;
    readonly AssemblyLoadContext? _place;

    HotfixApp(Assembly code, AssemblyLoadContext? place) => (_code, _place) = (code, place);

    /// <summary>A part of the program itself; null when there is none of this name.</summary>
    internal static HotfixApp? InitAppFromCurrentDomain(string name) =>
        // Not among all that is loaded: code that was brought and given up may still be there.
        AssemblyLoadContext.Default.Assemblies.FirstOrDefault(code => code.GetName().Name == name) is { } code ? new(code, null) : null;

    /// <summary>Null, with an error in the log, for code that isn't signed with this key.</summary>
    /// <param name="trustedKey">The studio's public key, an elliptic curve's, as PEM.</param>
    internal static HotfixApp? InitApp(byte[] code, byte[] signature, string trustedKey)
    {
        if (!IsSigned(code, signature, trustedKey))
        {
            Journal.Error("Load DLL error: the code isn't signed by the studio.");
            return null;
        }
        var place = new AssemblyLoadContext("hotfix", isCollectible: true);
        return new(place.LoadFromStream(new MemoryStream(code)), place);
    }

    /// <summary>A new object of this type. An unknown type is an error, like everything that the code itself throws.</summary>
    public HotfixObject Instantiate(string typeName, params object?[] arguments) =>
        new(this, typeName, Activator.CreateInstance(TypeNamed(typeName), arguments)!);

    public T Instantiate<T>(string typeName, params object?[] arguments) => (T)Instantiate(typeName, arguments).Object;

    public object? InvokeStatic(string typeName, string methodName, params object?[] arguments) =>
        TypeNamed(typeName).InvokeMember(methodName, ReflectionHelp.flags_method | BindingFlags.Static, null, null, arguments);

    public Type[] GetTypes() => _code.GetTypes();

    /// <summary>Gives up brought code; it goes when nobody uses it any more.</summary>
    public void Dispose() => _place?.Unload();

    internal static object? Invoke(object target, string methodName, object?[] arguments) =>
        ReflectionHelp.MethodMember(target, methodName, ReflectionHelp.flags_method_inst, arguments);

    static bool IsSigned(byte[] code, byte[] signature, string trustedKey)
    {
        using var key = ECDsa.Create();
        try
        {
            key.ImportFromPem(trustedKey);
        }
        catch (Exception exception) when (exception is ArgumentException or CryptographicException)
        {
            Journal.Error("There is no key that tells whose code may run: " + exception.Message);
            return false;
        }
        return key.VerifyData(code, signature, HashAlgorithmName.SHA256);
    }

    Type TypeNamed(string name) => _code.GetType(name, throwOnError: true)!;
}
