using System.Security.Cryptography;
using Content;
using Toolbox;

namespace Tests;

public sealed class HotfixTests : IDisposable
{
    readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory("hotfix");
    readonly ECDsa _studio = ECDsa.Create(ECCurve.NamedCurves.nistP256);
    readonly byte[] _code = File.ReadAllBytes(typeof(Greeter).Assembly.Location);

    static HotfixManager Manager => HotfixManager.Instance;

    string StudioKey => _studio.ExportSubjectPublicKeyInfoPem();

    [Fact]
    public void Brought_code_runs_only_with_the_studios_signature()
    {
        using var app = TestApp.New();
        using var stranger = ECDsa.Create(ECCurve.NamedCurves.nistP256);
        foreach (var key in new[] { "", " ", "no key", stranger.ExportSubjectPublicKeyInfoPem() })
        {
            Manager.TrustedKey = key;
            Assert.False(Manager.InitApp(_code, Sign(_studio)));
        }
        Manager.TrustedKey = StudioKey;
        Assert.False(Manager.InitApp(_code, Sign(stranger)));
        Assert.False(Manager.InitApp(_code, []));
        Assert.False(Manager.InitApp([.. _code, 0], Sign(_studio)));
        Assert.Null(Manager.GetApp());

        Assert.True(Manager.InitApp(_code, Sign(_studio)));

        var greeter = Manager.GetApp()!.Instantiate(typeof(Greeter).FullName!, "Good evening");
        Assert.Equal("Good evening, Ida", greeter.Invoke("Greet", "Ida"));
        Assert.Equal(6, greeter.InvokeStatic("Twice", 3));
        Assert.NotSame(typeof(Greeter), greeter.Object.GetType());
    }

    [Fact]
    public void Files_and_bundles_bring_the_signature_along_or_choose_the_programs_own_code()
    {
        var own = typeof(Greeter).Assembly.GetName().Name;
        using (TestApp.New())
        {
            var package = new Package();
            var bundle = package.Bundle("fixes");
            bundle.Add("signed", new PackedFile { _bytes = _code });
            bundle.Add("signed.sig", new PackedFile { _bytes = Sign(_studio) });
            bundle.Add("bare", new PackedFile { _bytes = _code });
            bundle.Add("own_info", PackedFile.Of($$"""{"enable":false,"mainDll":"{{own}}"}"""));
            package.Write(_folder.FullName, _folder.FullName);
        }
        var file = Path.Combine(_folder.FullName, "fix.dll");
        File.WriteAllBytes(file, _code);
        using var app = TestApp.New(out _, new AppOptions { ContentFolder = _folder.FullName, DataFolder = _folder.FullName });
        Manager.TrustedKey = StudioKey;

        Assert.False(Manager.Load("fixes", "bare"));
        Assert.False(Manager.InitApp(file));
        Assert.Null(Manager.GetApp());

        Assert.True(Manager.Load("fixes", "signed"));
        Assert.False(IsOwn());
        Assert.True(Manager.Load("fixes", "own"));
        Assert.True(IsOwn());
        File.WriteAllBytes(file + ".sig", Sign(_studio));
        Assert.True(Manager.InitApp(file));
        Assert.False(IsOwn());

        static bool IsOwn() => Manager.GetApp()!.GetTypes().Contains(typeof(Greeter));
    }

    public void Dispose()
    {
        _studio.Dispose();
        _folder.Delete(recursive: true);
    }

    byte[] Sign(ECDsa key) => key.SignData(_code, HashAlgorithmName.SHA256);

    internal sealed class Greeter(string words)
    {
        public string Greet(string name) => $"{words}, {name}";
        public static int Twice(int number) => 2 * number;
    }
}
