using System.Text;
using Newtonsoft.Json;
using Runtime;

namespace Toolbox;

/// <summary>Keeps the renewable part of a game's code. A game that has none never asks for it.</summary>
public sealed class HotfixManager : Singleton<HotfixManager>
{
    HotfixApp? _app;

    HotfixManager() { }

    /// <summary>Whose code may run: a public key as PEM. Without it only the program's own does.</summary>
    public string TrustedKey { get; set; } = "";

    /// <summary>What enciphered modules in bundles were enciphered with.</summary>
    public string CipherKey { get; set; } = "";

    /// <summary>Null until it is loaded.</summary>
    public HotfixApp? GetApp() => _app;

    /// <summary>
    /// Takes the module from a bundle. Its description, "module_info", may say that the program's own code counts;
    /// else the signature lies beside it as "module.sig". False when there is nothing that may run.
    /// </summary>
    public bool Load(string bundle, string module)
    {
        if (App.Current.Content.Has(bundle, module + "_info")
            && Read(bundle, module + "_info") is { } described
            && JsonConvert.DeserializeObject<ModuleInfo>(described.Text) is { IsEnabled: false } info)
            return Take(HotfixApp.InitAppFromCurrentDomain(info.MainDll));
        return Read(bundle, module) is { } code && Read(bundle, module + ".sig") is { } signature
            && InitApp(Crypt.FileDecode(code.Bytes, Encoding.UTF8.GetBytes(CipherKey)), signature.Bytes);
    }

    /// <summary>Takes the module from a file. Its signature lies beside it, as "module.dll.sig".</summary>
    public bool InitApp(string path)
    {
        try
        {
            // Read once, so that what was checked is what runs.
            return InitApp(File.ReadAllBytes(path), File.ReadAllBytes(path + ".sig"));
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Journal.Error("Load DLL error: " + exception.Message);
            return false;
        }
    }

    /// <inheritdoc cref="HotfixApp.InitApp"/>
    public bool InitApp(byte[] code, byte[] signature) => Take(HotfixApp.InitApp(code, signature, TrustedKey));

    /// <summary>Gives up the code, so that newer can take its place.</summary>
    public void Reload()
    {
        _app?.Dispose();
        _app = null;
    }

    // Needed in this frame only.
    static PackedFile? Read(string bundle, string name)
    {
        var file = App.Current.Content.Load<PackedFile>(bundle, name, out var hold);
        hold?.Release();
        return file;
    }

    bool Take(HotfixApp? app)
    {
        if (app == null)
            return false;
        Reload();
        _app = app;
        return true;
    }

    sealed record ModuleInfo([property: JsonProperty("enable")] bool IsEnabled, [property: JsonProperty("mainDll")] string MainDll);
}
